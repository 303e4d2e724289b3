/*
 * Offers an investment for money and lists what it pays back day by day. The offer panel depends
 * on a countdown: while seconds remain and nothing has been bought, the panel is shown and the
 * list leaves room for it. Once bought or run out, the panel goes and the list takes its place.
 * When the countdown ends, the page asks the server for new data, which comes back through
 * commitData.
 */
import { claimCell } from '#controls/claimCell';
import { Countdown } from '#controls/Countdown';
import { inkNumberText, inkSoftText, inkText, mainButton } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { AccInvestInfoValue } from '#data/messages/modules/puList';
import { caption, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { priceOf } from '#helpers/charges';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';
import { shortest } from '../banner';
import { PANEL, planList, planPanel } from '../plan';

const InvestmentRender = claimCell(
  'InvestmentRender',
  { title: 'Day', rewards: 'RewBox', claim: 'BtnBuy' },
  ({ day, state, rewards = '' }: AccInvestInfoValue) => ({
    title: text('puList_d', day),
    rewards,
    state,
    captions: [text('puList_bklq'), text('puList_lq'), text('puList_ylq')],
  }),
);

/** What is paid for once and pays back on the days that follow. */
export default class InvestmentView extends activityPage(
  puList.InvestInfoReq,
  viewOf(
    activityLayout(
      'InvestmentView',
      planList('oneList', InvestmentRender),
      planPanel(
        'Panel',
        inkText('', { text: caption('puList_newtz'), left: 20, top: 16 }),
        hbox(
          'ReBox1',
          { left: 20, top: 50, height: 24, gap: 4, align: 'middle' },
          inkNumberText('namesNum', { fontSize: 20 }),
          inkSoftText('namesDesc', { text: caption('puList_newtztzbyx'), fontSize: 18 }),
        ),
        mainButton('buy', '', { right: 16, centerY: 0, width: 140 }),
      ),
    ),
  ),
) {
  /** Until it is no longer on sale; the server knows when it is again. */
  #left = new Countdown(
    this,
    (seconds) => this.#showSale(seconds),
    () => this.ask(),
  );

  override initEvent(): void {
    hearCells(this.oneList, 'claim', this, this.onGet);
    this.buy.addEventListener('click', this, this.onbuy);
  }

  /**
   * The label is set on every commit, even when the panel is about to be hidden, because
   * visibility is decided separately by #showSale.
   */
  override commitData(): void {
    const { chargeId, isBuy, displayEndTime, values } = this.Data;
    showRows(this.oneList, byClaim(values));
    this.buy.label = text('puList_sdy', priceOf(chargeId));
    // Here a positive isBuy means already bought. The countdown is stopped first so that no later
    // tick can bring the panel back, and zero seconds then draws the sale as over.
    if (isBuy > 0) {
      this.#left.stop();
      this.#showSale(0);
    } else this.#left.start(secondsLeft(this.Data, displayEndTime));
  }

  /**
   * Keeps three things in step: the panel, the list's bottom edge and the remaining time. With 90
   * seconds left the panel is visible and the list ends PANEL above the bottom; with 0 the panel
   * is hidden and the list reaches down to 0.
   */
  #showSale(seconds: number): void {
    this.Panel.visible = seconds > 0;
    this.oneList.bottom = seconds > 0 ? PANEL : 0;
    this.namesNum.text = shortest(seconds);
  }

  /**
   * The day identifies the claim, and the callback marks the row as claimed without asking for the
   * page again.
   */
  protected onGet(row: AccInvestInfoValue): void {
    this.claim(
      puList.InvestInfoBuyReq,
      { day: row.day },
      { title: this.Data, change: () => (row.state = ClaimState.claimed) },
    );
  }

  /**
   * Hands the purchase to GlobalModel, with the entry's pid as both the third and the fourth
   * argument. Nothing happens if no price is found for chargeId.
   */
  protected onbuy(): void {
    const { pid } = this.entry;
    const { chargeId = '', name } = this.Data;
    const price = priceOf(chargeId);
    if (price) GlobalModel.instance.doRecharge(chargeId, price, pid, pid, name);
  }
}
