/*
 * Shows one listing of the player with its unit price, total, fee and remaining time, and asks the
 * server to take it back. `Show` opens the dialog with a listing as its `Data`, from which
 * `commitData` fills the labels. `Yes` only sends the request and leaves the dialog open; `follow`
 * then updates or hides it according to the listings it is given.
 */
import { returnFee, SALE_TIME } from '#data/marketFees';
import type { BusinessValue } from '#data/messages/transaction';
import { caption, dialog, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { countdownLabel } from '#controls/Countdown';
import { dialogPaper, heading, mainButton, numberText, plainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { priced } from './currency';
import { goodsBlock, showGoods } from './goods';

/**
 * A caption at the left and its amount at the right. The names stay literal types, so that the
 * view has fields such as `DanhNum`.
 */
const line = <const Name extends string, const Value extends string>(
  name: Name,
  key: 'transaction_danjia' | 'transaction_zongjia' | 'transaction_shouxuf',
  value: Value,
  top: number,
) =>
  group(
    softText(name, { text: caption(key), left: 60, top }),
    numberText(value, { right: 60, top: top - 2 }),
  );

/** Something that the player has put on sale, and may take back. */
export class TransactionTakeoPopup extends popup(
  viewOf(
    dialog(
      'TransactionTakeoPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('transaction_xjsp'), width: 540, height: 560 },
        goodsBlock(
          { attribute: 'ShuxName', value: 'ShuxNum', info: 'MiaoShu' },
          { left: 30, right: 30, top: 88, height: 200 },
        ),
        heading('CsTitle', { left: 60, top: 306 }),
        heading('Time', { right: 60, top: 306 }),
        line('DanjText', 'transaction_danjia', 'DanhNum', 352),
        line('ZjiaText', 'transaction_zongjia', 'Zjia', 386),
        line('ShouxText', 'transaction_shouxuf', 'Shoux', 420),
        plainButton('No', caption('transaction_qx'), { left: 60, bottom: 32, width: 190 }),
        mainButton('Yes', caption('transaction_xj'), { right: 60, bottom: 32, width: 190 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'No'] },
) {
  static Show = (listing: BusinessValue) => TransactionTakeoPopup.open(listing);
  /** Shows what is left of the goods; when all are sold, there is nothing to take back. */
  static follow(listings: readonly BusinessValue[]): void {
    // With no dialog open, `dialog` is undefined, no listing is looked up by a real `upPid`, and
    // nothing happens.
    const dialog = TransactionTakeoPopup.current();
    const listing = listings.find(({ upPid }) => upPid === dialog?.Data.upPid);
    if (dialog && listing) dialog.Data = listing;
    else dialog?.hide();
  }
  declare Data: BusinessValue;
  #left = countdownLabel(this.Time);

  override initEvent(): void {
    this.Yes.addEventListener('click', this, this.takeBack);
  }

  override commitData(): void {
    const { buyGold, inTime, res } = this.Data;
    // `buyGold` is the price of one piece. Without `res` the number counts as 0, and so does the
    // total from which the fee is worked out.
    const total = buyGold * (res?.num ?? 0);
    showGoods(this, { attribute: this.ShuxName, value: this.ShuxNum, info: this.MiaoShu }, this.Data);
    this.DanhNum.text = priced(buyGold);
    this.Zjia.text = priced(total);
    this.Shoux.text = priced(returnFee(total));
    // Seconds until the sale ends: goods put on sale 5000 seconds ago have `SALE_TIME` - 5000
    // left.
    const left = inTime + SALE_TIME - Date.now() / 1000;
    this.CsTitle.text = text(left > 0 ? 'transaction_csz' : 'transaction_ydq');
    // An ended sale counts from 0 instead of a negative time. The upper bound matters when this
    // device's clock is behind `inTime`, which would otherwise show more than a whole sale.
    this.#left.start(Math.min(Math.max(left, 0), SALE_TIME));
  }

  protected takeBack(): void {
    // The server is told only which listing is meant, by its `upPid`; a listing without goods
    // sends nothing.
    if (this.Data.res) GlobalModel.instance.doBusSellDown(this.Data.upPid);
  }
}
