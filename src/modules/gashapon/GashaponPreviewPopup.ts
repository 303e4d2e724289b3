/*
 * Shows what one pool can give as a scrolling grid, five to a row. `Show` takes the pool's row,
 * which arrives as `Data`, and `commitData` has `contentOf` turn it into sorted values.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { dialogPaper, ground, mainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { contentOf } from './pools';

/** Everything that a pool can give, the best first. */
export class GashaponPreviewPopup extends popup(
  viewOf(
    dialog(
      'GashaponPreviewPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '预览', width: 600, height: 760 },
        box(
          '',
          { left: 24, right: 24, top: 86, bottom: 104 },
          ground('hollow'),
          list('RewardList', {
            left: 12,
            right: 8,
            top: 12,
            bottom: 12,
            itemRender: GoodsItemRender,
            repeatX: 5,
            gapX: 8,
            gapY: 8,
          }),
        ),
        mainButton('Confirm', '确定', { centerX: 0, bottom: 26 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Confirm'] },
) {
  static Show = (row: number) => GashaponPreviewPopup.open(row);
  declare Data: number;

  override commitData(): void {
    this.RewardList.array = contentOf(this.Data);
    // The popup is kept between openings, so without this a pool could appear scrolled down to
    // where the one before it was left.
    this.RewardList.scrollTo(0);
  }
}
