/** Rewards for payments of certain sums. */
export default {
  puList_dbcz: '单笔充值{0}元',
  puList_cs: '还可领{0}次',
  puList_gw: '已领完',
} as const;
