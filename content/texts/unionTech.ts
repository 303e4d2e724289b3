/** What a guild has learnt. */
export default {
  union_sm: '加成对全军团武将生效',
  union_sm1: '军团等级决定科技上限',
  union_sm2: '升级消耗个人军团贡献',
  union_sm3: '离开军团后加成失效',
  union_level: '升级',
  union_newdq: '当前：{0}',
  union_newxj: '下级：{0}',
  union_newxyjtdj: '请先提升军团等级',
  union_kjsjcg: '升级成功',
} as const;
