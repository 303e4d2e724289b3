/*
 * Keeps the activity's keys, the day on show and the last accepted reply. `pdi` has to run before
 * a request, because `doAccSevenConTestInfo` adds the stored keys to the day it is given. An
 * accepted reply is sorted, stored and then announced.
 */
import { sevenDayCompetition } from '#data/addresses/sevenDayCompetition';
import type {
  AccSevenContestInfoRequest,
  AccSevenContestInfoResponse,
} from '#data/messages/modules/sevenDayCompetition';
import { Model } from '#framework/Model';

interface Events {
  accSevenConTestInfoUpSuu: [];
  accSevenConTestInfoEnd: [];
}

/** The contests of the first seven days. */
export class CompetitionModel extends Model<Events> {
  /** The day that is shown. */
  days = 0;
  accCon: AccSevenContestInfoResponse | undefined;
  #activity = { pid: 0, activityId: 0, isTotal: 0 };

  override initialize(): void {
    this.onGranted(sevenDayCompetition.accSevenConTestInfo, this.accSevenConTestInfoCallback, () =>
      this.dispatchEvent('accSevenConTestInfoEnd'),
    );
  }

  pdi(pid: number, activityId: number, isTotal: number, day: number): void {
    this.#activity = { pid, activityId, isTotal };
    this.days = day;
  }

  doAccSevenConTestInfo(day: number): void {
    this.request(sevenDayCompetition.accSevenConTestInfo, { ...this.#activity, day });
  }
  /**
   * `days` moves at once when a day is chosen, so a late reply for day 2 is dropped while day 3 is
   * on show. A reply that comes without its request is dropped as well.
   */
  protected accSevenConTestInfoCallback(
    reply: AccSevenContestInfoResponse,
    request?: AccSevenContestInfoRequest,
  ): void {
    // The player has chosen another day meanwhile.
    if (request?.day !== this.days) return;
    // The list takes the order of `values` as it stands, so the sorting has to come before the
    // event.
    reply.values.sort((a, b) => a.id - b.id);
    this.accCon = reply;
    this.dispatchEvent('accSevenConTestInfoUpSuu');
  }

  clear(): void {
    this.pdi(0, 0, 0, 0);
    this.accCon = undefined;
  }
}
