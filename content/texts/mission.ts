/** Daily tasks and achievements. */
export default {
  mission_DailyTask: '每日任务',
  mission_Achievement: '成就',
  mission_OneButtonAward: '一键领取',
  mission_PointActivity: '活跃 +{0}',
  mission_Goto: '前往',
  mission_zwkf: '{0}级开放',
  mission_ReceiveAPrize: '领取',
  mission_HasReceivedTheAward: '已领取',
  mission_chakan: '查看',
  mission_CurrentActivity: '今日活跃 {0}',
  mission_4text: '完成任务获得活跃度，开启宝箱',
  mission_cjrw: '达成成就',
  mission_zswfqw: '暂时无法前往',
  mission_mrrwlq: '没有可领取的任务奖励',
  mission_cjrwlq: '没有可领取的成就奖励',
} as const;
