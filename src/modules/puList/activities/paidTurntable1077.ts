/*
 * Adapts the shared turntable to turns earned by paying money. It adds a strip with the progress
 * towards more turns and a button that opens the recharge popup. The turns left in this.Data.num
 * decide both whether a turn is allowed and whether the page is waiting for the player.
 */
import { goldBar, numberText, plainButton } from '#controls/kit';
import { showPopup } from '#controls/popups';
import { puList } from '#data/addresses/puList';
import { box, caption } from '#engine/layout';
import { text } from '#helpers/text';
import { BELOW, hasTurns, turntable } from '../turntable/turntable';

/** A turntable for turns that money was paid for. */
export default class TurntablePayView extends turntable(
  {
    name: 'TurntablePayView',
    info: puList.TurntableRmbReq,
    turn: puList.TurntableRmbBuyReq,
    slots: 14,
    many: 5,
    caption: 'puList_ywc',
  },
  box(
    '',
    { left: 0, right: 0, y: BELOW, height: 76 },
    numberText('PorNum', { left: 4, top: 6 }),
    goldBar('PorValue', { left: 4, top: 40, width: 390 }),
    plainButton('Recharge', caption('puList_cz'), { right: 0, centerY: 0, width: 160 }),
  ),
) {
  override initEvent(): void {
    super.initEvent();
    this.Recharge.addEventListener('click', this, () => void showPopup('RechargePopup'));
  }

  override commitData(): void {
    super.commitData();
    const { num, remainMoney, addMoney } = this.Data;
    this.TurntabNum.text = text('puList_newsycs', num);
    this.PorNum.text = `${remainMoney}元/${addMoney}元`;
    // Keeps the bar between empty and full: 30 of 50 gives 0.6, and 80 of 50 is cut to 1. An
    // addMoney of 0 gives an empty bar instead of a division by zero.
    this.PorValue.value = addMoney > 0 ? Math.min(1, remainMoney / addMoney) : 0;
  }

  /**
   * The number of turns asked for is checked against those left, with no gold involved.
   */
  override canTurn(count: number): boolean {
    return hasTurns(this.Data.num, count);
  }

  override isWaiting(): boolean {
    return this.Data.num > 0;
  }
}
