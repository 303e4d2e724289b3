/** Cards that are paid by the month, by the week, or for ever. */
export default {
  puList_sbflt: '购买特权卡，天天领元宝',
  puList_newgjjybdj: '挂机经验加成可叠加',
  puList_flyxq: '剩余{0}天',
  puList_ykjl: '特权卡奖励',
} as const;
