/** Levies that bring silver. */
export default {
  explore_buton: '征收',
  explore_sjjl: '所得银币随等级提高，另有机会获得珍贵物品',
  explore_num: '剩余征收次数：',
  explore_hf: '{0}后恢复1次',
  explore_card: '每枚可增加10次征收',
  explore_one: '一键征收',
  '征收令：{0}': '征收令：{0}',
  explore_vip4: 'VIP{0}可使用一键征收',
  explore_tscsxhw: '征收次数已用完',
  explore_tscsmz: '征收次数已满',
  explore_tskpsy: '使用征收令',
  explore_sycg: '使用成功',
  explore_Ptitle: '购买征收令',
  explore_tskpgmwb: '今日购买次数已用完',
  explore_gmcg: '购买成功',
} as const;
