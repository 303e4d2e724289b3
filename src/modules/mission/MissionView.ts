/*
 * Shows daily tasks and achievements on two tabs, with one button that claims everything on the
 * current tab. Nearly every change ends in rwReturn, which redraws from the records already held
 * by DataManager and the mission model without asking the server. From the same records it sets
 * the look of the button, the lights on the tabs and the red dot outside the page. Claims go out
 * through the global model for tasks and through the mission model for achievements, and their
 * rewards return as events.
 */
import { buttonLooks, claimButton, tabs } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { GuidePopup } from '#controls/GuidePopup';
import { lightTabs } from '#controls/tabs';
import { modulePage, pageLayout } from '#controls/window';
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type { TaskValue } from '#data/messages/mission';
import { Slot } from '#data/Slot';
import type { List } from '#engine/List';
import { caption, list, view } from '#engine/layout';
import { type View, viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { MissionActivityRender } from './MissionActivityRender';
import type { MissionModel } from './MissionModel';
import { MissionRender, MissionRender1 } from './rows';

const DAILY = 0;
const TUTORIAL = 12702;
const rows = { left: 18, right: 18, bottom: 86, gapY: 8 } as const;

const isClaimable = ({ state }: { state: number }): boolean => state === ClaimState.claimable;

/** Daily tasks with the chests that they open, and achievements. */
export class MissionView extends modulePage(
  viewOf(
    pageLayout(
      'MissionModule',
      { title: '任务' },
      tabs('BatTab', [caption('mission_DailyTask'), caption('mission_Achievement')], {
        x: 18,
        top: 72,
        width: 170,
      }),
      view('ActivityProgressBar', MissionActivityRender, { x: 18, y: 138 }),
      list('MissList', { ...rows, top: 258, itemRender: MissionRender, repeatX: 1 }),
      list('MissList1', { ...rows, top: 138, itemRender: MissionRender1, repeatX: 1 }),
      claimButton('OneButtonAward', caption('mission_OneButtonAward'), {
        centerX: 0,
        bottom: 16,
        width: 220,
      }),
    ),
  ),
) {
  declare model: MissionModel;
  #tab = DAILY;
  /** Rows come in one after the other when a tab is shown first. */
  #isFresh = true;

  override initUI(): void {
    this.BatTab.show(DAILY);
  }

  override initEvent(): void {
    this.BatTab.selectHandler = (tab) => this.#turnTo(tab);
    this.OneButtonAward.addEventListener('click', this, this.claimAll);
  }

  #turnTo(tab: number): void {
    this.#tab = tab;
    // Set before the redraw, which consumes it, so that the list scrolls to the top and plays its
    // entrance once per turn of the tab.
    this.#isFresh = true;
    this.rwReturn();
  }

  override commitData(): void {
    this.rwReturn();
    if (DataManager.userValue.step_point === TUTORIAL) GuidePopup.instance.onDelayGuide();
  }

  rwReturn(): void {
    const isDaily = this.#tab === DAILY;
    const { taskInfo } = DataManager;
    // Tasks may not have arrived yet, and the bar has nothing to show until then.
    this.ActivityProgressBar.visible = isDaily && taskInfo !== undefined;
    this.MissList.visible = isDaily;
    this.MissList1.visible = !isDaily;
    if (taskInfo) this.ActivityProgressBar.Data = taskInfo;
    if (isDaily) this.#fill(this.MissList, inOrder(taskInfo?.values ?? []));
    else this.#fill(this.MissList1, [...(this.model.achievement?.values ?? [])]);
    this.#light();
  }

  #fill<Row extends View>(rows: List<Row>, records: readonly unknown[]): void {
    rows.array = records;
    // An empty list doesn't use up the entrance: when the tab is shown before its data has come,
    // the animation waits for the first real rows. Later redraws leave the scroll position alone.
    if (!this.#isFresh || records.length === 0) return;
    this.#isFresh = false;
    rows.scrollTo(0);
    ControlsHelper.startListAnimation(rows, 1);
  }

  #light(): void {
    const { taskInfo } = DataManager;
    const { achievement } = this.model;
    // The dot sums up both tabs. With only one answer here it could go out although the other tab
    // still has something to claim.
    if (!taskInfo || !achievement) return;
    const hasTask = taskInfo.values.some(isClaimable);
    const hasChest = taskInfo.actives.some(isClaimable);
    const hasFeat = achievement.values.some(isClaimable);
    // Chests are left out, as the button claims only tasks on the daily tab. They still light the
    // tab and the dot.
    const canClaim = this.#tab === DAILY ? hasTask : hasFeat;
    Object.assign(this.OneButtonAward, buttonLooks[canClaim ? 'claim' : 'waiting']);
    lightTabs(this.BatTab, [hasTask || hasChest, hasFeat]);
    GlobalModel.instance.redChange(Slot.dailyTasks, Number(hasTask || hasChest || hasFeat));
  }

  protected claimAll(): void {
    // Id 0 claims all at once. It is sent only if something is claimable; otherwise the player
    // gets a message and no request goes out.
    if (this.#tab === DAILY) {
      if (DataManager.taskInfo?.values.some(isClaimable)) GlobalModel.instance.doAchievementGet(0);
      else LabelAlert.Show(text('mission_mrrwlq'));
    } else if (this.model.achievement?.values.some(isClaimable)) this.model.doTaskActiveGet(0);
    else LabelAlert.Show(text('mission_cjrwlq'));
  }

  /** A chest was opened. */
  activity(rewards: readonly ResourceValue[]): void {
    this.#enjoy(rewards, text('mission_mrrw'));
    this.rwReturn();
  }

  /** An achievement was claimed; its next stage comes with the list. */
  cjjlReturn(rewards: readonly ResourceValue[]): void {
    this.#enjoy(rewards, text('mission_cjrw'));
    // The answer holds only the rewards, so the list is asked for anew and the page redraws when
    // it comes.
    this.model.doAchievementInfo();
  }

  #enjoy(rewards: readonly ResourceValue[], title: string): void {
    // Closes a reward popup that is still open from an earlier claim before the next one is shown.
    RewardPopup.Hide();
    RewardPopup.Show(rewards, title, text('mission_jl'));
  }

  clean(): void {
    this.MissList.array = [];
    this.MissList1.array = [];
    // The next opening starts on the daily tab, and its rows come in freshly again.
    this.BatTab.show(DAILY);
    this.#tab = DAILY;
    this.#isFresh = true;
  }
}

/** What can be claimed, then what can be done, what opens later, and what has been claimed. */
function inOrder(tasks: readonly TaskValue[]): TaskValue[] {
  // With a level limit of 20, an open task has place 2 for a player of level 15 and place 1 from
  // level 20 on. A task without a table row has limit 0 and so counts as open.
  const placeOf = ({ id, state }: TaskValue): number => {
    if (state === ClaimState.claimable) return 0;
    if (state === ClaimState.claimed) return 3;
    const level = DataManager.getJsonItem('JsonEverydayTask', id)?.level_limit ?? 0;
    return level <= DataManager.userValue.level ? 1 : 2;
  };
  // Leaves the shared task list untouched, and tasks of the same place keep their order.
  return tasks.toSorted((one, other) => placeOf(one) - placeOf(other));
}
