/** The book of all heroes and equipment that can be collected. */
export default {
  handbook_handbook: '图鉴',
  handbook_herohandbook: '武将图鉴',
  handbook_equiphandbook: '装备图鉴',
  handbook_quality: '品质',
  handbook_have: '已拥有',
  handbook_nothave: '未拥有',
  handbook_owned: '已拥有',
  handbook_notowned: '未拥有',
  handbook_nobody: '没有符合条件的条目',

  handbook_herocollect: '武将收集进度：',
  handbook_equipcollect: '装备收集进度：',
  handbook_available: '可领取',
  handbook_notavailable: '收集数量不足',
  handbook_allclaimed: '奖励已全部领取',
  handbook_collectionnumber: '当图鉴收集数达到{0}时，可领取下列奖励',
  handbook_get: '图鉴奖励',
  handbook_getlist: '获得以下奖励',

  handbook_unknownheroes: '请输入正确的武将编号',
} as const;
