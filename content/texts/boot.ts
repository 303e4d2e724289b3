/** Shown while the game loads. */
export default {
  load_loadingtipslabel: '正在加载（{0}/{1}）',
  load_reqtipslabel: '加载中，请稍候…',
  load_newversionlabel: '游戏已更新，请重新进入',
} as const;
