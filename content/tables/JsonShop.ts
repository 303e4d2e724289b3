/*
 * Builds the shop's price list, one numbered row for each thing on sale, with its page, cost,
 * content and limits. Most rows start as short lines that `page` numbers and hands to `goods`,
 * which fills in defaults; `item` is the shortcut for a single item paid in gold. VIP gifts,
 * treasures, stones, scrolls and catch items are derived from other tables, so changes there reach
 * the shop too. All rows meet in one object keyed by number, where a later row silently replaces
 * an earlier one with the same number.
 */
import { haste } from '../buildings';
import {
  advancePill,
  amount,
  challengeLetter,
  friendship,
  growthPill,
  haloShard,
  inGold,
  inSilver,
  masterMilitaryOrder,
  masterOrder,
  mineCards,
  recruitOrder,
  refiningStone,
} from '../items';
import { shopPages } from '../shop';
import { numbered, table } from '../table';
import { anvils, drawing, material, moulds, prescription } from '../workshops';
import formations from './JsonCityTrainingGroundFormation';
import catchItems from './JsonItemCatch';
import stones from './JsonFushiNew';
import treasures from './JsonTreasure';
import vipLevels from './JsonVipLevelup';

interface Goods {
  /** One of `shopPages`, or 11 for the gifts of VIP levels. */
  purchase_type: number;
  /** "kind,id,price", and what is sold as "kind,id,count". */
  gold_cost: string;
  /**
   * VIP gifts take over the level's `rewards_desc` as it stands, so that text has to be in this
   * form already.
   */
  purchase_things: string;
  /** The ordinary item that it sells; 0 for anything else. */
  direct_id: number;
  /** Purchases a day and in all; 0 for no limit. */
  times_limit_every: number;
  /**
   * Independent of the daily limit: a row made with `once` has 1 here and 0 for the day.
   */
  times_limit: number;
  /**
   * 0 where no VIP level is asked for; a VIP gift carries the level that it belongs to.
   */
  limit_vip: number;
  /**
   * 1 by default. Catch items and the praise and gain cards for mines set 0, because they are sold
   * in other places, yet they still need a row here for their price.
   */
  is_show: number;
}

/**
 * What a line may change about its row. Page, cost and content are left out, so the limits that
 * `goods` spreads last can't replace them.
 */
type Limits = Partial<
  Pick<Goods, 'times_limit_every' | 'times_limit' | 'limit_vip' | 'direct_id' | 'is_show'>
>;
/**
 * The same order as the parameters of `goods` after `purchase_type`, because `page` spreads a line
 * straight into that call. Change both together.
 */
type Line = [gold_cost: string, purchase_things: string, limits?: Limits];

/**
 * The defaults come first and `limits` last, so whatever a line names wins and the rest stays 0,
 * or 1 for `is_show`. With `{ limit_vip: 3, times_limit: 1 }` a row can be bought once and has no
 * daily limit; without `limits` the spread adds nothing.
 */
const goods = (
  purchase_type: number,
  gold_cost: string,
  purchase_things: string,
  limits?: Limits,
): Goods => ({
  purchase_type,
  gold_cost,
  purchase_things,
  is_show: 1,
  direct_id: 0,
  times_limit_every: 0,
  times_limit: 0,
  limit_vip: 0,
  ...limits,
});

/**
 * Taken by position, so these names hold only as long as `shopPages` keeps its order; moving an
 * entry there would put whole blocks of goods on another page.
 */
const [silver, gold, prestige, treasure, stone, formation, merit, recharge] = shopPages;

/**
 * Sells one piece, and repeats its id in `direct_id`. The last argument limits purchases a day,
 * not in all: `item(masterOrder, 280, 5)` costs 280 gold and can be had five times a day, while
 * leaving it out means no limit.
 */
const item = (id: number, price: number, times_limit_every = 0): Goods =>
  goods(gold, inGold(price), amount('item', id), { direct_id: id, times_limit_every });

/** A page whose goods are numbered from `first` on. */
const page = (first: number, type: number, lines: Line[]) =>
  numbered(first, lines, (line) => goods(type, ...line));

/**
 * Leaves `times_limit` at 0, so the goods can be bought again day after day.
 */
const daily = (times_limit_every: number): Limits => ({ times_limit_every });
/**
 * Many lines share this object; `goods` copies its fields into each row.
 */
const once: Limits = { times_limit: 1 };

/** Treasures and stones from blue to golden. */
const fine = (rows: Readonly<Record<string, { id: number; quality: number }>>) =>
  Object.values(rows).filter(({ quality }) => quality >= 3 && quality <= 6);

/**
 * Sold in tens on both the gold and the silver page. Another entry here would lengthen both and
 * move the numbers of the goods listed after them.
 */
const basicMaterials = [material.charcoal, material.iron, material.sandalwood, material.cinnabar];

/** Each formation of the city rises by scrolls of its own. */
const scrolls = Object.values(formations).map(({ itemid }) => itemid);

/**
 * Keyed by the `purchase_id` of each level instead of a running number, so these ids must differ
 * from each other and from the goods below. Rows are written out in full, without `goods`: one
 * purchase in all, tied to the level, on type 11, which is not among `shopPages`.
 */
const vipGifts = Object.fromEntries(
  Object.values(vipLevels).map(({ id: level, purchase_id, rewards_desc, gold_cost }) => [
    purchase_id,
    {
      purchase_type: 11,
      gold_cost: inGold(gold_cost),
      purchase_things: rewards_desc,
      direct_id: 0,
      times_limit_every: 0,
      times_limit: 1,
      limit_vip: level,
      is_show: 1,
    },
  ]),
);

/**
 * Each block has to end before the next one's first number: the gold page starts at 21 and may
 * hold 80 lines before it reaches 101, and formation pieces from 501 have 20 numbers before the
 * scrolls at 521. A line put in the middle of a page renumbers all that follow it, so new goods
 * belong at its end. Some prices are computed: a treasure of quality 3 costs 27 of item 19014 and
 * can be had twice a day, one of quality 6 costs 216 and only once; scrolls cost 5, 10, 15 and so
 * on.
 */
export default table<Goods>({
  1: item(recruitOrder, 100),
  2: item(masterOrder, 280, 5),
  3: item(advancePill, 10),
  4: item(refiningStone, 5),
  5: item(12074, 20, 10),
  6: item(growthPill, 12, 50),
  7: item(12076, 50, 10),
  8: item(12186, 150),
  9: item(12102, 20, 20),
  10: item(13004, 300, 3),
  11: goods(gold, inGold(1300), amount('item', masterOrder, 10), { limit_vip: 3, times_limit: 1 }),
  12: item(masterMilitaryOrder, 180, 5),
  ...numbered(801, Object.values(catchItems), ({ id, quality }) =>
    // They are sold where they are thrown.
    goods(gold, inGold(5 * quality ** 2), amount('catchItem', id), { direct_id: id, is_show: 0 }),
  ),
  ...page(21, gold, [
    ...[anvils[1]!, anvils[2]!, moulds[1]!, moulds[2]!].map((id): Line => [
      inGold(100),
      amount('item', id),
      once,
    ]),
    ...[anvils[3]!, anvils[4]!, moulds[3]!, moulds[4]!].map((id): Line => [
      inGold(500),
      amount('item', id),
      once,
    ]),
    ...[prescription.metal, prescription.jade, drawing.famousArms].map((id): Line => [
      inGold(200),
      amount('item', id),
      once,
    ]),
    ...basicMaterials.map((id): Line => [inGold(5), amount('item', id, 10), daily(50)]),
    [inGold(20), amount('item', material.steel, 10), daily(10)],
    [inGold(40), amount('item', material.jade, 5), daily(10)],
    ...haste.map((id, index): Line => [inGold(30 * (index + 1)), amount('item', id), daily(10)]),
    [inGold(20), amount('food', 18005), daily(10)],
    [inGold(40), amount('food', 18006), daily(10)],
    [inGold(100), amount('food', 18007), daily(10)],
    // What late training uses up.
    [inGold(30), amount('item', 12073), daily(20)],
    [inGold(25), amount('item', 19040), daily(20)],
    [inGold(25), amount('item', 19017), daily(20)],
    [inGold(15), amount('item', 12094), daily(20)],
  ]),
  ...page(101, silver, [
    [inSilver(1000), amount('item', refiningStone, 5)],
    [inSilver(5000), amount('item', 12076), daily(10)],
    [inSilver(20_000), amount('item', recruitOrder), daily(3)],
    [inSilver(8000), amount('item', advancePill, 2), daily(10)],
    [inSilver(10_000), amount('equipment', 30203)],
    [inSilver(10_000), amount('equipment', 30303)],
    [inSilver(60_000), amount('hero', 10037), once],
    [inSilver(200_000), amount('item', masterOrder), { times_limit_every: 1, limit_vip: 2 }],
    // What the city's workshops begin with, and what they use up.
    ...[anvils[0]!, moulds[0]!, drawing.arms, drawing.armour, prescription.wood].map((id): Line => [
      inSilver(2000),
      amount('item', id),
      once,
    ]),
    ...basicMaterials.map((id): Line => [inSilver(800), amount('item', id, 10), daily(20)]),
    // What heroes like to be given.
    [inSilver(500), amount('food', 18001)],
    [inSilver(1000), amount('food', 18002)],
    [inSilver(2000), amount('food', 18003), daily(20)],
    [inSilver(5000), amount('food', 18004), daily(10)],
    // What training uses up.
    [inSilver(5000), amount('item', 12072), daily(20)],
    [inSilver(10_000), amount('item', 19013, 5), daily(20)],
    [inSilver(12_500), amount('item', 19030, 20), daily(10)],
    // A locked chest and its key.
    [inSilver(6000), amount('item', 13003), daily(3)],
    [inSilver(2000), amount('item', 13010), daily(3)],
    // What the gear of later levels is bought with, and what raises it.
    ...[19014, 19012].map((id): Line => [inSilver(10_000), amount('item', id, 5), daily(20)]),
    ...[19017, 19040].map((id): Line => [inSilver(10_000), amount('item', id, 2), daily(20)]),
    // What friends' gifts are good for.
    [amount('resource', friendship, 30), amount('food', 18004, 2), daily(3)],
    [amount('resource', friendship, 100), amount('item', recruitOrder), daily(2)],
    // What the forge makes its first blade and armour of.
    ...[30102, 30202].map((id): Line => [inSilver(4000), amount('equipment', id)]),
  ]),
  ...page(201, prestige, [
    [amount('resource', 99907, 100), amount('item', growthPill, 10), daily(5)],
    [amount('resource', 99907, 200), amount('item', recruitOrder), daily(5)],
    [amount('resource', 99907, 300), amount('item', haloShard, 5)],
    [amount('resource', 99907, 1500), amount('equipment', 30105), once],
    [amount('resource', 99907, 3000), amount('hero', 10145), once],
    [amount('resource', 99907, 50), amount('item', challengeLetter), daily(5)],
    [amount('resource', 99907, 600), amount('artifact', 60003), daily(2)],
    [amount('resource', 99907, 1500), amount('artifact', 60004), daily(1)],
    [amount('resource', 99907, 600), amount('mount', 70003), daily(2)],
    [amount('resource', 99907, 1500), amount('mount', 70004), daily(1)],
    // Shards become halos.
    [amount('item', haloShard, 20), amount('halo', 71004), daily(3)],
    [amount('item', haloShard, 60), amount('halo', 71005), daily(3)],
    [amount('item', haloShard, 150), amount('halo', 71006), daily(1)],
  ]),
  ...page(
    301,
    treasure,
    fine(treasures).map(({ id, quality }) => [
      amount('item', 19014, quality ** 3),
      amount('treasure', id),
      quality > 5 ? once : daily(2),
    ]),
  ),
  ...page(
    401,
    stone,
    fine(stones).map(({ id, quality }) => [
      amount('item', 19012, quality ** 3),
      amount('stone', id),
      quality > 5 ? once : daily(2),
    ]),
  ),
  ...page(501, formation, [
    [amount('item', 19030, 10), amount('formation', 13501, 20)],
    [amount('item', 19030, 20), amount('formation', 13502, 20)],
    [amount('item', 19030, 40), amount('formation', 13503, 20), daily(5)],
    [amount('item', 19030, 80), amount('formation', 13504, 20), daily(5)],
    [amount('item', 19030, 160), amount('formation', 13505, 20), daily(3)],
    [amount('item', 19030, 320), amount('formation', 13506, 20), daily(3)],
    [amount('item', 19030, 640), amount('formation', 13507, 20), daily(3)],
  ]),
  ...page(
    521,
    formation,
    scrolls.map((id, index) => [amount('item', 19030, 5 + index * 5), amount('item', id), daily(10)]),
  ),
  ...page(601, merit, [
    [amount('item', 19028, 5), amount('item', refiningStone, 10)],
    [amount('item', 19028, 20), amount('item', 12186), daily(5)],
    [amount('item', 19028, 60), amount('item', masterOrder), daily(2)],
    [amount('item', 19028, 80), amount('halo', 71005), daily(3)],
    [amount('item', 19028, 200), amount('halo', 71006), daily(1)],
    [amount('item', 19028, 300), amount('equipment', 30106), once],
    [amount('item', 19028, 500), amount('mount', 70005), once],
    [amount('item', 19028, 500), amount('artifact', 60005), once],
  ]),
  ...page(701, recharge, [
    [amount('item', 20001, 10), inGold(100), daily(3)],
    [amount('item', 20001, 50), amount('item', masterOrder, 5), daily(1)],
    [amount('item', 20001, 100), amount('item', 13006), daily(1)],
    [amount('item', 20001, 300), amount('item', 13007), once],
  ]),
  3314: item(mineCards.protection, 40),
  // These are sold where mines are held.
  3302: { ...item(mineCards.praise, 30), is_show: 0 },
  ...numbered(3315, mineCards.gain, (id, index) => ({ ...item(id, 30 * (index + 1)), is_show: 0 })),
  ...vipGifts,
});
