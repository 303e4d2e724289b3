/*
 * Shows one reward strip and one button whose meaning follows the state in the server's info.
 * While the state is open the button leads to the recharge popup; after that it claims the gift,
 * and the state is then set to claimed, which ends the waiting sign as well.
 */
import { showClaimButton } from '#controls/claims';
import { HItemListRender } from '#controls/items/strips';
import { claimButton, ground } from '#controls/kit';
import { showPopup } from '#controls/popups';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { box, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { activityLayout, activityPage } from '../activityPage';
import { BANNER, banner } from '../banner';

/** The gift for whoever recharges for the first time. */
export default class FirstRechargeView extends activityPage(
  puList.accFristRecharge,
  viewOf(
    activityLayout(
      'FirstRechargeView',
      banner('Desc'),
      box(
        '',
        { left: 2, right: 2, top: BANNER, bottom: 2 },
        ground('row'),
        view('Rewards', HItemListRender, { centerX: 0, centerY: -60 }),
        claimButton('Receive', '', { centerX: 0, centerY: 90, width: 240, height: 66 }),
      ),
    ),
  ),
) {
  override initEvent(): void {
    this.Rewards.isCenter = true;
    this.Receive.addEventListener('click', this, this.receive);
  }

  override commitData(): void {
    const { desc = '', rewards = '', state } = this.Data;
    this.Desc.text = desc;
    this.Rewards.setData(undefined, rewards, 560);
    showClaimButton(this.Receive, {
      state,
      leads: true,
      captions: [text('puList_cz'), text('puList_lq'), text('puList_ylq')],
    });
  }

  /**
   * An open gift does not count as waiting, since the player would first have to recharge.
   */
  override isWaiting(): boolean {
    return this.Data.state === ClaimState.claimable;
  }

  protected receive(): void {
    // The void drops the popup's result so that the method can return at this point; without the
    // return a claim would go out for a gift that is not yet earned.
    if (this.Data.state === ClaimState.open) return void showPopup('RechargePopup');
    this.claim(
      puList.accFristRechargeReward,
      {},
      { title: this.Data, change: (info) => (info.state = ClaimState.claimed) },
    );
  }
}
