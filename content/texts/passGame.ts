/** Bosses who are fought in waves, one after the other. */
export default {
  passgame_hjzl: '千里走单骑',
  passgame_info:
    '1、每次闯关连战五波，败下阵来即告结束，阵容中途不可更换。<br>2、闯关结束时，按闯过的波数发放奖励，波数越高奖励越丰厚。<br>3、闯过五波即为通关，首次通关另有奖励，并开启下一难度。<br>4、排行榜先比波数，再比用时。<br>5、快速挑战按历史最佳波数直接获得奖励。<br>6、闯关次数每日零点恢复。',
  passgame_stjl: '首通奖励',
  passgame_jl: '闯关奖励',
  passgame_tf: '闯关',
  passgame_kstf: '快速挑战',
  passgame_tgsyg: '通关上一难度后开启',
  passgame_zwpm: '还没有人闯过此关',
  passgame_w: '我',
  passgame_djb: '第{0}波',
  passgame_tzcs: '今日剩余次数：{0}/{1}',
  passgame_tzcsyw: '今日次数已用完，明日再来',
  passgame_xytfhcnks: '闯过至少一波后，才能快速挑战',
  passgame_kstfjl: '按历史最佳成绩直接获得奖励，是否快速挑战？',
  passgame_qd: '确定',
  passgame_qx: '取消',
  passgame_lszgbc: '历史最佳：第{0}波，用时{1}',
  passgame_hdyxwp: '获得以下物品',
  passgame_zgjl: '每次闯关结束时，按闯过的最高波数发放',
  passgame_over: '本次闯关已经结束',
} as const;
