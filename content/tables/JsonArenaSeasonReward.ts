import { amount, inGold, list, recruitOrder } from '../items';
import { numbered, table } from '../table';

interface Reward {
  /** The places that it is for, as "1" or "4,10". */
  ranking: string;
  rewards_item: string;
}

const rewards: readonly [places: string, gold: number, orders: number, prestige: number][] = [
  ['1', 1000, 20, 3000],
  ['2', 800, 16, 2600],
  ['3', 700, 14, 2300],
  ['4,10', 600, 12, 2000],
  ['11,20', 500, 10, 1700],
  ['21,50', 400, 8, 1400],
  ['51,80', 300, 6, 1100],
  ['81,120', 200, 4, 800],
  ['121,160', 150, 3, 600],
  ['161,300', 100, 2, 400],
];

/** What a place on the ladder brings when the season ends. The last row stands for everybody behind, who gets nothing. */
export default table<Reward>(
  numbered(1, [...rewards, ['301,9999', 0, 0, 0] as const], ([ranking, gold, orders, prestige]) => ({
    ranking,
    rewards_item: gold
      ? list(inGold(gold), amount('item', recruitOrder, orders), amount('resource', 99907, prestige))
      : '',
  })),
);
