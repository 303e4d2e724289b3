/*
 * Puts the waiting screens into fixed states for display, with sample texts and progress in place
 * of real loading.
 */
import type { Examples } from '../../inspect/examples';
import { LoadAlertNew } from './LoadAlertNew';
import { LoadBar } from './LoadBar';
import { LoadServiceBarUI } from './LoadServiceBarUI';

/** The boot screen half way, without loading anything. */
function bootScreen(): LoadAlertNew {
  const screen = LoadAlertNew.create();
  screen.setProgress(64, 100);
  screen.LblLoadText.text = '您知道吗？双击上阵武将可直接培养哦！';
  screen.LabelBottom.text =
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';
  screen.Tips.text = '首次加载需要较长时间\n如果长时间无响应，点击这里刷新页面';
  return screen;
}

export default {
  LoadAlertNew: bootScreen,
  // The promise never settles, so the bar creeps to its resting point and stays on display.
  LoadBar: () => void LoadBar.instance.startLoad([{ desc: '', run: () => new Promise(() => {}) }]),
  LoadServiceBar: () => LoadServiceBarUI.show(),
} satisfies Examples;
