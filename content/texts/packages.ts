/** What several activities say that sell something. */
export default {
  puList_yj: '原价',
  puList_bkm: '暂不可购',
  puList_ygw: '已经购完了',
  puList_jtsygmsd: '今日剩余',
  puList_confirm: '确认购买',
  puList_confirmbuy: '确定花费{0}元宝购买【{1}】吗？',
  common_buynumlimit: '已达到购买上限',
} as const;
