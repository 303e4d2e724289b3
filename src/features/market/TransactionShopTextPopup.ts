/*
 * Shows the facts of the player's own shop: the owner's nickname, the opening time, the number of
 * listings and the fee. It sends no request and reads what DataManager holds when commitData runs.
 */
import { box, caption, dialog, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { TextKey } from '#data/content';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { dialogPaper, ground, mainButton, paperText, softText } from '#controls/kit';
import { popup } from '#controls/Popup';

/**
 * Builds one row from a label and a framed value, the label set 12 lower than the frame. The const
 * type parameters keep the literal names, so the popup can reach its nodes by them as typed
 * members.
 */
const line = <const Name extends string, const Value extends string>(
  name: Name,
  key: TextKey,
  value: Value,
  top: number,
) =>
  group(
    softText(name, { text: caption(key), left: 50, top: top + 12, fontSize: 22 }),
    box(
      '',
      { right: 44, top, width: 240, height: 50 },
      ground('input'),
      paperText(value, { centerX: 0, centerY: 0 }),
    ),
  );

/** About the player's own shop. */
export class TransactionShopTextPopup extends popup(
  viewOf(
    dialog(
      'TransactionShopTextPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('transaction_dpxx'), width: 500, height: 430 },
        line('dzhu', 'transaction_dzhu', 'Name', 92),
        line('kdrq', 'transaction_kdrqi', 'Opening', 150),
        line('sjsl', 'transaction_sjsl', 'Shelves', 208),
        line('Maintain', 'transaction_mrwhje', 'Num', 266),
        mainButton('Yes', '确定', { centerX: 0, bottom: 30, width: 200 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Yes'] },
) {
  static Show = () => TransactionShopTextPopup.open();

  override commitData(): void {
    const shop = DataManager.businessSell;
    // Without a shop record the texts stay as they were.
    if (!shop) return;
    this.Name.text = DataManager.userValue.nickname;
    this.Opening.text = StringHelper.formatTime6(shop.openTime);
    // Counts the listings now on sale, not the slots of the shop.
    this.Shelves.text = String(shop.sellValues.length);
    this.Num.text = text('transaction_yb', shop.fee);
  }
}
