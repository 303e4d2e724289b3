import { amount, breakthroughPill, inGold, list } from '../items';
import { numbered, table } from '../table';

interface Reward {
  /** The places that it is for, as "1" or "4,10". */
  ranking: string;
  rewards_item: string;
}

const rewards: readonly [places: string, prestige: number, gold: number, pills: number][] = [
  ['1', 3000, 1500, 30],
  ['2', 2500, 1200, 25],
  ['3', 2200, 1000, 20],
  ['4,10', 1800, 800, 15],
  ['11,20', 1400, 600, 10],
  ['21,40', 1000, 400, 6],
  ['41,100', 600, 200, 3],
];

/** What the places of the contest between servers bring when its season ends. */
export default table<Reward>(
  numbered(1, rewards, ([ranking, prestige, gold, pills]) => ({
    ranking,
    rewards_item: list(
      amount('resource', 99907, prestige),
      inGold(gold),
      amount('item', breakthroughPill, pills),
    ),
  })),
);
