/*
 * Keeps the daily tasks and the tutorials of the task list in step with the server. Full lists
 * replace `DataManager.taskInfo` and `DataManager.guide`; later answers and pushes change single
 * entries there, so that a claim needs no new list. The data is changed first and the event fired
 * last, because listeners read what is stored.
 */
import { global } from '#data/addresses/global';
import { ClaimState } from '#data/ClaimState';
import { GuideValue, type PushGuideResponse } from '#data/messages/guide';
import type { TaskNormalGetRequest, TaskNormalGetResponse, TaskValue } from '#data/messages/mission';
import type { TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { onList } from './initialData';
import { model, onGranted } from './model';

/** Daily tasks and the tutorials that stand in the task list. */
export const tasks = {
  doMission(): void {
    model.request(global.mission);
  },
  /** Claims one daily task, or with 0 all that are done. */
  doAchievementGet(id: number): void {
    model.request(global.achievementGet, { id });
  },
  // A granted claim is repeated on the stored tasks: points, states, order, then chests. Without
  // stored tasks or without the request this is skipped, but the rewards are still shown.
  achievementGetCallback(reply: TaskNormalGetResponse, request?: TaskNormalGetRequest): void {
    // The tasks may be of yesterday.
    if (!isGranted(reply)) return tasks.doMission();
    const { taskInfo } = DataManager;
    if (taskInfo && request) {
      taskInfo.active = reply.active;
      // 0 stands for all tasks, so no single one can be moved: the claimable ones change state and
      // the whole list is sorted.
      if (request.id === 0) {
        tasks.oneMissionYj();
        tasks.stateSort(taskInfo.values);
      } else {
        // The claimed task moves to the end and the others keep their order: from 3, 5, 7 a claim
        // of 5 makes 3, 7, 5. It has to be picked out before the list is put together without it.
        const claimed = taskInfo.values.filter(({ id }) => id === request.id);
        for (const task of claimed) task.state = ClaimState.claimed;
        taskInfo.values = [...taskInfo.values.filter(({ id }) => id !== request.id), ...claimed];
      }
      // The points of the claim may have reached further chests.
      tasks.activeBuy(reply.active);
    }
    showRewards('mission_mrrw', reply.values);
    model.dispatchEvent('GachievementGetUpSuccessEvent');
  },
  /** All that was done has been claimed. */
  oneMissionYj(): void {
    for (const task of DataManager.taskInfo?.values ?? [])
      if (task.state === ClaimState.claimable) task.state = ClaimState.claimed;
  },
  /** What can be claimed comes first, what has been claimed last. */
  stateSort(list: TaskValue[]): void {
    // The position in this array is the weight: claimable 0, open 1, claimed 2. A state that is
    // missing here would get -1 and come first. Tasks of equal state keep their order, since the
    // sort is stable.
    const order: readonly number[] = [ClaimState.claimable, ClaimState.open, ClaimState.claimed];
    list.sort((one, other) => order.indexOf(one.state) - order.indexOf(other.state));
  },
  /** So many activity points open these chests. */
  activeBuy(active: number): void {
    // The id of a chest is also the number of points it needs: 60 points open the chests 20, 40
    // and 60, but not 80. Chests already claimed stay so.
    for (const chest of DataManager.taskInfo?.actives ?? [])
      if (chest.id <= active && chest.state === ClaimState.open) chest.state = ClaimState.claimable;
  },

  doGuideReward(step: number): void {
    model.request(global.guideReward, { step });
  },
  /** A step of a tutorial is done; `value` is the one to go on with. `heard` runs when the server has answered. */
  doGuiComplete(step: number, value?: number, heard = (): void => {}): void {
    // `value` is left out of the message altogether when there is no step to go on with.
    model.askServer(global.guideComplete, value === undefined ? { step } : { step, value }, heard, heard);
  },
};

function showRewards(title: TextKey, values: ResourceValue[]): void {
  speaker.rewards(DataManager.GetLanguage(title), DataManager.GetLanguage('mission_jl'), values);
}

/**
 * Only the given fields are overwritten, so a claim that brings just `state` leaves the progress
 * in `pro` as it was. An unknown id is appended. Before the list has arrived nothing is kept.
 */
function setGuide(id: number, values: { state: number; pro?: number }): void {
  const { guide } = DataManager;
  if (!guide) return;
  const stored = guide.values.find((task) => task.id === id);
  if (stored) Object.assign(stored, values);
  else guide.values.push(new GuideValue({ id, ...values }));
}

function onGuidePushed({ step, state, num }: PushGuideResponse): void {
  setGuide(step, { state, pro: num });
  model.dispatchEvent('GetGuideInfoTuisong');
}

export function openTasks(): void {
  onList(global.mission, (reply) => {
    DataManager.taskInfo = reply;
    model.dispatchEvent('GmissionUpSuccessEvent');
  });
  onList(global.guideInfo, (reply) => {
    DataManager.guide = reply;
    model.dispatchEvent('GetGuideInfoSuccess');
  });
  // Bound with `register`, since the handler has to see refusals too: they make it ask for the
  // tasks again.
  model.register(global.achievementGet, tasks.achievementGetCallback);
  onGranted(global.guideReward, ({ values }, request) => {
    // Which step was rewarded is known from the request alone.
    if (request) setGuide(request.step, { state: ClaimState.claimed });
    showRewards('guides_reward', values);
    model.dispatchEvent('GetGuideRewardSuccess', [values]);
  });
  model.register(global.pushGuide, onGuidePushed);
  // The plot is not stored, only handed on to whoever listens.
  model.register(global.pushPlot, (plot) => model.dispatchEvent('getPlotUpSuccessEvent', [plot]));
}
