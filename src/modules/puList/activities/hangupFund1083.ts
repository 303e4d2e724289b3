/*
 * Shows a fund that is bought with money and claimed floor by floor. The renderer maps a value to
 * a row, and commitData fills the list and the panel from this.Data. Claims go to the server
 * through this.claim, but a purchase takes another path: it is handed to GlobalModel as a
 * recharge, and nothing on this page changes until new data is committed.
 */
import { claimCell } from '#controls/claimCell';
import { inkSoftText, inkText, mainButton } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { AccHangupFundValue } from '#data/messages/modules/puList';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { priceOf } from '#helpers/charges';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { activityLayout, activityPage } from '../activityPage';
import { planList, planPanel } from '../plan';

/** What payments name the fund by. */
const CHARID = 228202;

const OneMillionFloorRender = claimCell(
  'OneMillionFloorRender',
  { title: 'TextLve', rewards: 'boximg', claim: 'buy' },
  ({ floor, state, rewards = '' }: AccHangupFundValue) => ({
    title: text('puList_dsgczjh', floor),
    rewards,
    state,
    captions: [text('puList_bklq'), text('puList_lq'), text('puList_yl')],
  }),
);

/** A fund that is paid for once and pays back at many floors of the idle fight. */
export default class OneMillionFloorView extends activityPage(
  puList.AccHangupFundInfoReq,
  viewOf(
    activityLayout(
      'OneMillionFloorView',
      planList('oneList', OneMillionFloorRender),
      planPanel(
        '',
        inkText('Desc', { left: 20, top: 12, width: 360, height: 44, wrap: true, fontSize: 20 }),
        inkSoftText('DescVip', { left: 20, bottom: 10, fontSize: 18 }),
        mainButton('buy', '', { right: 16, centerY: 0 }),
      ),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.oneList, 'claim', this, this.onGet);
    this.buy.addEventListener('click', this, this.onbuy);
  }

  /**
   * Draws the rows in the order byClaim gives, then the panel. An isBuy of 1 means the fund is
   * still on offer: the label carries the price found for chargeid and the button works. Any other
   * value disables it.
   */
  override commitData(): void {
    const { chargeid, desc = '', vipLimit, isBuy, values } = this.Data;
    showRows(this.oneList, byClaim(values));
    this.Desc.text = desc;
    this.DescVip.text = text('puList_kgm', vipLimit);
    this.buy.label = isBuy === 1 ? text('puList_sdy', priceOf(chargeid)) : text('puList_ygm');
    this.buy.disabled = isBuy !== 1;
  }

  /**
   * The floor is what identifies the claim. The callback sets the state on the row it was given,
   * so this page sends no further request of its own.
   */
  protected onGet(row: AccHangupFundValue): void {
    this.claim(
      puList.AccHangupFundGetReq,
      { floor: row.floor },
      { title: 'puList_hqjl', change: () => (row.state = ClaimState.claimed) },
    );
  }

  /**
   * Compares the player's VIP level with the limit before any payment starts. With a limit of 3,
   * level 2 gets a toast with the number 3, and level 3 goes on to the recharge.
   */
  protected onbuy(): void {
    const { chargeid = '', vipLimit, name } = this.Data;
    if (DataManager.userValue.vip < vipLimit) return speaker.toast(text('puList_kgm', vipLimit));
    const price = priceOf(chargeid);
    // No recharge starts without a price, which also covers a chargeid that was missing and became
    // an empty string. CHARID is passed here instead of an id from the page's entry.
    if (price) GlobalModel.instance.doRecharge(chargeid, price, CHARID, 0, name);
  }
}
