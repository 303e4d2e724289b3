/*
 * Sets out what the merchant can offer and at what price, as pairs of "kind,id,count" strings. The
 * first tab is written by hand, while the other two are worked out from the equipment, treasure
 * and stone tables when the module loads, so a new row of sufficient quality becomes an offer by
 * itself. Prices there grow with the cube of the quality.
 */
import {
  advancePill,
  amount,
  growthPill,
  haloShard,
  inGold,
  inSilver,
  masterOrder,
  recruitOrder,
  refiningStone,
} from './items';
import stones from './tables/JsonFushiNew';
import equipment from './tables/JsonItemArm';
import treasures from './tables/JsonTreasure';

/**
 * Gold prices must stay above the worth in content/market.ts. Five of item 12073 for 125 gold make
 * 25 each against 20 there, and equipment of quality 5 costs 5 ** 3 * 2 = 250 against 150.
 */
export type Offer = readonly [goods: string, price: string];

type Rows = Readonly<Record<string, { id: number; quality: number }>>;
/**
 * The bound is inclusive: with 3, equipment of quality 3 is kept and costs 27 * 400 = 10,800
 * silver.
 */
const fine = (rows: Rows, least: number) => Object.values(rows).filter(({ quality }) => quality >= least);

/** What the travelling merchant may have with him, by the number of the tab. Whatever the shop sells as well is dearer there. */
export const stocks: Readonly<Record<number, { name: string; offers: readonly Offer[] }>> = {
  1: {
    name: '杂货',
    offers: [
      [amount('item', refiningStone, 20), inSilver(3500)],
      [amount('item', advancePill, 10), inSilver(30_000)],
      [amount('item', recruitOrder, 2), inSilver(35_000)],
      [amount('item', 12072, 5), inSilver(20_000)],
      [amount('item', 12073, 5), inGold(125)],
      [amount('item', 12074, 2), inGold(30)],
      [amount('item', growthPill, 15), inGold(150)],
      [amount('item', haloShard, 10), inGold(60)],
      [amount('item', 12094, 5), inGold(50)],
      [amount('item', 19013, 10), inSilver(15_000)],
      [amount('item', 19017, 5), inGold(90)],
      [amount('item', 19030, 40), inSilver(20_000)],
      [amount('item', 19040, 5), inGold(90)],
      [amount('item', masterOrder), inGold(220)],
      [amount('item', 12186, 2), inGold(200)],
    ],
  },
  2: {
    name: '军械',
    offers: fine(equipment, 3).map(({ id, quality }) => [
      amount('equipment', id),
      quality < 5 ? inSilver(quality ** 3 * 400) : inGold(quality ** 3 * 2),
    ]),
  },
  3: {
    name: '珍宝',
    offers: [
      ...fine(treasures, 4).map(({ id, quality }): Offer => [
        amount('treasure', id),
        inGold(quality ** 3 * 2),
      ]),
      ...fine(stones, 4).map(({ id, quality }): Offer => [amount('stone', id), inGold(quality ** 3 * 2)]),
    ],
  },
};
