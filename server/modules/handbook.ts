/*
 * Keeps one book of heroes and one of equipment with all that a player ever owned, and pays each
 * book's rewards in table order as it fills. New belongings are noted by looking: the red dot, the
 * listing and the claim all go through the same look, which merges what the player owns now into
 * the stored book. Another request starts a trial fight against heroes of the player's choice.
 */
import entries from '#content/tables/JsonHandbook';
import gifts from '#content/tables/JsonHandbookGift';
import { handbook } from '#data/addresses/handbook';
import { BattleType } from '#data/battles';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { heroesOf } from '../belongings/heroes';
import { piecesOf } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { fights } from '../fights';
import { give } from '../rewards';

const { HeroBid: HEROES, EquipBid: EQUIPMENT } = ResourceType;
const MOST_ENEMIES = 6;

/** All that the player ever had, and how many rewards each book has brought. */
const handbookOf = record('handbook', () => ({
  collected: { [HEROES]: [], [EQUIPMENT]: [] } as Record<number, number[]>,
  claimed: { [HEROES]: 0, [EQUIPMENT]: 0 } as Record<number, number>,
}));

/** Notes what is new: who leaves the player stays in the book. */
function collectedOf(player: Player, book: number): number[] {
  const owned = book === HEROES ? heroesOf(player).heroes : piecesOf(player, book);
  const { collected } = handbookOf(player);
  // Two belongings with the same id count once, and only ids that the table lists under this book
  // count at all. The stored list is replaced only when it has grown.
  const known = new Set(collected[book]);
  for (const { id } of owned) if (entries[id]?.major_type === book) known.add(id);
  if (known.size > collected[book]!.length) collected[book] = [...known];
  return collected[book]!;
}

/**
 * The number of claimed rewards serves as index: after 2 claims it picks the book's third row, and
 * after the last one it finds nothing.
 */
const giftOf = (player: Player, book: number) =>
  Object.values(gifts).filter(({ major_type }) => major_type === book)[handbookOf(player).claimed[book]!];

/** How many entries the next reward takes; after the last one more than there are. */
const neededFor = (player: Player, book: number): number =>
  giftOf(player, book)?.need_num ?? Object.keys(entries).length + 1;

const isComplete = (player: Player, book: number): boolean =>
  collectedOf(player, book).length >= neededFor(player, book);

light(Slot.handbook, (player) => {
  // Both are looked at each time, since looking also notes what is new.
  const complete = [HEROES, EQUIPMENT].filter((book) => isComplete(player, book));
  return complete.length > 0;
});

const rates = (player: Player) => ({
  heroRate: neededFor(player, HEROES),
  equipRate: neededFor(player, EQUIPMENT),
});

handle(handbook.getHandbook, (_request, player) => ({
  ...rates(player),
  heros: collectedOf(player, HEROES),
  equips: collectedOf(player, EQUIPMENT),
}));

handle(handbook.getHandbookReward, ({ bid }, player) => {
  if (bid !== HEROES && bid !== EQUIPMENT) refuse('请求无法读取');
  const next = giftOf(player, bid) ?? refuse('handbook_allclaimed');
  if (!isComplete(player, bid)) refuse('handbook_notavailable');
  // Counted before `rates` is called below, so the answer already tells what the following reward
  // needs.
  handbookOf(player).claimed[bid]! += 1;
  const values = give(player, next.gift);
  return { ...rates(player), values };
});

/** Developers try heroes out against any others. */
handle(handbook.getHandbookChallenge, ({ idStr = '', cpid = '' }, player) => {
  // Splits at the Latin and at the Chinese comma. What is not a number becomes NaN, finds no entry
  // and drops out, as ids of equipment do. The cut to six comes after that, so bad ids take
  // nobody's place, and one hero may appear several times.
  const ids = idStr
    .split(/[,，]/)
    .map(Number)
    .filter((id) => entries[id]?.major_type === HEROES)
    .slice(0, MOST_ENEMIES);
  if (!ids.length) refuse('handbook_unknownheroes');
  const { level } = profileOf(player);
  fights.start(player, {
    battleType: BattleType.trial,
    chosen: cpid,
    enemy: { nickname: '演武对手', heroes: ids.map((id) => ({ id, level })) },
    decided: () => '',
  });
});
