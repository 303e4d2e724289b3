/** Seven days of signing in (1023). */
export default {
  puList_ljqds: '签到成功',
  puList_ljqdt: '累计签到',
} as const;
