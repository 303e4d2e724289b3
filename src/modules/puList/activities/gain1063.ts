/*
 * Shows how full a bowl of gold is and lets the player empty it. The player's VIP level, compared
 * with the one in the server's info, decides between two uses of the same button: claiming the
 * gold or opening the recharge popup. Incoming info is also copied to the model before the page
 * takes it, so the amounts live in both places.
 */
import { claimButton, colors, goldBar, heading, inkSoftText, softText } from '#controls/kit';
import { showPopup } from '#controls/popups';
import { pulse } from '#controls/pulse';
import { puList } from '#data/addresses/puList';
import type { AccGainInfoResponse } from '#data/messages/modules/puList';
import { caption, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';
import { banner } from '../banner';

/** Gold that won floors gather in a bowl. Who has the VIP level for it can empty it. */
export default class GainView extends activityPage(
  puList.accGain,
  viewOf(
    activityLayout(
      'GainView',
      banner('Tips1', inkSoftText('Tips2', { centerX: 0, top: 42 })),
      image('', { skin: 'images/Events/bowl.png', centerX: 0, top: 92 }),
      heading('Tips3', { text: caption('gain_cumulative'), centerX: 0, top: 292 }),
      goldBar('ProgressBarValue', { centerX: 0, top: 330, width: 420 }),
      heading('Progress', { centerX: 0, top: 354, color: colors.paper.number }),
      claimButton('Receive', '', { centerX: 0, bottom: 36, width: 240, height: 66 }),
      softText('VIP', { centerX: 0, bottom: 4 }),
    ),
  ),
) {
  override initEvent(): void {
    this.Receive.addEventListener('click', this, this.receive);
  }

  /**
   * Compared afresh on every use, so a level gained while the page is open counts at the next
   * click or redraw.
   */
  get #isOpen(): boolean {
    return DataManager.userValue.vip >= this.Data.vip;
  }

  /** Floors that are won meanwhile add to it. */
  override take(info: AccGainInfoResponse): void {
    const { gold, goldMax, addNum, vip } = info;
    // Only these four fields are written to the model, and before the base class handles the info,
    // so anything that runs from there already finds the new amounts.
    Object.assign(this.model, { gold, goldMax, addNum, vip });
    super.take(info);
  }

  override commitData(): void {
    const { vip, gold, goldMax } = this.Data;
    const isOpen = this.#isOpen;
    this.Tips1.text = text('gain_viplevel', DataManager.getJsonItem('JsonVipLevelup', vip)?.display_name);
    this.Tips2.text = text('gain_total', goldMax);
    // The bar takes a share from 0 to 1: 150 of 100 is cut to 1, and a maximum of 0 gives 0
    // instead of a division by zero.
    this.ProgressBarValue.value = goldMax > 0 ? Math.min(1, gold / goldMax) : 0;
    this.Progress.text = `${gold}/${goldMax}`;
    this.Receive.label = text(isOpen ? 'gain_receive' : 'gain_recharge');
    this.VIP.text = isOpen ? '' : text('gain_currentviplevel') + String(DataManager.userValue.vip);
    // The button pulses under the same condition as the waiting sign, so a player below the level
    // sees no pulse even if the bowl holds gold.
    pulse(this.Receive, this.isWaiting());
  }

  override isWaiting(): boolean {
    return this.#isOpen && this.Data.gold > 0;
  }

  protected receive(): void {
    if (!this.Data) return;
    // The level is checked before the amount: a player below it is led to the recharge popup even
    // when the bowl is empty.
    if (!this.#isOpen) void showPopup('RechargePopup');
    else if (this.Data.gold === 0) speaker.toast(text('gain_nothing'));
    else this.claim(puList.accGainReceive, {}, { title: 'gain_receivesuccess' });
  }
}
