import { advancePill, amount, inSilver, inSouls, list, recruitOrder } from '../items';
import { numbered, table } from '../table';
import rights from './JsonVip';

interface VipLevel {
  display_name: string;
  max_vip: number;
  /** Gold recharged in all that reaches the level. */
  need_charge: number;
  /** What the level brings. */
  rewards_one: string;
  /** The level's gift, its price in gold now and before, and the row of the shop that sells it. */
  rewards_desc: string;
  gold_cost: number;
  gold_cost_ex: number;
  purchase_id: number;
}

const thresholds = [0, 60, 300, 980, 1980, 3280, 6480, 10000, 20000, 50000, 100000, 200000, 500000];

function rightsOf(level: number): string {
  const row = rights[level]!;
  const more = Math.round(row.hang_up_gold_coin * 100);
  return [
    `每日扫荡${row.fast_frequency}次${more ? `，挂机银币与经验+${more}%` : ''}`,
    `同时攻城${row.same_siege_num}座，征收次数上限${row.explore_max}次`,
    `每日祈愿${row.pray_time}次，可购征收令${row.tansuo_time}枚`,
    `每日可购银币${row.Goldcoin_time}次、夺矿${row.factory_fighttime}次`,
  ].join('\n');
}

export default table<VipLevel>(
  numbered(0, thresholds, (need_charge, level) => ({
    display_name: `VIP${level}`,
    max_vip: thresholds.length - 1,
    need_charge,
    rewards_desc: list(
      inSouls(2000 * (level + 1)),
      inSilver(50_000 * (level + 1)),
      amount('item', recruitOrder, level + 1),
      amount('item', advancePill, 10 * (level + 1)),
    ),
    rewards_one: rightsOf(level),
    gold_cost: 100 + level * 100,
    gold_cost_ex: 300 + level * 300,
    purchase_id: 1100 + level,
  })),
);
