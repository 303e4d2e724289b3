/** Turntables (1019, 1076, 1077, 1082). */
export default {
  puList_yyc: '转1次',
  puList_ywc: '转5次',
  puList_ysc: '转10次',
  puList_tgdh: '跳过动画',
  puList_tzhj: '点击转盘，直接看结果',
  puList_dsyb: '{0}元宝',
  puList_zpljcs: '已转{0}次',
  puList_newcisbz: '转动次数不足',
  puList_newsycs: '剩余{0}次',
  puList_jdjl: '进度奖励',
  puList_yaocishuhd: '转动{0}次',
  puList_bkl: '未达成',
  puList_ggdj: '{0}后可再次转动',
  puList_gkgg: '观看广告即可转动',
} as const;
