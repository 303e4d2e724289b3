/*
 * Draws the sign-in calendar and turns taps into requests to the model. Taps on the list and on
 * the button both end in `#tap`, which goes by the state of the day: sign it, offer to make it up,
 * or ask for an advert. An agreement to make up waits in `#confirmed` while the calendar is asked
 * for again, and `commitData` carries it out after drawing the new days. `checkInReturn` draws
 * through `#draw` alone, so a reward neither scrolls the list nor sets off a waiting agreement.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { mainButton, softText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { modulePage, pageLayout } from '#controls/window';
import type { ResourceValue } from '#data/messages/common';
import type { SignNormalValue } from '#data/messages/modules/checkIn';
import { Slot } from '#data/Slot';
import { caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { amountAt } from '#helpers/prices';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { type CheckInModel, DayState, offersAgain, SignMode } from './CheckInModel';
import { CheckInRender } from './CheckInRender';

const PRICE = 7003;
const ADVERT = 3;

/** The calendar of daily rewards: the player signs today and makes up what was missed. */
export class CheckInView extends modulePage(
  viewOf(
    pageLayout(
      'CheckInModule',
      { title: caption('checkin_title') },
      softText('Signed', { left: 24, top: 82 }),
      softText('Free', { right: 24, top: 82 }),
      list('CheList', {
        left: 18,
        right: 18,
        top: 114,
        bottom: 96,
        itemRender: CheckInRender,
        repeatX: 5,
        gapX: 6,
        gapY: 6,
      }),
      mainButton('BtnSign', '签到', { centerX: 0, bottom: 22, width: 240 }),
    ),
  ),
) {
  /**
   * Narrows the type alone: `declare` creates no field, so what the base class holds here stays.
   */
  declare model: CheckInModel;
  /** What the player has agreed to; it is done when the calendar of this moment has come. */
  #confirmed: (() => void) | undefined;

  override initEvent(): void {
    onPick(this.CheList, this, (day) => this.#tap(day as SignNormalValue));
    this.BtnSign.addEventListener('click', this, this.signToday);
  }

  override commitData(): void {
    const days = this.#draw();
    if (!days) return;
    const first = days.findIndex(({ state }) => state === DayState.today);
    const next = days.findIndex(({ state }) => state === DayState.missed || state === DayState.future);
    // Today wins. Without it the list goes to the first missed or future day, and when both
    // searches give -1 it starts at 0.
    this.CheList.scrollToIndex(Math.max(first < 0 ? next : first, 0));
    ControlsHelper.startListAnimation(this.CheList, 10);
    const confirmed = this.#confirmed;
    // Taken out before the call, so that a later redraw cannot carry out the same agreement again.
    this.#confirmed = undefined;
    confirmed?.();
  }

  /** Shows the days as they are now, and lights the entry while today can be signed. */
  #draw(): SignNormalValue[] | undefined {
    const { signData } = this.model;
    if (!signData) return undefined;
    const { values, passcheckFreeNum: free } = signData;
    const canSign = values.some(({ state }) => state === DayState.today);
    this.CheList.array = [...values];
    // Relies on the numeric order of `DayState`: `signed` and the states numbered above it are
    // counted.
    this.Signed.text = text('checkin_signed', values.filter(({ state }) => state >= DayState.signed).length);
    this.Free.text = text('checkin_free', free);
    this.BtnSign.disabled = !canSign;
    this.BtnSign.label = canSign ? '签到' : '今日已签到';
    GlobalModel.instance.redChange(Slot.checkIn, Number(canSign));
    return values;
  }

  /** What has to be paid is known anew with the next visit's answer, and until then nothing can be tapped. */
  clear(): void {
    // A calendar that arrives after this must not carry out what was agreed to before.
    this.#confirmed = undefined;
    this.CheList.array = [];
    this.Signed.text = this.Free.text = '';
  }

  protected signToday(): void {
    const day = this.model.signData?.values.find(({ state }) => state === DayState.today);
    if (day) this.#tap(day);
  }

  /**
   * Other states do nothing here, and neither does `again` while `offersAgain` says no.
   */
  #tap({ id, state }: SignNormalValue): void {
    if (state === DayState.today) this.model.doSignNorma(id, SignMode.sign);
    else if (state === DayState.missed) this.#offerMakeUp(id);
    else if (state === DayState.again && offersAgain())
      PlatformManager.instance.Advert({ type: ADVERT, exData: id });
  }

  /** What it costs to make up all missed days, and one of them. */
  #prices(): [all: number, one: number] {
    // Free days are taken off the whole sum first. At a price of 20 with five missed days and one
    // free, all cost (5 - 1) * 20 = 80 and a single one costs 0. With more free days than missed
    // ones the sum stops at 0.
    const { values = [], passcheckFreeNum: free = 0 } = this.model.signData ?? {};
    const missed = values.filter(({ state }) => state === DayState.missed).length;
    const price = amountAt(PRICE);
    return [Math.max(0, missed - free) * price, free > 0 ? 0 : price];
  }

  #offerMakeUp(id: number): void {
    // Without a calendar both prices would come out as 0 and be offered as costing nothing.
    if (!this.model.signData) return;
    const [all, one] = this.#prices();
    const inWords = (gold: number): string => (gold ? text('checkin_gold', gold) : text('checkin_nothing'));
    CustomAlert.Show({
      title: DataManager.GetLanguage('checkin_rentitle'),
      text: text('checkin_blhf', inWords(all), inWords(one)),
      confirm: DataManager.GetLanguage('checkin_yjbq'),
      cancel: DataManager.GetLanguage('checkin_bq'),
      done: (isAll) => {
        // Another day may have been missed meanwhile, also a moment ago.
        this.#confirmed = () => {
          // The pairs are compared as strings, such as "80,0", because two arrays are never equal
          // by reference. A changed price leads to a new question instead of a payment.
          if (String(this.#prices()) !== String([all, one])) return this.#offerMakeUp(id);
          if (!hasGold(isAll ? all : one)) return;
          this.model.doSignNorma(id, isAll ? SignMode.makeUpAll : SignMode.makeUp);
        };
        // Asked for after `#confirmed` is set, so that the answer finds it waiting.
        this.model.doCheckIn();
      },
    });
  }

  checkInReturn(rewards: readonly ResourceValue[]): void {
    this.#draw();
    RewardPopup.Show(rewards, DataManager.GetLanguage('checkin_ljcg'), DataManager.GetLanguage('checkin_jl'));
  }
}
