import { LoadBar1 } from '#controls/dialogs/LoadBar1';
import { sevenDayCarnival } from '#data/addresses/sevenDayCarnival';
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type {
  AccSevenCarnivalBuyRequest,
  AccSevenCarnivalBuyResponse,
  AccSevenCarnivalInfoRequest,
  AccSevenCarnivalInfoResponse,
  AccSevenCarnivalValue,
} from '#data/messages/modules/sevenDayCarnival';
import { isGranted, Model } from '#framework/Model';
import { byClaim } from '#helpers/order';
import { GameConfig } from '#managers/GameConfig';

export const ClaimType = { login: 1, recharge: 2, set1: 3, set2: 4, offer: 5 } as const;
export const SetKind = { achievements: 1, exchanges: 2 } as const;

/** What follows a claim: its rewards are shown, or the day is asked for again. */
export const Outcome = { rewards: 1, askAgain: 2 } as const;

const DAYS = 7;

interface Events {
  accSevenCarnivalUpSuu: [];
  accSevenCarnivalUpSuuNo: [];
  accSevenCarnivaGetlUpSuu: [values: ResourceValue[], outcome: number];
}

/** One day of the carnival at a time. */
export class SevenDayModel extends Model<Events> {
  /** The day that is shown; 0 for none. */
  sDay = 0;
  sevenCarni: AccSevenCarnivalInfoResponse | undefined;
  /** On which days the half-price offer was looked at; in this run it needs no mark any more. */
  isType4Arr = Array.from({ length: DAYS }, () => false);
  #activity = { pid: 0, activityId: 0, isTotal: 0 };

  override initialize(): void {
    this.onGranted(sevenDayCarnival.accSevenCarnival, this.accSevenCarnivalCallback, () =>
      this.dispatchEvent('accSevenCarnivalUpSuuNo'),
    );
    this.register(sevenDayCarnival.accSevenCarnivalGet, this.accSevenCarnivalGetCallback, () =>
      LoadBar1.Hide(),
    );
  }

  pdi(pid: number, activityId: number, isTotal: number, day: number): void {
    this.#activity = { pid, activityId, isTotal };
    this.sDay = day;
  }

  doAccSevenCarnival(day: number): void {
    this.request(sevenDayCarnival.accSevenCarnival, { ...this.#activity, day });
  }
  protected accSevenCarnivalCallback(
    reply: AccSevenCarnivalInfoResponse,
    request?: AccSevenCarnivalInfoRequest,
  ): void {
    // The player has chosen another day meanwhile.
    if (request?.day !== this.sDay) return;
    reply.achi1Values = inOrder(reply.achi1Values);
    reply.achi2Values = inOrder(reply.achi2Values);
    // What can't be paid for can't be claimed, and lights nothing.
    if (!GameConfig.isPay && reply.chargeValue) reply.chargeValue.state = ClaimState.claimed;
    this.sevenCarni = reply;
    this.dispatchEvent('accSevenCarnivalUpSuu');
  }

  doAccSevenCarnivalGet(type: number, id: number): void {
    this.request(sevenDayCarnival.accSevenCarnivalGet, { ...this.#activity, day: this.sDay, type, id });
    LoadBar1.Show();
  }
  protected accSevenCarnivalGetCallback(
    reply: AccSevenCarnivalBuyResponse,
    request?: AccSevenCarnivalBuyRequest,
  ): void {
    LoadBar1.Hide();
    if (isGranted(reply) && request)
      this.dispatchEvent('accSevenCarnivaGetlUpSuu', [reply.values, this.#mark(request)]);
  }

  /** Takes the claim down where the day is shown, and tells what follows from it. */
  #mark({ type, id }: AccSevenCarnivalBuyRequest): number {
    const { sevenCarni: day } = this;
    if (!day) return Outcome.rewards;
    const entries = {
      [ClaimType.login]: [day.loginValue],
      [ClaimType.recharge]: [day.chargeValue],
      [ClaimType.set1]: day.type1 === SetKind.achievements ? day.achi1Values : [],
      [ClaimType.set2]: day.type2 === SetKind.achievements ? day.achi2Values : [],
      [ClaimType.offer]: [day.buyValue],
    }[type];
    if (type === ClaimType.offer && day.buyValue) day.buyValue.value -= 1;
    const at = entries?.findIndex((entry) => entry?.id === id) ?? -1;
    const [claimed] = at < 0 ? [] : entries!.splice(at, 1);
    if (claimed) entries!.push(Object.assign(claimed, { state: ClaimState.claimed }));
    if (type === ClaimType.set1) return day.type1;
    return type === ClaimType.set2 ? day.type2 : Outcome.rewards;
  }

  clear(): void {
    this.sevenCarni = undefined;
    this.pdi(0, 0, 0, 0);
  }
}

export const inOrder = (entries: readonly AccSevenCarnivalValue[]): AccSevenCarnivalValue[] =>
  byClaim(entries.toSorted((a, b) => a.id - b.id));
