/** Packages whose content the player chooses (1079). */
export default {
  puList_zxg: '总限购',
  puList_wxz: '请先点击加号，选好奖励',
  puList_xzjl: '请选择{0}种奖励',
  puList_yxz: '已选{0}/{1}种',
} as const;
