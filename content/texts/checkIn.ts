/** Signing in every day. */
export default {
  checkin_title: '每日签到',
  checkin_djt: '第{0}天',
  checkin_kqd: '可签到',
  checkin_kbq: '可补签',
  checkin_ylq: '已领取',
  checkin_yzclq: '再领一次',
  checkin_blhf: '全部补签：{0}\n只补签这一天：{1}',
  checkin_rentitle: '补签',
  checkin_yjbq: '全部补签',
  checkin_bq: '补签一天',
  checkin_ljcg: '签到成功',
  checkin_jl: '获得以下奖励',
  checkin_signed: '本期已签到 {0} 天',
  checkin_gold: '{0} 元宝',
  checkin_nothing: '免费',
  checkin_free: '免费补签 {0} 次（签到、再领也计次）',
} as const;
