/*
 * Keeps the errands as the server last told them and sends the player's requests about them.
 * Replies to accepting, collecting, buying and refreshing are first worked into the kept record,
 * so that the screen can follow at once through "changed". Apart from buying, these replies also
 * lead to a new request for the whole record, which then replaces the local guess. Records that
 * come in pass through arrived, since the remaining time is reckoned from that moment.
 */
import { FightRequest } from '#controls/FightRequest';
import { expedition } from '#data/addresses/expedition';
import { errandStamina, ErrandState, ErrandType } from '#data/errands';
import type { ResourceValue } from '#data/messages/common';
import type {
  ExpeditionAccRequest,
  ExpeditionBuyResponse,
  ExpeditionInfoResponse,
  ExpeditionOperateRequest,
  ExpeditionOperateResponse,
  ExpeditionRefreshResponse,
  ExpeditionTaskInfo,
} from '#data/messages/modules/expedition';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { arrived, secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';

interface Events {
  changed: [];
  dispatched: [];
  collected: [values: ResourceValue[]];
}

/**
 * Tells the server, and later onCollected, which field of the request counts: taskPid for one,
 * taskPidArr for several.
 */
const Order = { one: 1, several: 2 } as const;

/** Errands on which the player's heroes are sent. */
export class ExpeditionModel extends Model<Events> {
  expeditionInfo: ExpeditionInfoResponse | undefined;
  /** `fight.send({ taskPid })` */
  readonly fight = new FightRequest(this, expedition.getHeroExpeditionFight, {
    // The signature covers the errand first and cpid second.
    signed: ({ taskPid }, cpid) => [taskPid, cpid],
    // A refusal mostly means that the screen shows what is no longer so.
    answered: () => this.doHeroExpedition(),
    over: () => this.doHeroExpedition(),
  });

  override initialize(): void {
    this.onGranted(expedition.getHeroExpedition, this.onInfo);
    this.onGranted(expedition.getHeroExpeditionAccept, this.onDispatched, this.doHeroExpedition);
    this.onGranted(expedition.getHeroExpeditionOperate, this.onCollected, this.doHeroExpedition);
    this.onGranted(expedition.getHeroExpeditionBuy, this.onBought);
    this.onGranted(expedition.getHeroExpeditionRefresh, this.onRefreshed);
  }

  /**
   * Empty until the first info has come, so callers needn't test for it. Otherwise it is the kept
   * array itself, and changes to its records stay.
   */
  get tasks(): ExpeditionTaskInfo[] {
    return this.expeditionInfo?.expeditionTaskInfo ?? [];
  }
  /** Those that wait for the player count, too. */
  get taskNum(): number {
    return this.tasks.filter(({ state }) => state === ErrandState.running || state === ErrandState.done)
      .length;
  }
  /** The heroes who are out. */
  get taskingHeroes(): readonly number[] {
    return pidsIn(this.expeditionInfo?.taskingHero);
  }

  doHeroExpedition(): void {
    this.request(expedition.getHeroExpedition);
  }
  protected onInfo(info: ExpeditionInfoResponse): void {
    this.expeditionInfo = info;
    // Marks the records before "changed" goes out, because listeners work out the seconds left at
    // once.
    info.expeditionTaskInfo.forEach(arrived);
    this.dispatchEvent('changed');
  }

  doHeroExpeditionAccept(taskPid: number, heroes: readonly number[]): void {
    this.request(expedition.getHeroExpeditionAccept, { taskPid, sentHero: heroes.join() });
  }
  /** What the player sees is right at once; the server's record follows. */
  protected onDispatched(_reply: unknown, request?: ExpeditionAccRequest): void {
    const { expeditionInfo: info } = this;
    // The errand is found through the request, as the reply isn't used. If it is no longer in the
    // list, the record stays as it is, but the events still go out.
    const task = this.tasks.find(({ taskPid }) => taskPid === request?.taskPid);
    if (info && task) {
      task.state = ErrandState.running;
      arrived(task);
      // taskingHero is a list of pids joined by commas. Empty parts are dropped before joining: ''
      // and '5,7' give '5,7' without a leading comma, '3' and '5,7' give '3,5,7'. taskingHeroes
      // thus counts the heroes as out at once.
      info.taskingHero = [info.taskingHero, request!.sentHero].filter(Boolean).join();
    }
    this.dispatchEvent('dispatched');
    this.dispatchEvent('changed');
    this.doHeroExpedition();
  }

  /** Errands whose time is over wait for the player. */
  endTasks(): void {
    // Changes just the local state, without an event. Whoever sorts or draws the errands has to
    // call this first. A done errand still fills its place in taskNum.
    for (const task of this.tasks)
      if (task.state === ErrandState.running && secondsLeft(task, task.remainTime) === 0)
        task.state = ErrandState.done;
  }

  collect(taskPid: number): void {
    this.request(expedition.getHeroExpeditionOperate, {
      order: Order.one,
      taskPid,
      taskPidArr: '',
      undoneArr: '',
    });
  }
  collectAll(taskPids: readonly number[]): void {
    this.request(expedition.getHeroExpeditionOperate, {
      order: Order.several,
      taskPid: 0,
      taskPidArr: taskPids.join(),
      undoneArr: '',
    });
  }
  protected onCollected({ values }: ExpeditionOperateResponse, request?: ExpeditionOperateRequest): void {
    const { order, taskPid, taskPidArr } = request ?? {};
    const isOne = order === Order.one;
    const pids = isOne ? [taskPid] : pidsIn(taskPidArr);
    // Taken before the list is cut down, as the type of the collected errand is needed further
    // below.
    const collected = this.tasks.filter((task) => pids.includes(task.taskPid));
    // The errands leave the list before "changed", so the screen doesn't offer them for collecting
    // again.
    if (this.expeditionInfo)
      this.expeditionInfo.expeditionTaskInfo = this.tasks.filter((task) => !collected.includes(task));
    this.dispatchEvent('changed');
    this.dispatchEvent('collected', [values]);
    // Who comes back from such an errand knows of new ones. That is free, but only once the old one was collected.
    if (isOne && collected[0] && typeOf(collected[0]) === ErrandType.anybody) this.doHeroExpeditionRefresh();
    else this.doHeroExpedition();
  }

  doHeroExpeditionBuy(num: number): void {
    this.request(expedition.getHeroExpeditionBuy, { num });
  }
  protected onBought({ staminaNum, remainBuyNum }: ExpeditionBuyResponse): void {
    // The reply carries just these two numbers, so the errands and the rest of the record stay
    // untouched.
    if (this.expeditionInfo) Object.assign(this.expeditionInfo, { staminaNum, remainBuyNum });
    this.dispatchEvent('changed');
  }
  /** How many portions the player can still buy and keep: one at least, as long as there is any room. */
  get purchasable(): number {
    const { remainBuyNum = 0, staminaNum = 0 } = this.expeditionInfo ?? {};
    const { most, portion } = errandStamina;
    // If most were 100 and a portion 30, a player with 80 would get floor(20 / 30) = 0, raised to
    // 1. remainBuyNum caps the result last, so 0 remaining gives 0. A full store would also give
    // 1, so callers have to test for that themselves.
    return Math.min(remainBuyNum, Math.max(1, Math.floor((most - staminaNum) / portion)));
  }

  doHeroExpeditionRefresh(): void {
    this.request(expedition.getHeroExpeditionRefresh);
  }
  /** The reply doesn't tell what has paid for it. */
  protected onRefreshed({ expeditionTaskInfo }: ExpeditionRefreshResponse): void {
    speaker.toast(text('expedition_refreshsuccess'));
    // The new offers replace the whole list, and arrived marks them before "changed" lets the
    // screen read their times.
    if (this.expeditionInfo) Object.assign(this.expeditionInfo, { expeditionTaskInfo });
    expeditionTaskInfo.forEach(arrived);
    this.dispatchEvent('changed');
    this.doHeroExpedition();
  }
}

/**
 * Undefined for an errand without a row, which then counts as none of the known types.
 */
const typeOf = ({ taskId }: ExpeditionTaskInfo) => DataManager.getJsonItem('JsonExpedition', taskId)?.type;
