/** Gifts for VIP levels (1056). */
export default {
  puList_xj: '现价',
  puList_vipsm: '每周一更新，VIP等级越高，礼包越丰厚',
  puList_vipname: 'VIP{0}礼包',
  puList_kgm: 'VIP{0}可购',
  puList_novip: 'VIP等级不足',
} as const;
