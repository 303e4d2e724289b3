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
  ['1', 600, 12, 300],
  ['2', 540, 10, 270],
  ['3', 500, 9, 250],
  ['4~10', 450, 8, 220],
  ['11~20', 400, 7, 190],
  ['21~50', 340, 6, 160],
  ['51~80', 280, 5, 130],
  ['81~120', 220, 4, 100],
  ['121~160', 160, 3, 70],
  ['161~300', 100, 2, 40],
];

/** What a place on the ladder brings every midnight. The last row stands for everybody behind, who gets nothing. */
export default table<Reward>(
  numbered(
    1,
    [...rewards, ['301~9999', 0, 0, 0] as const],
    ([ranking_limits, prestige, tokens, silver], index) => ({
      ...{ ranking_limits, rewards_level: index + 1 },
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
