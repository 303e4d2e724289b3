import { advancePill, amount, inGold, inSilver, list, recruitOrder } from '../items';
import { numbered, table } from '../table';

interface VipLevel {
  display_name: string;
  max_vip: number;
  /** Gold recharged in all that reaches the level. */
  need_charge: number;
  /** The level's gift, and the row of the shop that sells it. */
  rewards_desc: string;
  purchase_id: number;
}

const thresholds = [0, 60, 300, 980, 1980, 3280, 6480, 10000, 20000, 50000, 100000, 200000, 500000];

export default table<VipLevel>(
  numbered(0, thresholds, (need_charge, level) => ({
    display_name: `VIP${level}`,
    max_vip: thresholds.length - 1,
    need_charge,
    rewards_desc: list(
      inGold(100 + level * 100),
      inSilver(50_000 * (level + 1)),
      amount('item', recruitOrder, level + 1),
      amount('item', advancePill, 10 * (level + 1)),
    ),
    purchase_id: 1100 + level,
  })),
);
