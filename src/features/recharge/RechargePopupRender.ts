/*
 * Draws one tier of the recharge grid. The row arrives as Data, and commitData fills the cell from
 * it and from bonusOf, which decides both the extra amount and whether the First ribbon shows. The
 * cell has no tap handler: RechargePopup, which owns the list, acts on the pick.
 */
import type { TableRow } from '#data/content';
import { ResourceType } from '#data/ResourceType';
import { box, caption, dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { bonusOf } from '#helpers/charges';
import { text } from '#helpers/text';
import { showSmallIcon, smallIcon } from '#controls/items/smallIcon';
import { claimButton, colors, ground, heading, kit, softText } from '#controls/kit';

const GOLD = { bid: ResourceType.ResourceBid, id: 99902 };

/** Gold for money. The first time, as much again comes on top. */
export class RechargePopupRender extends viewOf(
  dialog(
    'RechargePopupRender',
    { width: 170, height: 190, tappable: true },
    ground('row'),
    box('', { centerX: 0, top: 14, width: 64, height: 64 }, smallIcon(64)),
    heading('num', { centerX: 0, top: 82, fontSize: 22 }),
    softText('lnum', { centerX: 0, top: 110, fontSize: 18 }),
    claimButton('Price', '', { centerX: 0, bottom: 8, width: 136, height: 46, labelSize: 22 }),
    image(
      'First',
      { x: -4, y: -4, width: 92, height: 30, skin: kit('tab_selected') },
      label('', {
        text: caption('recharge_scfb'),
        centerX: 0,
        centerY: 0,
        fontSize: 18,
        bold: true,
        color: colors.ink.text,
      }),
    ),
  ),
) {
  declare Data: TableRow<'JsonCharge'>;

  override initUI(): void {
    // The icon is the same for every tier, so it is set once here and commitData leaves it alone.
    showSmallIcon(this, GOLD);
    // The whole cell is the button.
    this.Price.tappable = false;
  }

  override commitData(): void {
    const { coins_num, price } = this.Data;
    const { bonus, isFirst } = bonusOf(this.Data);
    this.First.visible = isFirst;
    this.num.text = text('recharge_zs', coins_num);
    // A bonus of 0 writes an empty text instead of skipping the line, so a cell that gets another
    // row doesn't keep the old bonus.
    this.lnum.text = bonus ? text('recharge_lz', bonus) : '';
    this.Price.label = text('recharge_rmb', price);
  }
}
