/** The hub of daily tasks, passes and activities. */
export default {
  common_mission: '每日任务',
  common_signlabel: '每日签到',
  common_sevencanivallabel: '七日狂欢',
  common_sevencompetlabel: '七日竞赛',
  common_pass: '通行证',
  common_hangupmyk: '集市月卡',
  common_straight: '直充礼包',
  common_welfareactivitylabel: '福利活动',
  common_jchd: '精彩活动',
  pulist_titleqdlb: '超值礼包',
  pulist_titlethlb: '特惠礼包',
  pulist_titletzjh: '投资计划',
  pulist_titlexycj: '幸运抽奖',
  pulist_titlejrqd: '节日庆典',
} as const;
