/** Choosing heroes, and what popups tell of one. */
export default {
  common_selectherolabel: '选择武将',
  common_selectlabel: '选择',
  common_gofightlabel: '出战',
  common_totalabilitylabel: '战力：',
  common_hplabel: '生命：',
  common_patklabel: '物攻：',
  common_matklabel: '法攻：',
  common_pdeflabel: '物防：',
  common_mdeflabel: '法防：',
  common_speedlabel: '速度：',
  common_jzdwhero: '该武将已在阵中',
  common_herononum: '{0}武将暂时无法获取',
  common_yxwj: '已选择武将：{0}/{1}',
  synthesis_wjlxz: '没有可选择的武将',
  formation_upherolabel: '上阵',
  formation_djwjjxpy: '点击武将可查看属性',
};
