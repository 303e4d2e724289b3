/** Packages for money at a discount (1081). */
export default {
  puList_getdiscountprivilege: '恭喜主公获得{0}折购买特权，机不可失！',
  puList_discountbuy: '限时{0}折',
  puList_getdiscount: '凭特权可享{0}折优惠，购买后立得以下物品',
  puList_originalprice: '原价￥{0}',
} as const;
