/** Recommended teams (1058). */
export default {
  puList_tjzr: '集结奖励',
  puList_zrjl: '集结成功',
} as const;
