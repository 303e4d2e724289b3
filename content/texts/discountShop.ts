/** The shop of exchanges (1022). */
export default {
  puList_duihuan: '兑换',
  puList_xh: '消耗',
  puList_sycs: '剩余次数',
  puList_dhcsno: '兑换次数已用完',
  puList_zkd: '选择兑换数量',
  puList_zkdgm: '最多可兑换{0}次',
} as const;
