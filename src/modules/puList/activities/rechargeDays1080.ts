/*
 * Rewards the days on which the player recharged. The renderer turns each gear into a row, and
 * commitData fills the list, the number of days, today's status and the countdown. When the
 * countdown ends, the page asks for new data. Claiming sends the gear's id, while the main button
 * only leads to the recharge popup.
 */
import { claimCell } from '#controls/claimCell';
import { countdownLabel } from '#controls/Countdown';
import { inkNumberText, inkSoftText, mainButton } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { hidePopup, showPopup } from '#controls/popups';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { DailyChargeValue } from '#data/messages/modules/puList';
import { caption, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { activityLayout, activityPage } from '../activityPage';
import { timeLeft } from '../banner';
import { planList, planPanel } from '../plan';

/** What a gear says that can't be claimed yet. */
const lacking = { 3: 'puList_newljtsbz', 4: 'puList_newjebz' } as const;

/**
 * States 3 and 4 are finer forms of not yet claimable: the cell gets them as open, and the caption
 * keeps the reason. Any other state passes through unchanged. Rewards are written as text, so
 * items 1,2,30 and 1,5,10 become "1,2,30|1,5,10". The cast to 3 is there for the type alone; at
 * run time an unlisted state finds nothing and takes the default caption.
 */
const AccumulateRender = claimCell(
  'AccumulateRender',
  { title: 'DayDesc1', rewards: 'RewBox', claim: 'BtnBuy' },
  ({ needDay, needMoney, state, values }: DailyChargeValue) => ({
    title: text('puList_newljczts', needDay, needMoney),
    rewards: values.map(({ bid, id, num }) => `${bid},${id},${num}`).join('|'),
    state: state in lacking ? ClaimState.open : state,
    captions: [text(lacking[state as 3] ?? 'puList_wdc'), text('puList_lq'), text('puList_ylq')],
  }),
);

/** Pays for the days on which something was recharged. */
export default class AccumulateView extends activityPage(
  puList.DailyChargeInfoReq,
  viewOf(
    activityLayout(
      'AccumulateView',
      planList('oneList', AccumulateRender),
      planPanel(
        '',
        hbox(
          'ReBox2',
          { left: 20, top: 16, height: 28, gap: 4, align: 'middle' },
          inkSoftText('AccDesc', { text: caption('puList_newljczs') }),
          inkNumberText('AccDay'),
          inkSoftText('AccPayDesc'),
        ),
        inkSoftText('namesNum', { left: 20, top: 50 }),
        mainButton('buy', caption('puList_newljcz'), { right: 16, centerY: 0 }),
      ),
    ),
  ),
) {
  /**
   * Writes the remaining time into namesNum, which despite its name holds the countdown.
   */
  #left = countdownLabel(this.namesNum, () => this.ask(), timeLeft);

  override initEvent(): void {
    hearCells(this.oneList, 'claim', this, this.onGear);
    this.buy.addEventListener('click', this, this.onbuy);
  }

  override commitData(): void {
    const { chargeDayAll, isToday, endTime, dailyChargeValue } = this.Data;
    showRows(this.oneList, byClaim(dailyChargeValue));
    this.AccDay.text = text('puList_numcharge', chargeDayAll);
    // An isToday of 1 picks one text and any other value picks the other, so an unset flag reads
    // as not recharged today.
    this.AccPayDesc.text = text(isToday === 1 ? 'puList_newjrycz' : 'puList_newjrwcz');
    this.#left.start(secondsLeft(this.Data, endTime));
  }

  /**
   * The gear is identified by gearId, not by its needDay. Its state is set to claimed in the
   * callback, without a new request for the page.
   */
  protected onGear(gear: DailyChargeValue): void {
    this.claim(
      puList.DailyChargeBuyReq,
      { gearId: gear.gearId },
      { title: 'puList_hqjl', change: () => (gear.state = ClaimState.claimed) },
    );
  }

  /**
   * Closes the map popup before the recharge popup is opened. The result of showPopup is not
   * waited for.
   */
  protected onbuy(): void {
    hidePopup('MapPopup');
    void showPopup('RechargePopup');
  }
}
