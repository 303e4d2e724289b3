/** Blessing halos step by step. */
export default {
  halo_blessing: '猎命',
  halo_directaccess: '直升顶级',
  halo_blessingonce: '猎命一次',
  halo_blessingthirty: '猎命三十次',
  halo_get: '猎命所得',
  halo_getitems: '获得以下光环',
  halo_maxnumlimit: '光环背包空位不足，请先整理或扩充',
  halo_highest: '已经在最高一阶了',

  shop_diamonds: '元宝',
  shop_silver: '银币',

  halo_steps: '一,二,三,四,五',
  halo_stepname: '第{0}阶',
  halo_brings: '本阶可得',
  halo_risk: '再猎一次：{0}%升阶，{1}%跌回第一阶',
  halo_risktop: '再猎一次：{0}%留在顶阶，{1}%跌回第一阶',
} as const;
