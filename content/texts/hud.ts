/** The bar that stays over the home screen: the player's state, the main entries and the contact ball. */
export default {
  common_battle: '战力',
  common_chargelabel: '充值',

  city_formationlabel: '阵容',
  common_zc: '主城',
  common_xn: '行囊',
  city_playlabel: '历练',
  common_battlefield: '战场',
  common_jt: '军团',
  common_sp: '商铺',
  common_hl: '豪礼',
  limitLevel_djbz: '{0}级后开启',

  common_sj: '社交',
  common_caxcqtd: '长按可拖动悬浮球',
  common_newmail: '收到新邮件',
} as const;
