/** What is sold in activities (1022, 1056, 1061, 1068, 1069, 1079, 1081). */
export default {
  puList_gm: '购买',
  puList_yj: '原价',
  puList_bkm: '暂不可购',
  puList_ygw: '今日已购完',
  puList_jtsygmsd: '今日剩余',
  puList_confirmbuy: '确定花费{0}元宝购买【{1}】吗？',
};
