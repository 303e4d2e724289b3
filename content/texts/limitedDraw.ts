/** Heroes who can be won for a limited time (1078). */
export default {
  puList_gashaponnum: '已招募次数：',
  puList_surplusmustrare: '再招{0}次内必得限时名将',
} as const;
