import { amount, growthPill, inGold, inSilver, list, refiningStone } from '../items';
import type { SiteKind } from '../sites';
import { table } from '../table';

/** The veins that players mine. */
export default table<SiteKind>({
  1: {
    name: '青铜矿脉',
    quality: 2,
    rob_count: 0,
    cost: '',
    reward: list(inSilver(15_000), amount('item', refiningStone, 4)),
    rob_reward: inSilver(1_500),
  },
  2: {
    name: '精铁矿脉',
    quality: 3,
    rob_count: 2,
    cost: inGold(20),
    reward: list(inSilver(30_000), amount('item', refiningStone, 10)),
    rob_reward: inSilver(3_000),
  },
  3: {
    name: '白银矿脉',
    quality: 4,
    rob_count: 3,
    cost: inGold(50),
    reward: list(inSilver(60_000), amount('item', refiningStone, 24)),
    rob_reward: list(inSilver(6_000), amount('item', refiningStone, 2)),
  },
  4: {
    name: '赤金矿脉',
    quality: 5,
    rob_count: 4,
    cost: inGold(100),
    reward: list(inSilver(120_000), amount('item', growthPill, 5)),
    rob_reward: list(inSilver(12_000), amount('item', refiningStone, 5)),
  },
});
