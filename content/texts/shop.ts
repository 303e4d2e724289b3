/** The shop of many currencies. */
export default {
  shop_shop: '商铺',
  shop_tab: '银币商铺,元宝商铺,声望商铺,宝物商铺,符石商铺,阵法商铺,战场商铺,充值商铺',
  shop_tabother: '银币商铺,元宝商铺,声望商铺,宝物商铺,符石商铺,阵法商铺,战场商铺',
  shop_buylimit: '限购{0}次',
  shop_buylimiteveryday: '每日限购{0}次',
  shop_limitbuy: '可购',
  shop_vip: 'VIP等级不足，提升后可购买',
  shop_svip: 'SVIP等级不足，提升后可购买',
  shop_alreadybuy: '购买次数已用完',
  shop_soldout: '本页商品已售罄，明日再来看看',
  shop_owned: '持有{0}：{1}',
  shop_herobaglimit: '武将背包空位不足，请先整理或扩充',
  shop_equipbaglimit: '装备背包空位不足，请先整理或扩充',
  shop_halobaglimit: '光环背包空位不足，请先整理或扩充',
  shop_stonebaglimit: '符石背包空位不足，请先整理或扩充',

  // The merchant whose goods change.
  mystery_buy: '物品购买',
  mystery_ask: '是否花费{0}购买该商品',
  mystery_bought: '您已经购买过该商品',
  mystery_free: '免费刷新 {0}/{1}',
  mystery_paid: '{0}元宝刷新',
  mystery_limit: '今日刷新已达上限',
} as const;
