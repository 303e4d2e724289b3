/** Buying, using and receiving items. */
export default {
  shop_buyshop: '购买物品',
  shop_buy: '购买',
  shop_cancel: '取消',
  shop_buysuccess: '购买成功',
  shop_getgoods: '获得以下物品',
  shop_get: '恭喜获得',
  shop_getreward: '获得以下奖励',
  shop_currentpurchasabletimes: '剩余可购次数：',
  shop_insufficientfrequency: '购买次数不足',

  bag_get: '恭喜获得',
  bag_getlist: '获得以下物品',
  bag_state: '上阵中',
  bag_tab: '道具,武将,装备,宝物,符石,神物,坐骑',
  city_learnsuccess: '学习成功',
  city_usesuccessblacksmith: '铁砧已放入铁匠铺',
  city_usesuccessdrugstore: '印模已放入官印坊',

  explore_sy: '使用',
  explore_gm: '购买',
  explore_jrhkygm: '今日还可购买{0}次',
  explore_vipnum: '{0}每日可购买{1}次',
  explore_tsvipnum: '{0}每日可购买{1}次，已是最多',

  puList_lq: '领取',
  puList_wdc: '未达成',
  puList_ylq: '已领取',
  mission_jdjl: '活跃奖励',
  mission_mrrw: '每日任务',
  mission_jl: '获得以下奖励',

  charge_chargenumlabel: '{0}元宝',
  charge_monthlabel: '月卡',
  charge_nochargelabel: '该充值项目不存在',
  charge_nogiftchargelabel: '该礼包不存在',
} as const;
