/** The battle pass. */
export default {
  pass_txz: '通行证',
  pass_nhdyxjl: '获得以下奖励',
  pass_lq: '领取',
  pass_jxlq: '进阶领取',
  pass_yjlq: '一键领取',
  pass_time: '重置时间：{0}',
  pass_shuoming:
    '主公等级每提升五级，即可领取一档通行证奖励。<br/>解锁超级通行证后，已达到的各档超级奖励立即发放，之后的随等级领取。<br/>通行证每三十天重置一次。',
  pass_jjjl: '进阶奖励',
  pass_xzgmljhd: '现在购买立即获得',
  pass_ljhdyxjl: '可累计获得以下奖励',
  pass_dsqgm: '￥{0} 购买',
  pass_kaitongcg: '超级通行证已开通',
  pass_normal: '普通奖励',
  pass_super: '超级奖励',
} as const;
