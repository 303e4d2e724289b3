/*
 * Shows an amount and reports through the done callback of the payment whether the player agreed.
 * Both ways out meet in answer: BtnPay passes true, closing passes false.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { Payment } from '#framework/speaker';
import { text } from '#helpers/text';
import { dialogPaper, mainButton, numberText, paperText, plainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';

/** Takes the place of a payment service where the game has none: nothing is paid before the player says so. */
export class PaymentPopup extends popup(
  viewOf(
    dialog(
      'PaymentPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '收银台', width: 520, height: 400 },
        softText('', { text: '应付金额', centerX: 0, top: 92 }),
        numberText('Money', { centerX: 0, top: 122, fontSize: 60 }),
        paperText('Goods', { centerX: 0, top: 206 }),
        softText('', { text: '本地演示支付，不会产生真实费用', centerX: 0, top: 242, fontSize: 18 }),
        plainButton('BtnCancel', '取消支付', { left: 40, bottom: 30, width: 200 }),
        mainButton('BtnPay', '确认支付', { right: 40, bottom: 30, width: 220 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'BtnCancel'], outlasts: true },
) {
  static Show = (payment: Payment) => PaymentPopup.open(payment);
  declare Data: Payment;

  override initEvent(): void {
    this.BtnPay.addEventListener('click', this, () => this.answer(true));
  }

  override commitData(): void {
    this.Money.text = `￥${this.Data.money}`;
    // Goods without a name are described by their amount instead.
    this.Goods.text = this.Data.name || text('recharge_goods', this.Data.money);
  }

  /**
   * Closing counts as a refusal, so the caller gets an answer in this case too and is not left
   * waiting.
   */
  override close(): void {
    this.answer(false);
  }

  /**
   * Uses hide and not close, since close calls this method and the two would go round without end.
   * The popup is gone before done runs, so whatever the caller opens next does not meet it.
   */
  protected answer(isPaid: boolean): void {
    this.hide();
    this.Data.done(isPaid);
  }
}
