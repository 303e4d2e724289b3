/*
 * Sends the requests for achievements and for the chests of the day, and keeps the achievement
 * list up to date between answers. Each granted answer first changes the local records and then
 * raises an event, so listeners find the new state when they redraw. The chests themselves live in
 * the task info of DataManager and are changed there.
 */
import { mission } from '#data/addresses/mission';
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type {
  AchievementGetRequest,
  AchievementGetResponse,
  AchievementInfoResponse,
  TaskActiveGetRequest,
  TaskActiveGetResponse,
} from '#data/messages/modules/mission';
import { Model } from '#framework/Model';
import { byClaim } from '#helpers/order';
import { DataManager } from '#managers/DataManager';

interface Events {
  taskNormalGetUpSuccessEvent: [values: ResourceValue[]];
  achievementInfoUpSuccessEvent: [];
  taskActiveGetUpSuccessEvent: [values: ResourceValue[]];
}

/** Chests of the day and achievements. The daily tasks themselves belong to the whole game. */
export class MissionModel extends Model<Events> {
  /**
   * Undefined until the first answer and again after clean, so readers must allow for both.
   */
  achievement: AchievementInfoResponse | undefined;

  override initialize(): void {
    this.onGranted(mission.taskNormalGet, this.taskNormalGetCallback);
    this.onGranted(mission.achievementInfo, this.achievementInfoCallback);
    this.onGranted(mission.taskActiveGet, this.taskActiveGetCallback);
  }

  /** Claims a chest by the activity points that open it. */
  doTaskNormalGet(id: number): void {
    this.request(mission.taskNormalGet, { id });
  }
  protected taskNormalGetCallback({ values }: TaskActiveGetResponse, request?: TaskActiveGetRequest): void {
    // The id of a chest is the number of points that open it. The state is set here because the
    // answer brings only the rewards.
    const chest = DataManager.taskInfo?.actives.find(({ id }) => id === request?.id);
    if (chest) chest.state = ClaimState.claimed;
    this.dispatchEvent('taskNormalGetUpSuccessEvent', [values]);
  }

  doAchievementInfo(): void {
    this.request(mission.achievementInfo);
  }
  protected achievementInfoCallback(reply: AchievementInfoResponse): void {
    this.achievement = reply;
    // Sorting by id first gives entries of equal state a fixed order.
    this.stateSort(reply.values.sort((a, b) => a.id - b.id));
    this.dispatchEvent('achievementInfoUpSuccessEvent');
  }

  /** Claims one achievement, or with 0 all that can be claimed. */
  doTaskActiveGet(id: number): void {
    this.request(mission.taskActiveGet, { id });
  }
  protected taskActiveGetCallback({ values }: AchievementGetResponse, request?: AchievementGetRequest): void {
    const list = this.achievement?.values ?? [];
    const at = list.findIndex(({ id }) => id === request?.id);
    // Moves the claimed entry to the end, where claimed ones belong. A claim of all sends id 0,
    // which no entry matches, and the list then stays as it is until it is asked for again.
    if (at >= 0) list.push(Object.assign(list.splice(at, 1)[0]!, { state: ClaimState.claimed }));
    this.dispatchEvent('taskActiveGetUpSuccessEvent', [values]);
  }

  stateSort(list: { state: number }[]): void {
    // Refills the same array, so whoever holds it sees the new order. States 2, 1, 0, 2, 1 of the
    // ids 1 to 5 end up as ids 2, 5, 3, 4, 1.
    list.splice(0, list.length, ...byClaim(list));
  }

  clean(): void {
    this.achievement = undefined;
  }
}
