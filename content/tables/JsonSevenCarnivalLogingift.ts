import { amount, inGold, inSilver, list } from '../items';
import { numbered, table } from '../table';
import { highlights } from './JsonSevenCarnival';

interface Gift {
  /** For being there on that day. */
  up_rewards: string;
  /** For having paid so much in all. */
  total_recharge: number;
  recharge_rewards: string;
}

const sums = [6, 30, 68, 98, 128, 198, 328];

/** Login gifts and top-up rewards of the carnival, by day. */
export default table<Gift>(
  numbered(1, sums, (total_recharge, index) => ({
    up_rewards: list(inSilver(20_000 * (index + 1)), highlights[index]!),
    total_recharge,
    recharge_rewards: list(
      inGold(total_recharge * 5),
      amount('item', 12130, index + 1),
      inSilver(50_000 * (index + 1)),
    ),
  })),
);
