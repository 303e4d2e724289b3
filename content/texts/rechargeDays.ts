/** Rewards for the days on which something was recharged. */
export default {
  puList_newljczts: '累计充值{0}天，满{1}元',
  puList_newljtsbz: '天数不足',
  puList_newjebz: '金额不足',
  puList_newljczs: '已累计充值',
  puList_numcharge: '{0}天',
  puList_newjrycz: '（今日已充）',
  puList_newjrwcz: '（今日未充）',
  puList_newljcz: '立即充值',
} as const;
