/** What is paid for once and pays back on seven days. */
export default {
  puList_newtztzbyx: '后停售，已购的照常领取',
  puList_newtz: '投资一次，连续七天领取丰厚回报',
} as const;
