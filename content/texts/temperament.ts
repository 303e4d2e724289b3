/** Battle formations: learning them, choosing one and raising their level. */
export default {
  temperament_temperament: '战法',
  temperament_tab: '当前战法',
  temperament_strengthening: '强化消耗已领悟战法的残页',
  temperament_onebondstrengthening: '一键强化',
  temperament_unlock: '领悟',
  temperament_diamondstrengthening: '使用元宝强化',
  temperament_nothing: '没有可用的战法残页',
  temperament_characterinsufficientgrade: '您的等级不足',
  temperament_upperlevellimit: '该战法能达到的等级已满，更高的战法可继续强化',
  temperament_insufficientgrade: '需先将{0}的战法等级提升到上限',
  temperament_info:
    '【领悟】集齐战法的残页即可领悟，残页可在阵法商铺换取。<br/>【启用】同一时间只有一种战法生效，全体武将获得它已激活的属性。<br/>【强化】消耗已领悟战法的残页或元宝提升战法等级，所有战法共享等级。<br/>【等级上限】战法越高深，战法等级的上限越高。',
  temperament_select: '启用',
  temperament_selected: '已启用',
  temperament_locked: '未领悟',
  temperament_learnt: '领悟了{0}',
  temperament_chosen: '已启用{0}',
  temperament_raised: '战法强化成功',
  temperament_need: '需要角色{0}级',
  temperament_needLevel: '需要角色{0}级、战法{1}级',
  temperament_top: '已满级',
} as const;
