/*
 * Shows the details of one market listing, with nothing to change or send; commitData hands the
 * goods and three text nodes of the layout to showGoods.
 */
import type { BusinessValue } from '#data/messages/transaction';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { dialogPaper } from '#controls/kit';
import { popup } from '#controls/Popup';
import { goodsBlock, showGoods } from './goods';

/** What goods in the market are. */
export class TransactionDetPopup extends popup(
  viewOf(
    dialog(
      'TransactionDetPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'HboxS',
        { title: caption('transaction_xxxx'), width: 540, height: 330, close: 'closePopup' },
        goodsBlock(
          { attribute: 'TsName', value: 'TsNum', info: 'MiaoT' },
          { left: 30, right: 30, top: 92, height: 206 },
        ),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['closePopup'] },
) {
  static Show = (goods: BusinessValue) => TransactionDetPopup.open(goods);
  declare Data: BusinessValue;

  override commitData(): void {
    // The nodes are passed by role because goodsBlock lets the popup name them. A name changed in
    // the layout has to be changed here too.
    showGoods(this, { attribute: this.TsName, value: this.TsNum, info: this.MiaoT }, this.Data);
  }
}
