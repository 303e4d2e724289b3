/** Gold that won floors gather (1063). */
export default {
  gain_viplevel: '{0}即可将聚宝盆中的元宝收入囊中',
  gain_total: '每通过一关，盆中都会多出元宝，最多累积{0}元宝',
  gain_cumulative: '已累积元宝',
  gain_receive: '领取元宝',
  gain_recharge: '提升VIP',
  gain_nothing: '还没有元宝，先去闯关吧',
  gain_currentviplevel: '当前VIP',
} as const;
