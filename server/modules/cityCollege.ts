/*
 * Keeps the books and the barracks arts that a player has learnt in one record and turns both into
 * attributes for the team. Books come in through the item lessons, grow by breakthroughs and
 * study, and are sold in a shop with daily limits; arts rise one step at a time for a price. A
 * change to books or arts is followed by `updateTeam`, and the function pushed to `teamBonuses`
 * supplies the attributes.
 */
import { amount } from '#content/items';
import bookRows from '#content/tables/JsonCityCollege';
import goods from '#content/tables/JsonCityCollegeShop';
import arts, { HIGHEST_STEP } from '#content/tables/JsonCityTrainingSkill';
import { city } from '#data/addresses/city';
import { BookAction, Building } from '#data/buildings';
import { AcademyShopValue, ArtsInfo, TacticsInfo } from '#data/messages/modules/city';
import { learners } from '../belongings/itemLessons';
import { multiplied } from '../belongings/pieceStats';
import { teamBonuses, updateTeam } from '../belongings/teamBonus';
import { isBuilt } from '../buildings';
import { daily, midnight, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { canPay, give, take } from '../rewards';

const DAY = 24 * 60 * 60;

/**
 * Steps are kept through a breakthrough, and a book's attributes are multiplied by the sum of both
 * numbers: breach 2 with step 7 gives a factor of 9.
 */
interface OwnedBook {
  breach: number;
  step: number;
}

/** How often a book breaks through, and how many steps each breakthrough opens. */
const MOST_BREACHES = 10;
/**
 * A book at breach 3 can be studied up to step 15, one at breach 10 up to step 50.
 */
const STEPS = 5;

/** What the player has learnt: books by their id, and the steps of the arts. */
const learntBy = record('learnt', () => ({
  books: {} as Record<number, OwnedBook>,
  arts: {} as Record<number, number>,
}));

/** The levels of the player's books, to which each breakthrough adds one. */
export const bookLevels = (player: Player): number[] =>
  Object.values(learntBy(player).books).map(({ breach }) => breach);

learners.push((player, item) => {
  // An item that is no book is answered with false before the player's record is touched.
  if (!(item in bookRows)) return false;
  const { books } = learntBy(player);
  if (books[item]) refuse('书院已有此书，多余的可用来突破');
  // Starting at breach 1 makes a new book give its attributes once straight away and opens its
  // first five steps.
  books[item] = { breach: 1, step: 0 };
  updateTeam(player);
  return true;
});

// College

/** What a book gives so far. */
const gainOf = (id: string, { breach, step }: OwnedBook): string =>
  multiplied(bookRows[id]!.attr, breach + step);

/** All books together, each attribute once. */
function allGains(player: Player): string {
  // Gains are texts of pairs: '1,20' from one book and '1,30' from another become '1,50'. Without
  // books the result is an empty text.
  const sums = new Map<string, number>();
  for (const [id, book] of Object.entries(learntBy(player).books))
    for (const pair of gainOf(id, book).split('|')) {
      const [attribute = '', value] = pair.split(',');
      sums.set(attribute, (sums.get(attribute) ?? 0) + Number(value));
    }
  return [...sums].map((pair) => pair.join()).join('|');
}

const infoOf = (id: string, book: OwnedBook): TacticsInfo =>
  new TacticsInfo({
    tacticsId: Number(id),
    breachNum: book.breach,
    maxBreach: MOST_BREACHES,
    stepNum: book.step,
    maxStep: book.breach * STEPS,
    attr: gainOf(id, book),
  });

handle(city.getCollege, () => ({}));
handle(city.getCollegeInfo, ({ tacticsType }, player) => ({
  attrAll: allGains(player),
  tacticsInfo: Object.entries(learntBy(player).books)
    .filter(([id]) => bookRows[id]!.type === tacticsType)
    .map(([id, book]) => infoOf(id, book)),
}));

handle(city.getCollegeInfoUpgrade, ({ tacticsId, action }, player) => {
  const book = learntBy(player).books[tacticsId] ?? refuse('书院中没有这本书');
  const { cons, fly_cons } = bookRows[tacticsId]!;
  if (action === BookAction.breakthrough) {
    if (book.breach >= MOST_BREACHES) refuse('此书已突破至最高');
    take(player, fly_cons);
    book.breach += 1;
  } else {
    if (book.step >= book.breach * STEPS) refuse('已研读至当前上限，请先突破');
    // The third argument is the number of steps studied so far, so it must be read before the step
    // is added.
    take(player, cons, book.step);
    book.step += 1;
  }
  updateTeam(player);
  // Only the changed book goes back, while `attrAll` again covers all of them.
  return { attrAll: allGains(player), tacticsInfo: [infoOf(String(tacticsId), book)] };
});

// Book shop

const boughtBy = daily('bookShop', () => ({ counts: {} as Record<number, number> }));

// The seconds left until the next midnight, 21600 at six in the evening, and at least 1.
handle(city.getCollegeShop, (_request, player) => ({
  refreshTime: Math.max(1, midnight() + DAY - now()),
  shops: Object.keys(goods).map(
    (id) => new AcademyShopValue({ bookId: Number(id), buyNum: boughtBy(player).counts[Number(id)] ?? 0 }),
  ),
}));

handle(city.getCollegeShopBuy, ({ bookId }, player) => {
  const { cost, times_limit_every } = goods[bookId] ?? refuse('请求无法读取');
  const { counts } = boughtBy(player);
  const bought = counts[bookId] ?? 0;
  if (bought >= times_limit_every) refuse('city_notcanbuynum');
  // The count rises only after the payment, so a refusal there leaves the day's purchases as they
  // were.
  take(player, cost);
  counts[bookId] = bought + 1;
  return { values: give(player, amount('item', bookId)) };
});

// Barracks

const artIds = [1, 2, 3, 4, 5, 6, 7];
const artOf = (player: Player, artsId: number): ArtsInfo => {
  const stepNum = learntBy(player).arts[artsId] ?? 0;
  // Each art needs a row for its current step, even for step 0 and the highest: art 3 untrained
  // reads '3_0'.
  return new ArtsInfo({ artsId, stepNum, maxStep: HIGHEST_STEP, attr: arts[`${artsId}_${stepNum}`]!.attr });
};

/** Troops wait for the next step of an art. */
export const canTrain = (player: Player): boolean =>
  isBuilt(player, Building.barracks) &&
  artIds.some((id) => {
    const { stepNum } = artOf(player, id);
    // The row of the current step holds the price of the next one. At the highest step the first
    // condition fails and no price is looked up.
    return stepNum < HIGHEST_STEP && canPay(player, arts[`${id}_${stepNum}`]!.cons);
  });

handle(city.getTrainingInfo, (_request, player) => ({
  artsInfo: artIds.map((id) => artOf(player, id)),
}));

handle(city.getTrainingInfoUpgrade, ({ artsId }, player) => {
  // This has to come before `artOf`, which reads a row without checking that it exists.
  if (!artIds.includes(artsId)) refuse('请求无法读取');
  if (!isBuilt(player, Building.barracks)) refuse('兵营尚未开启');
  const { stepNum } = artOf(player, artsId);
  if (stepNum >= HIGHEST_STEP) refuse('该武艺已登峰造极');
  take(player, arts[`${artsId}_${stepNum}`]!.cons);
  learntBy(player).arts[artsId] = stepNum + 1;
  updateTeam(player);
  return { artsInfo: [artOf(player, artsId)] };
});

// Empty texts are dropped, or joining them would leave a '|' with nothing beside it.
teamBonuses.push((player) =>
  [allGains(player), ...artIds.map((id) => artOf(player, id).attr)].filter(Boolean).join('|'),
);
