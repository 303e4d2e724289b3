/*
 * Answers the draw screen: it reports the player's draw state, performs draws of heroes and
 * equipment, and trades points for a hero. A draw request is checked for its shape and for bag
 * room, then passed to one of three draw functions, which take the payment and pick ids by weight
 * from a pool row. The handler then gives those ids to the player. Points, the next free time and
 * the countdown to a certain hero share one lasting record, while the advert draw is marked in a
 * daily one.
 */
import exchanges from '#content/tables/JsonGashaponExchange';
import heroes from '#content/tables/JsonHero';
import pools from '#content/tables/JsonShopSummon';
import { amount, inGold, type ItemKind, kindOf } from '#content/items';
import { gashapon } from '#data/addresses/gashapon';
import type { TextKey } from '#data/content';
import { HALF_PRICE, Payment, Pool, PoolRow, tenfoldNeed } from '#data/draws';
import type { ShopSummonRequest } from '#data/messages/modules/gashapon';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { advert, advertsOf } from '../adverts';
import { type Amount, amountsOf } from '../amounts';
import { countOf, qualityOf } from '../belongings/things';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { give, roomFor, take } from '../rewards';
import { countGuide, countTask, lesson, task } from '../tasks';
import { announce } from './chat';

/**
 * In seconds, the unit in which `now()` counts.
 */
const FREE_EVERY = 24 * 60 * 60;
const POINTS = 10;
/**
 * Both the size of the large special draw and the upper limit for ordinary draws in one request.
 */
const MOST = 10;
/** Special draws up to the one that brings a hero of this quality for certain. */
const CERTAIN_AFTER = 30;
const CERTAIN = 6;
/** Ten draws together bring at least one of this quality. */
const TENFOLD = 5;
const FAMOUS = 7;
const ADVERTS = 3;

/**
 * `untilCertain` is the number of draws still to come before the certain one: at 29, the next 29
 * are left to chance and the 30th finds 0. `nextFree` at 0 lets a new player draw for nothing at
 * once.
 */
const drawsOf = record('draws', () => ({ points: 0, nextFree: 0, untilCertain: CERTAIN_AFTER - 1 }));
const advertDrawOf = daily('advertDraw', () => ({ taken: 0 }));

const itemOf = (row: number): Amount => amountsOf(pools[row]!.cost_item)[0]!;
const orders = itemOf(PoolRow.specialHeroes);

light(
  Slot.freeDraw,
  (player) => drawsOf(player).nextFree <= now() || countOf(player, orders.bid, orders.id) > 0,
);

/**
 * The draw handler spreads this into its reply after drawing, so the client sees the new counters
 * without asking again.
 */
const stateOf = (player: Player) => {
  const { points, nextFree, untilCertain } = drawsOf(player);
  return {
    integralNum: points,
    mustNum: untilCertain,
    freeRemainTime: Math.max(0, nextFree - now()),
    isAdvSummon: advertDrawOf(player).taken,
  };
};

handle(gashapon.getGashapon, (_request, player) => ({
  ...stateOf(player),
  advWatchNum: Math.min(advertsOf(player).watched[advert.draw] ?? 0, ADVERTS),
  advRemainTime: 0,
  advNeedNum: ADVERTS,
}));

/** What each pool brings, and why it may be refused. */
const results: Record<number, { kind: ItemKind; full: TextKey }> = {
  [Pool.heroes]: { kind: 'hero', full: 'gashapon_herolimit' },
  [Pool.equipment]: { kind: 'equipment', full: 'gashapon_equiplimit' },
};

handle(gashapon.getGashaponReward, (request, player) => {
  const { type, num, isItem } = request;
  // Ordinary draws send `num` 0 and their count in `isItem`. So num 0 with isItem 5 is five
  // ordinary draws, num 10 is a special draw of ten, and 0 with 0 is the free special draw,
  // counted as one.
  const isSpecial = num > 0 || isItem === 0;
  const count = isSpecial ? Math.max(num, 1) : isItem;
  // Only heroes are drawn for nothing.
  const isKnown =
    type in results && (!isSpecial || [1, MOST].includes(num) || (num === 0 && type === Pool.heroes));
  // The count becomes a multiplier of the cost and the length of the result, so it must lie
  // between 1 and 10 before anything is paid.
  if (!isKnown || count < 1 || count > MOST) refuse('请求无法读取');

  const { kind, full } = results[type]!;
  // Room is checked for the whole count before the draw functions run, because they take the
  // payment themselves.
  if (roomFor(player, kindOf(kind)) < count) refuse(full);

  const draw = !isSpecial ? drawOrdinary : type === Pool.heroes ? drawHeroes : drawFineEquipment;
  const things = draw(player, request, count);
  countTask(player, task.recruit, count);
  countGuide(player, lesson.recruit);
  const values = things.flatMap((id) => give(player, amount(kind, id)));
  if (draw === drawHeroes) praise(player, things);
  return { ...stateOf(player), values };
});

/** Everybody hears who has drawn the rarest heroes. */
function praise(player: Player, drawn: readonly number[]): void {
  for (const id of drawn)
    if (qualityOfHero(id) >= FAMOUS)
      announce(player.world, `恭喜${profileOf(player).nickname}招募到名将${heroes[id]!.name}！`);
}

function drawOrdinary(player: Player, { type }: ShopSummonRequest, count: number): number[] {
  const row = pools[type === Pool.heroes ? PoolRow.heroes : PoolRow.equipment]!;
  take(player, row.cost_item, count);
  give(player, row.get_res, count);
  return Array.from({ length: count }, () => drawFrom(row.preview, type));
}

/**
 * The cost item is charged per draw, while gold has a price of its own for ten. Count can only be
 * 1 or 10 here, as the handler lets no other special draw of equipment through.
 */
function drawFineEquipment(player: Player, { type, isItem }: ShopSummonRequest, count: number): number[] {
  const { cost_item, gold_cost, gold_cost_ten, get_res, preview } = pools[PoolRow.specialEquipment]!;
  if (isItem === Payment.item) take(player, cost_item, count);
  else if (isItem === Payment.gold) take(player, inGold(count === 1 ? gold_cost : gold_cost_ten));
  else refuse('请求无法读取');
  give(player, get_res, count);
  return Array.from({ length: count }, () => drawFrom(preview, type));
}

function drawHeroes(player: Player, request: ShopSummonRequest, count: number): number[] {
  // Payment comes first: a refusal here must leave points and countdown untouched.
  pay(player, request);
  const draws = drawsOf(player);
  draws.points += count * POINTS;
  const drawn: number[] = [];
  while (drawn.length < count) {
    // Looked up anew for each draw, since the countdown moves within a draw of ten. Entering with
    // 3 and drawing nothing of quality 6, the first three draws bring it to 0, and the fourth is
    // certain.
    const isCertain = draws.untilCertain === 0;
    // True only for the tenth draw when the nine before it fell short, so a single draw never gets
    // this promise.
    const isLastHope = drawn.length === MOST - 1 && !drawn.some((id) => qualityOfHero(id) >= TENFOLD);
    const least = isCertain ? CERTAIN : isLastHope ? TENFOLD : 0;
    const id = drawFrom(pools[PoolRow.specialHeroes]!.preview, Pool.heroes, least);
    // A lucky hero of quality 6 restarts the countdown just as the certain one does.
    draws.untilCertain = qualityOfHero(id) >= CERTAIN ? CERTAIN_AFTER - 1 : draws.untilCertain - 1;
    drawn.push(id);
  }
  return drawn;
}

/** Takes what the special draw costs; refuses it otherwise. */
function pay(player: Player, { num, isItem }: ShopSummonRequest): void {
  const { gold_cost, gold_cost_ten, cost_item } = pools[PoolRow.specialHeroes]!;
  const { ext_First: firsts } = profileOf(player);
  if (num === 0) {
    const draws = drawsOf(player);
    // The next free draw is counted from this one, not from when it was due, so free draws that
    // were missed do not add up.
    if (draws.nextFree > now()) refuse('还不能领取');
    draws.nextFree = now() + FREE_EVERY;
  } else if (isItem === Payment.item) {
    take(player, cost_item, num === 1 ? 1 : tenfoldNeed(firsts[HALF_PRICE] === 1));
    // The half price holds for one draw of ten paid by item; single draws leave it in place.
    if (num === MOST) firsts[HALF_PRICE] = 0;
  } else if (isItem === Payment.gold) take(player, inGold(num === 1 ? gold_cost : gold_cost_ten));
  else payWithAdverts(player, num);
}

function payWithAdverts(player: Player, num: number): void {
  const draw = advertDrawOf(player);
  if (draw.taken) refuse('gashapon_advertisementlimit');
  if (num !== MOST || (advertsOf(player).watched[advert.draw] ?? 0) < ADVERTS) refuse('请先看完广告');
  draw.taken = 1;
}

const qualityOfHero = (id: number): number => heroes[id]!.hero_quality;
const qualityIn = (pool: number, id: number): number =>
  pool === Pool.heroes ? qualityOfHero(id) : qualityOf(ResourceType.EquipBid, id);

/** One of a pool by its weights, and of this quality at least. */
function drawFrom(preview: string, type: number, least = 0): number {
  // A preview reads "id#weight,id#weight". Filtering by quality comes before summing, so the
  // entries that remain keep their odds relative to each other.
  const entries = preview
    .split(',')
    .map((entry) => entry.split('#').map(Number) as [id: number, weight: number])
    .filter(([id]) => qualityIn(type, id) >= least);
  // With weights 50, 30 and 20 and a random start of 60, the first entry leaves 10 and the second
  // -20, so the second is drawn. The last entry stands in should rounding leave no value below
  // zero.
  let rest = Math.random() * entries.reduce((sum, [, weight]) => sum + weight, 0);
  return (entries.find(([, weight]) => (rest -= weight) < 0) ?? entries.at(-1)!)[0];
}

handle(gashapon.getGashaponExchange, ({ exchangeId }, player) => {
  const row = exchanges[exchangeId] ?? refuse('请求无法读取');
  const draws = drawsOf(player);
  // Points and room are both checked before points are deducted, so a refused exchange costs
  // nothing. `exchangeId` is the key of the row and also the id of the hero given.
  if (draws.points < row.ex_num) refuse('gashapon_nonepoint');
  if (roomFor(player, ResourceType.HeroBid) < 1) refuse('gashapon_herolimit');
  draws.points -= row.ex_num;
  return { values: give(player, amount('hero', exchangeId)) };
});
