/** Bosses who invade the guild. */
export default {
  union_cjrs: '今日击杀：{0}',
  union_cyrs: '参战人数：{0}',
  union_tzcs: '挑战次数：{0}/{1}',
  union_lmrqsyxl: '剩余血量：{0}%',
  union_newgrgxjtgx: '个人贡献+{0}  军团经验+{1}',
  union_lmrqbosshf: '后重整旗鼓',
  union_bosslqz: '首领已被击退，请稍后再来',
  union_newrzcsbz: '今日挑战次数已用完',
  union_rqzj: '挑战奖励',
} as const;
