import { advancePill, amount, haloShard, inGold, inSilver, inSouls, list } from '../items';
import type { SiteKind } from '../sites';
import { table } from '../table';

/** The altars that players build. */
export default table<SiteKind>({
  1: {
    name: '小型灵坛',
    quality: 2,
    rob_count: 0,
    cost: '',
    reward: list(inSilver(10_000), inSouls(60)),
    rob_reward: inSilver(1_000),
  },
  2: {
    name: '中型灵坛',
    quality: 3,
    rob_count: 2,
    cost: inGold(20),
    reward: list(inSilver(25_000), inSouls(160)),
    rob_reward: inSilver(2_500),
  },
  3: {
    name: '大型灵坛',
    quality: 4,
    rob_count: 3,
    cost: inGold(50),
    reward: list(inSilver(50_000), amount('item', advancePill, 5)),
    rob_reward: inSilver(5_000),
  },
  4: {
    name: '巨型灵坛',
    quality: 5,
    rob_count: 4,
    cost: inGold(100),
    reward: list(inSilver(100_000), amount('item', haloShard, 10)),
    rob_reward: list(inSilver(10_000), amount('item', haloShard)),
  },
});
