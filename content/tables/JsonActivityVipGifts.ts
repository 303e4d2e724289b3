/*
 * Gives each VIP level from 1 to 12 a gift that grows with the level.
 */
import { advancePill, amount, inSilver, list, masterOrder, recruitOrder } from '../items';
import { rows, table } from '../table';

interface VipGift {
  /** What the gift of this VIP level brings. */
  rewards_desc: string;
}

/**
 * Level 3 brings 3 of recruitOrder, level 4 brings 4 of masterOrder with 32 pills.
 */
export default table<VipGift>(
  rows(1, 12, (vip) => ({
    rewards_desc: list(
      amount('item', vip < 4 ? recruitOrder : masterOrder, vip),
      amount('item', advancePill, vip * 8),
      inSilver(vip * 100_000),
    ),
  })),
);
