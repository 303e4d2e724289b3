/*
 * Sells the package that `DataManager.increaseGift` points to in `JsonChargeGift`. `commitData`
 * shows its name, rewards and price, and `buy` starts the payment. Two events can report a
 * payment; both end in `onSold`, which closes the dialog and calls `doGetIncreaseGift`.
 */
import { caption, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { HItemListRender } from '#controls/items/strips';
import { dialogPaper, mainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showTitle } from '#controls/titles';
import { chargeOf } from '#helpers/charges';

/** One package at a time; the next one holds more. */
export class IncreasingGiftPopup extends popup(
  viewOf(
    dialog(
      'IncreasingGiftPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '礼包', width: 560, height: 350, close: 'BtnClose' },
        softText('Tips', { text: caption('common_buyget'), centerX: 0, top: 92 }),
        view('RewardList', HItemListRender, { x: 30, y: 130 }),
        mainButton('Buy', '', { centerX: 0, bottom: 28, width: 240 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /**
   * The package shown comes from `DataManager.increaseGift`, not from the argument.
   */
  static Show = (_offer: number) => IncreasingGiftPopup.open();

  override initUI(): void {
    this.RewardList.isCenter = true;
  }

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.buy);
    this.hear(GlobalModel.instance, 'rechargeTaken', this.onSold);
    // Of this event only the fourth argument matters, which `onSold` compares with the package's
    // number.
    this.hear(GlobalModel.instance, 'monthlyBuyCard', (_id, _money, _gold, params) => this.onSold(params));
  }

  override commitData(): void {
    const row = this.#row;
    const charge = chargeOf(row?.charge_id);
    showTitle(this.Title, StringHelper.unicodeDecode(row?.name));
    this.RewardList.setData(undefined, row?.rewards, 500);
    this.Buy.label = charge ? `￥${charge.price}` : '';
    // Without a charge there is no price to show, and `buy` would do nothing either.
    this.Buy.disabled = !charge;
  }

  protected buy(): void {
    const charge = chargeOf(this.#row?.charge_id);
    const { increaseGift } = DataManager;
    if (charge) GlobalModel.instance.doRecharge(charge.id, charge.price, increaseGift, 0, this.#row!.name);
  }

  protected onSold(params: number): void {
    // These events also report other payments, which must not close this dialog.
    if (params !== DataManager.increaseGift) return;
    this.hide();
    GlobalModel.instance.doGetIncreaseGift();
  }

  /**
   * Read anew each time, so that once the number has changed, the next `commitData` shows the next
   * package.
   */
  get #row() {
    return DataManager.getJsonItem('JsonChargeGift', DataManager.increaseGift);
  }
}
