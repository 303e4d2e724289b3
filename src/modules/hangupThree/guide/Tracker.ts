/*
 * Shows the player's next task in one line and carries it out on a tap. The view calls draw, which
 * asks nextTask, keeps the answer and dresses the line for its kind; act later works on that kept
 * task, so what happens is what was last drawn. The line can be slid aside to make room, and draw
 * brings it back by itself for rewards and for lessons to be started.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { fit } from '#controls/items/itemCell';
import { buttonLooks, colors } from '#controls/kit';
import { showPopup } from '#controls/popups';
import type { TextKey } from '#data/content';
import { ease } from '#engine/Ease';
import { Logger } from '#engine/Logger';
import { Tween } from '#engine/Tween';
import { AnimHelper } from '#helpers/AnimHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { HangupThreeView } from '../HangupThreeView';
import { openModuleAt } from '../jumps';
import { text } from '#helpers/text';
import { type NextTask, nextTask } from './nextTask';

/** From this level on players need no advice. */
const ADVISED_LEVEL = 200;
const ADVICE = 1;
const SLIDE_MS = 250;
/** Where the tracker and the button beside it are, at home and aside. */
const places = { shown: { tracker: 14, button: 58 }, aside: { tracker: -620, button: -576 } };

/**
 * The Record demands an entry for each kind of task. A kind without text gets no button on the
 * line.
 */
const actions: Record<NextTask['kind'], { text?: TextKey; log?: string }> = {
  claimGuide: { text: 'guides_zywclj', log: '指引任务可领取' },
  startGuide: { text: 'guides_kszy', log: '指引任务待完成' },
  claimTask: { text: 'hangup_rcrwlq', log: '常规任务待领取' },
  doTask: { text: 'hangup_rcrwtext', log: '常规任务跳转' },
  nothing: {},
};

/** The line that says what to do next; a tap on it does that. */
export class Tracker {
  #view: HangupThreeView;
  /**
   * Undefined until something is known to do; act then does nothing.
   */
  #task: NextTask | undefined;
  #isAside = false;

  constructor(view: HangupThreeView) {
    this.#view = view;
    view.BtnGuideText.addEventListener('click', this, this.act);
    view.BtnMap.addEventListener('click', this, this.slide);
  }

  draw(): void {
    const task = nextTask();
    this.#task = task;
    // The line keeps its former look, but the kept task is already gone, so a tap has no effect.
    if (!task) return;
    const view = this.#view;
    const { kind } = task;
    const isReward = kind === 'claimGuide' || kind === 'claimTask';
    const { text: action, log } = actions[kind];
    if (log) Logger.log(log);
    view.GuideDesc.text = kind === 'nothing' ? text('hangup_zwzyhrw') : task.text;
    view.GuideDesc.color = isReward ? colors.ink.good : colors.ink.text;
    view.GuideReward.visible = action !== undefined;
    // With a button beside it the text gets 300 of the width instead of 420.
    fit(view.GuideDesc, action ? 300 : 420, [20, 16]);
    if (action) view.GuideReward.label = text(action);
    Object.assign(view.GuideReward, buttonLooks[isReward ? 'claim' : 'main']);
    AnimHelper.planAndStopAnim('ImgAdmin', isReward, view);
    // Since slide only toggles, it must not be called while the line is at home. Daily tasks that
    // are merely open leave it aside.
    if (this.#isAside && (isReward || kind === 'startGuide')) this.slide();
  }

  act(): void {
    const task = this.#task;
    // Exactly one branch runs. The last is reached only by the kind "nothing", and from level 200
    // on even that does nothing.
    if (task?.kind === 'claimGuide') GlobalModel.instance.doGuideReward(task.id);
    else if (task?.kind === 'startGuide') startGuide(task.id);
    else if (task?.kind === 'claimTask') GlobalModel.instance.doAchievementGet(task.id);
    else if (task?.kind === 'doTask') this.#view.gotoModule(task.module, task.index);
    else if (task && DataManager.userValue.level < ADVISED_LEVEL) void showPopup('BStrongerPopup', ADVICE);
  }

  /** Out of the way or back. */
  slide(): void {
    // Flipped first, as the targets below are chosen by the new state.
    this.#isAside = !this.#isAside;
    const { BtnGuideText, BtnDetailed, BtnMap } = this.#view;
    const { tracker, button } = this.#isAside ? places.aside : places.shown;
    Tween.to(BtnGuideText, { right: tracker }, SLIDE_MS, ease.backOut);
    // Stays 44 from the tracker in both states: 58 - 14 and -576 + 620.
    Tween.to(BtnDetailed, { right: button }, SLIDE_MS, ease.backOut);
    Tween.to(BtnMap, { rotation: this.#isAside ? 90 : -90 }, SLIDE_MS, ease.backOut);
  }
}

function startGuide(id: number): void {
  // Closed before the new lesson is shown, so that isShow below tells of this lesson.
  GuidePopup.Hide();
  Logger.log(`HangUp指引开始ID:${id}`);
  GuidePopup.Show(id);
  // Not every lesson has steps that lead there.
  if (!GuidePopup.instance.isShow) openModuleAt(DataManager.getJsonItem('JsonGuideNews', id)!.place, 0);
}
