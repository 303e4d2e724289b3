/*
 * Draws one named choice as a row with a divider beneath it.
 */
import type { TransactionNameData } from '#data/popupRecords';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { fit } from '#controls/items/itemCell';
import { ground, paperText } from '#controls/kit';

/** A choice in a drop-down list. */
export class TransactionItemRender extends viewOf(
  dialog(
    'TransactionItemRender',
    { width: 204, height: 50 },
    paperText('Name', { left: 6, right: 6, centerY: 0, align: 'center', text: '名字' }),
    ground('divider', { left: 8, right: 8, top: 47, bottom: 0 }),
  ),
) {
  declare Data: TransactionNameData;

  override commitData(): void {
    this.Name.text = this.Data.name ?? '';
    // Fitted after the text is set, as the size depends on it. The width is the row's 204 less 6
    // on either side, which gives 192.
    fit(this.Name, 192, [20, 16]);
  }
}
