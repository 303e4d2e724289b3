/** The guild's shop. */
export default {
  union_newjrgm: '今日已购{0}/{1}',
  union_lmsdzxg: '累计已购{0}/{1}',
  union_newgmsx: '购买次数已达上限',
  union_wdgx: '我的贡献：{0}',
  union_spgm: '是否花费{0}购买{1}',
  union_gmsp: '购买商品',
  union_gmcg: '购买成功',
} as const;
