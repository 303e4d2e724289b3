/** Rewards for recharging on seven days in a row. */
export default {
  puList_scfs: '每日充值',
  puList_czzk: '超值折扣',
  puList_mrcz: '充值满{0}元宝',
  puList_twoz: '充值满{0}元宝可购',
  puList_ttlb: '第{0}天礼包',
  puList_drcz: '今日充值',
  puList_djtjl: '第{0}天奖励',
  puList_qttsxx: '当天充值达标后即可领取',
  puList_jr: '今日',
  puList_ck: '查看',
  puList_ycg: '已错过',
  puList_jg: '价格 {0}元宝',
  puList_hhlb: '豪华礼包',
  puList_lxczts: '已连续充值{0}天',
  puList_hdqjcz: '活动期间每天充值满{0}元宝，第七天领取当日礼包后，豪华礼包通过邮件发放',
} as const;
