/*
 * Holds the calendar and the recharge reward and follows the server's answers. doCheckIn fetches
 * the calendar, whose reply sets signData and day. doSignNorma only asks; the held entries change
 * when the server grants it, and listeners are told after that. clean drops both replies, and a
 * signing granted later is then ignored.
 */
import { checkIn } from '#data/addresses/checkIn';
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type {
  SignChargeGetResponse,
  SignChargeInfoResponse,
  SignNormalGetRequest,
  SignNormalGetResponse,
  SignNormalInfoResponse,
} from '#data/messages/modules/checkIn';
import { Model } from '#framework/Model';
import { GameConfig } from '#managers/GameConfig';

/** What can be done with a day: nothing yet, sign, make it up, nothing any more, claim it again by an advert. */
export const DayState = { future: 0, today: 1, missed: 2, signed: 3, again: 4 } as const;
export const SignMode = { sign: 0, makeUp: 1, makeUpAll: 2, advert: 3 } as const;

const advertEditions = ['miravo_qq', 'temp_pc'];
/**
 * Signing again by an advert exists only on the login platforms listed above.
 */
export const offersAgain = (): boolean => advertEditions.includes(GameConfig.LOGIN_PLATFORM);

interface Events {
  checkInUpSuccessEvent: [];
  signNormaUpSuccessEvent: [values: ResourceValue[]];
  signNormaUpSuccessEventno: [];
  signChargeUpSuccessEvent: [];
  signChargeGetUpSuccessEvent: [values: ResourceValue[]];
}

/** The calendar of signing in. It is dropped when the screen closes. */
export class CheckInModel extends Model<Events> {
  signData: SignNormalInfoResponse | undefined;
  signCharge: SignChargeInfoResponse | undefined;
  /** The number of the current day. */
  day = 0;

  override initialize(): void {
    this.onGranted(checkIn.checkIn, this.checkInCallback);
    // The second function runs on a refusal and passes it on with the calendar unchanged.
    this.onGranted(checkIn.signNorma, this.signNormaCallback, () =>
      this.dispatchEvent('signNormaUpSuccessEventno'),
    );
    this.onGranted(checkIn.signCharge, this.signChargeCallback);
    this.onGranted(checkIn.signChargeGet, this.signChargeGetCallback);
  }

  doCheckIn(): void {
    this.request(checkIn.checkIn);
  }
  protected checkInCallback(reply: SignNormalInfoResponse): void {
    // sort works in place, so the values in signData are in order as well.
    const days = reply.values.sort((a, b) => a.id - b.id);
    this.signData = reply;
    // The last day that isn't in the future, which relies on the order above. With days 1 to 4
    // signed, missed, today and future it is 3; with no such day it is 0.
    this.day = days.findLast(({ state }) => state !== DayState.future)?.id ?? 0;
    this.dispatchEvent('checkInUpSuccessEvent');
  }

  doSignNorma(day: number, isPatch: number): void {
    this.request(checkIn.signNorma, { day, isPatch });
  }
  /**
   * The reply brings only the rewards, so the request is needed to know which days were signed.
   */
  protected signNormaCallback({ values }: SignNormalGetResponse, request?: SignNormalGetRequest): void {
    // The screen has closed meanwhile.
    if (!this.signData || !request) return;
    this.#sign(this.signData, request);
    this.dispatchEvent('signNormaUpSuccessEvent', [values]);
  }

  #sign(calendar: SignNormalInfoResponse, { day, isPatch }: SignNormalGetRequest): void {
    // Making up all ignores the day in the request and takes every missed one; the other modes
    // take the entry with that id.
    const signed = calendar.values.filter(({ id, state }) =>
      isPatch === SignMode.makeUpAll ? state === DayState.missed : id === day,
    );
    for (const entry of signed) {
      // Today's first signing leaves the advert open where it is offered. Signing again finds the
      // state already at again, so it ends as signed.
      const isAgain = offersAgain() && entry.id === this.day && entry.state === DayState.today;
      entry.state = isAgain ? DayState.again : DayState.signed;
      // Goes down once for each entry and stops at 0: with 2 left, three days made up give 1, 0
      // and 0.
      calendar.passcheckFreeNum = Math.max(0, calendar.passcheckFreeNum - 1);
    }
  }

  protected signChargeCallback(reply: SignChargeInfoResponse): void {
    this.signCharge = reply;
    this.dispatchEvent('signChargeUpSuccessEvent');
  }
  protected signChargeGetCallback({ values }: SignChargeGetResponse): void {
    // The record may have been dropped by clean; the rewards are announced all the same.
    if (this.signCharge?.value) this.signCharge.value.state = ClaimState.claimed;
    this.dispatchEvent('signChargeGetUpSuccessEvent', [values]);
  }

  /**
   * signNormaCallback takes a missing signData as the sign that the screen has closed. day keeps
   * its number until the next calendar.
   */
  clean(): void {
    this.signData = undefined;
    this.signCharge = undefined;
  }
}
