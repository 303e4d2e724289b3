/** The map of nodes. */
export default {
  spacebattle_selectreward: '请先选择一份奖励',
  spacebattle_selectbuff: '请先选择一种加成',
} as const;
