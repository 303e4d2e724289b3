/** How a guild is built up. */
export default {
  union_sghdj: '军团等级：{0}',
  union_sxydjsx: '下一级成员上限：{0}',
  union_smtgxycldsx: '每天零点刷新',
  union_sjrtj: '今日建设',
  union_wdgxz: '我的贡献：{0}',
  union_jscs: '建设次数：{0}/{1}',
  union_sgx: '贡献',
  union_szsbz: '资源不足',
  union_sbkgx: '已用完',
  union_scrgxjl: '建设奖励',
  union_gxsm: '军团经验+{0}  个人贡献+{1}  活跃度+{2}',
} as const;
