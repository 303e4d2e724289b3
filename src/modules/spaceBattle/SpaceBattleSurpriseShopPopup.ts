/*
 * Shows three goods side by side, each in a frame with a name, a price and a button. Everything
 * comes from the layout: the number of a place gives its part names, its left edge (36, 196, 356)
 * and its price (100, 200, 300). Frames of 148 at steps of 160 leave 12 between them.
 */
import { dialogPaper, ground, heading, numberText, plainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';

/** Three goods on the way. */
export class SpaceBattleSurpriseShopPopup extends popup(
  viewOf(
    dialog(
      'SpaceBattleSurpriseShopPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '惊喜商店', height: 390 },
        each([1, 2, 3], (place) =>
          box(
            `Frame${place}`,
            { x: 36 + (place - 1) * 160, top: 96, width: 148, height: 250 },
            ground('row'),
            heading('', { text: `商品${place}`, centerX: 0, top: 60 }),
            numberText(`Price${place}`, { text: `${place * 100}元宝`, centerX: 0, top: 130 }),
            plainButton(`Buy${place}`, '购买', { centerX: 0, bottom: 18, width: 120 }),
          ),
        ),
      ),
    ),
  ),
) {
  static Show = () => SpaceBattleSurpriseShopPopup.open();
}
