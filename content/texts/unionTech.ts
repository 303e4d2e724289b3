/** What a guild has learnt. */
export default {
  union_sm: '升级科技后，全军团武将都会获得属性加成',
  union_sm1: '军团等级越高，科技等级上限越高',
  union_level: '升级',
  union_newdq: '当前：{0}',
  union_newxj: '下级：{0}',
  union_newxyjtdj: '请先提升军团等级',
  union_kjsjcg: '升级成功',
} as const;
