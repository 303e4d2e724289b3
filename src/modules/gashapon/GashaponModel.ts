/*
 * Holds the last known state of the draws and sends the requests for that state, for a draw and
 * for an exchange of points. Answers come back to the callbacks bound in `initialize`, which bring
 * the shared `gashapon` up to date and then dispatch an event. A draw's answer is merged into the
 * state, while an exchange asks for it anew.
 */
import { LoadBar1 } from '#controls/dialogs/LoadBar1';
import { gashapon } from '#data/addresses/gashapon';
import { type Draw, HALF_PRICE, Payment, Pool } from '#data/draws';
import type { ResourceValue } from '#data/messages/common';
import {
  type ShopIntegralExchangeResponse,
  ShopSummonInfoResponse,
  type ShopSummonRequest,
  type ShopSummonResponse,
} from '#data/messages/modules/gashapon';
import { isGranted, Model } from '#framework/Model';
import { arrived, secondsLeft } from '#helpers/arrivals';
import { DataManager } from '#managers/DataManager';

interface Events {
  getGashaponSuccessEvent: [];
  getGashaponRewardSuccessEvent: [values: ResourceValue[]];
  getGashaponExchangeSuccessEvent: [values: ResourceValue[]];
}

/** How far the player is with drawing heroes, and the draws. */
export class GashaponModel extends Model<Events> {
  gashapon: ShopSummonInfoResponse | undefined;

  get hasFreeDraw(): boolean | undefined {
    return this.gashapon && secondsLeft(this.gashapon, this.gashapon.freeRemainTime) <= 0;
  }

  override initialize(): void {
    this.onGranted(gashapon.getGashapon, this.getGashaponCallback);
    // Bound with `register`, so the callback checks `isGranted` itself, after hiding the bar: a
    // refused draw must take the bar away too.
    this.register(gashapon.getGashaponReward, this.getGashaponRewardCallback, () => LoadBar1.Hide());
    this.onGranted(gashapon.getGashaponExchange, this.getGashaponExchangeCallback);
  }

  doGetGashapon(): void {
    this.request(gashapon.getGashapon);
  }
  protected getGashaponCallback(reply: ShopSummonInfoResponse): void {
    this.gashapon = reply;
    arrived(reply);
    this.dispatchEvent('getGashaponSuccessEvent');
  }

  doGetGashaponReward(draw: Draw): void {
    this.request(gashapon.getGashaponReward, draw);
    LoadBar1.Show();
  }
  protected getGashaponRewardCallback(reply: ShopSummonResponse, request?: ShopSummonRequest): void {
    LoadBar1.Hide();
    if (!isGranted(reply)) return;
    const { integralNum, mustNum, freeRemainTime, isAdvSummon, values } = reply;
    const state = (this.gashapon ??= new ShopSummonInfoResponse());
    // Of the next advert the reply says nothing.
    const advRemainTime = secondsLeft(state, state.advRemainTime);
    // The advert wait was read off the old arrival above, before `arrived` sets a new one: 95
    // seconds that came 20 seconds ago go back in as 75.
    Object.assign(state, { integralNum, mustNum, freeRemainTime, advRemainTime });
    arrived(state);
    if (request?.isItem === Payment.adverts && request.num > 0) state.isAdvSummon = isAdvSummon;
    // Ends the half price at once on this side, since `isHalfPrice` asks for exactly 1.
    if (request?.type === Pool.heroes && request.isItem === Payment.item && request.num === 10)
      DataManager.userValue.ext_First[HALF_PRICE] = 0;
    this.dispatchEvent('getGashaponRewardSuccessEvent', [values]);
  }

  doGetGashaponExchange(exchangeId: number): void {
    this.request(gashapon.getGashaponExchange, { exchangeId });
  }
  protected getGashaponExchangeCallback({ values }: ShopIntegralExchangeResponse): void {
    // The event doesn't wait for this answer, so its listeners may still read the old points.
    this.doGetGashapon();
    this.dispatchEvent('getGashaponExchangeSuccessEvent', [values]);
  }
}
