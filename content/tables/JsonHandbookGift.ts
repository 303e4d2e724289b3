import { ResourceType } from '#data/ResourceType';
import { amount, breakthroughPill, inGold, masterOrder, recruitOrder } from '../items';
import { table } from '../table';

interface Gift {
  /** The book, as in JsonHandbook, and how many of its entries have to be collected. */
  major_type: number;
  need_num: number;
  gift: string;
}

const gifts = (major_type: number, byCount: Readonly<Record<number, string>>): Gift[] =>
  Object.entries(byCount).map(([need_num, gift]) => ({ major_type, need_num: Number(need_num), gift }));

/** Rewards for collecting, in the order in which they are claimed. */
const all = [
  ...gifts(ResourceType.HeroBid, {
    5: amount('item', recruitOrder, 5),
    15: inGold(300),
    30: amount('item', masterOrder, 10),
    50: amount('item', breakthroughPill, 50),
    75: amount('item', masterOrder, 30),
    100: amount('item', breakthroughPill, 200),
  }),
  ...gifts(ResourceType.EquipBid, {
    5: amount('item', 12186, 5),
    12: inGold(300),
    20: amount('item', 12131, 10),
    28: amount('item', 12131, 30),
  }),
];

export default table<Gift>(Object.fromEntries(all.map((gift, index) => [index + 1, gift])));
