import { amount, inSilver, list, meritToken } from '../items';
import { numbered, table } from '../table';

interface Reward {
  /** The places that it is for, as "1" or "4~10". */
  ranking_limits: string;
  /** Marks rewards of the day. */
  rewards_level: number;
  rewards_item: string;
}

/** Prestige, tokens of merit, and silver in thousands. */
const rewards: readonly [places: string, prestige: number, tokens: number, silver: number][] = [
  ['1', 600, 12, 150],
  ['2', 540, 10, 135],
  ['3', 500, 9, 125],
  ['4~10', 450, 8, 110],
  ['11~20', 400, 7, 95],
  ['21~50', 340, 6, 80],
  ['51~80', 280, 5, 65],
  ['81~120', 220, 4, 50],
  ['121~160', 160, 3, 35],
  ['161~300', 100, 2, 20],
];

/** What a place on the ladder brings every midnight. The last row stands for everybody behind, who gets nothing. */
export default table<Reward>(
  numbered(
    1,
    [...rewards, ['301~9999', 0, 0, 0] as const],
    ([ranking_limits, prestige, tokens, silver], index) => ({
      ranking_limits,
      rewards_level: index + 1,
      rewards_item: prestige
        ? list(
            amount('resource', 99907, prestige),
            amount('item', meritToken, tokens),
            inSilver(silver * 1000),
          )
        : '',
    }),
  ),
);
