import { ease } from '#engine/Ease';
import { host } from '#engine/host';
import { dialog } from '#engine/layout';
import { Logger } from '#engine/Logger';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { type View, viewOf } from '#engine/View';
import { loadTask, nameOf, type LoadTask } from '#framework/loadTasks';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { GameConfig } from '#managers/GameConfig';
import { goldBar } from '../kit';
import { outlinedText, TROUBLE, turningRing } from './waiting';

/** How far the bar runs by itself while a task is under way: nobody knows how long it takes. */
const ALMOST = 91;

/** Quick loads keep taps away but change nothing that the player sees. */
const UNSEEN = 150;

let instance: LoadBar | undefined;

/** Loads the files of a module, or whatever else a screen needs first, behind a progress bar that keeps taps away. */
export class LoadBar extends viewOf(
  dialog(
    'LoadBar',
    { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
    turningRing({ centerX: 0, centerY: -110 }),
    goldBar('LoadProgressBar', { width: 500, centerX: 0, centerY: 0 }),
    outlinedText('LblProgress', { text: '100%', fontSize: 20, centerX: 0, centerY: -26 }),
    outlinedText('LblLoadText', { text: '玩命加载中...', centerX: 0, centerY: 45 }),
  ),
) {
  #last: Promise<void> = Promise.resolve();
  #percent = 0;

  static get instance(): LoadBar {
    return (instance ??= LoadBar.create());
  }

  /** Whoever waits reads that something is being tried again. */
  static sayTrouble(): void {
    if (!instance?.stage) return;
    instance.LblLoadText.text = TROUBLE;
    void instance.#leaveOldVersion();
  }

  override initUI(): void {
    this.graphics.rectangle(0, 0, GameConfig.gameWidth, GameConfig.gameHeight, '#000000', 0.6);
    this.loading.play(0, true);
  }

  /** Works through the tasks one after the other. A list that comes meanwhile waits for its turn. */
  startLoad(tasks: readonly LoadTask[]): Promise<void> {
    this.#last = this.#last.then(() => this.#work(tasks));
    return this.#last;
  }

  async #work(tasks: readonly LoadTask[]): Promise<void> {
    CustomPopUpManager.addDialog(this, undefined, false, true, false);
    Tween.clear(this);
    this.alpha = 0;
    Tween.to<View>(this, { alpha: 1 }, 200, ease.linear, undefined, UNSEEN);
    timer.frameLoop(this, this.#creep);
    for (const [index, task] of tasks.entries()) {
      this.#show(0);
      this.LblLoadText.text = text('load_loadingtipslabel', index, tasks.length);
      await loadTask(task, LoadBar.sayTrouble);
      Logger.log(`加载<${nameOf(task)}>完成`);
    }
    timer.clear(this, this.#creep);
    this.#show(100);
    CustomPopUpManager.removeDialog(this);
    Logger.log('本次加载任务完成');
    this.dispatchEvent('LoadComplete');
  }

  /** What is asked for in vain may have gone from the server with this version of the game. */
  async #leaveOldVersion(): Promise<void> {
    if (!(await host.isOutdated()) || !this.stage) return;
    CustomPopUpManager.removeDialog(this);
    speaker.alert({ text: text('load_newversionlabel'), done: () => host.reload() });
  }

  #creep(): void {
    if (this.#percent < ALMOST) this.#show(this.#percent + 1);
  }

  #show(percent: number): void {
    this.#percent = percent;
    this.LblProgress.text = `${percent}%`;
    this.LoadProgressBar.value = percent / 100;
  }
}
