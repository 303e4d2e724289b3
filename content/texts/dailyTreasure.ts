/** The daily dungeons. */
export default {
  dailyTreasure_title: '日常副本',
  dailyTreasure_tips:
    '层数越高收益越大，新开一层时次数加满\n挑战新一层失利，仍可获得上一层的奖励\n偏将军10级（70级）可一键扫荡已通过的层',
  dailyTreasure_challengefrequency: '今日次数：',
  dailyTreasure_throughopen: '通过第{0}关后开启',
  dailyTreasure_throughpass: '通过本层即可开启下一层',
  dailyTreasure_notopen: '未开启',
  dailyTreasure_challenge: '挑战',
  dailyTreasure_sweep: '一键扫荡',
  dailyTreasure_notchallengefrequency: '今日挑战次数已用完',
  dailyTreasure_dontallchallenge: '战斗中，无法扫荡',
  dailyTreasure_notbuynumber: '今日购买次数已用完',
  dailyTreasure_maxbuynum: '今日还可购买次数：',
  dailyTreasure_sdsu: '扫荡完成',
  dailyTreasure_sdjl: '获得以下奖励',
} as const;
