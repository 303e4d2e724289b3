/*
 * Lets the player choose how many pieces of one listing to take and sends the order. The listing
 * arrives as Data; commitData shows its name, quality and stock and restarts the stepper with that
 * stock. The stepper's callback turns a count into a price on screen, and buy reads the same
 * stepper for the count to order. Sending does not close the popup: TransactionShoppingPopup hides
 * it when the market accepts or refuses.
 */
import type { TransactionData } from '#data/popupRecords';
import { box, caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { CountStepper } from '#controls/CountStepper';
import { goOnAt, GuidePopup } from '#controls/GuidePopup';
import {
  countRow,
  dialogPaper,
  heading,
  mainButton,
  numberText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { currencyKey, priced } from './currency';
import { endGift, isGift, lesson } from './lesson';

const steps = { Less: -1, add: 1 };

/** How many of the chosen goods the player takes. */
export class TransactionBuyPopup extends popup(
  viewOf(
    dialog(
      'TransactionBuyPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('transaction_gm'), width: 500, height: 376 },
        heading('Name', { centerX: 0, top: 90, fontSize: 26 }),
        softText('YonyNum', { centerX: 0, top: 126 }),
        softText('NumText', { text: caption('transaction_sl'), left: 50, top: 178 }),
        box('', { left: 60, right: 0, top: 162 }, countRow(steps)),
        softText('ZongjText', { text: caption('transaction_zongj'), left: 50, top: 240 }),
        numberText('Glod', { left: 0, right: -60, top: 238, align: 'center', fontSize: 24 }),
        plainButton('No', caption('transaction_qx'), { left: 50, bottom: 30, width: 180 }),
        mainButton('Yes', caption('transaction_gm'), { right: 50, bottom: 30, width: 180 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'No'] },
) {
  static Show = (cell: TransactionData) => TransactionBuyPopup.open(cell);
  declare Data: TransactionData;
  /**
   * Data is read at the time of the call, so the price belongs to the listing now shown: 3 pieces
   * at 20 gives 60. Without an item the price is 0.
   */
  #stepper = new CountStepper(this, steps, (count) => {
    const price = count * (this.Data.item?.buyGold ?? 0);
    showGoldPrice(this.Glod, priced(price), price);
  });

  override initEvent(): void {
    this.Yes.addEventListener('click', this, this.buy);
  }

  override onOpened(): void {
    goOnAt(lesson.count);
  }

  override commitData(): void {
    const { res } = this.Data.item ?? {};
    const item = res && itemOf(res);
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'paper');
    this.YonyNum.text = text('transaction_yongyou', res?.num ?? 0);
    this.#stepper.start(res?.num ?? 0);
  }

  protected buy(): void {
    const { count } = this.#stepper;
    const { item } = this.Data;
    if (!item || count === 0) return;
    // The check is on the whole sum, so 4 pieces at 25 ask for 100. If it fails nothing is sent,
    // and the guide is hidden instead of moving on.
    if (!UseItemAlert.CheckShow(currencyKey, item.buyGold * count)) {
      GuidePopup.Hide();
      return;
    }
    // The order carries the price of one piece beside the count, not the total.
    GlobalModel.instance.doBusinessBuy(item.upPid, count, item.buyGold);
    if (isGift()) endGift();
    goOnAt(lesson.pay);
  }
}
