/** Martial training, which makes all heroes stronger. */
export default {
  formation_xw: '习武',
  fitness_buy: '习武',
  fitness_fbnum: '闯关星数',
  fitness_dqgs: '习武 {0} 级',
  fitness_sm: '生命',
  fitness_gj: '攻击',
  fitness_wf: '物防',
  fitness_tf: '法防',
  fitness_text: '习武所得，全体武将共享',
  fitness_hint: '点击后将连续习武，关闭界面即可停止',
  fitness_next: '下一级：{0}',
  fitness_wtxx: '已达到最高等级',
  fitness_tswb: '星数不足，继续闯关可获得更多星星',
} as const;
