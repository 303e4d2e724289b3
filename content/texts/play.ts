/** The hub of the challenges and the hall of the contests. */
export default {
  play_notday: '开服天数不足，尚未开放',
  play_notlevel: '等级不足，尚未开放',
  play_notthrough: '通过的关卡不足，尚未开放',
  play_activitying: '活动进行中',
  play_notactivity: '每小时整点降临',
  play_mining: '开采中',
  play_notmining: '未开采',
  play_strength: '剩余体力',
} as const;
