/** The cornucopia (1040). */
export default {
  cornucopia_maxget: '今日单次最高可得',
  cornucopia_currentmaxget: '本次投资最高可得',
  cornucopia_todaytimes: '今日剩余次数：',
  cornucopia_currentconsume: '本次投资需要{0}元宝',
  cornucopia_complete: '今日投资已全部完成，明天再来',
  cornucopia_insufficientfrequency: '今日投资次数已用完',
  cornucopia_buysuccess: '聚宝成功',
} as const;
