/*
 * Draws one choice as an item cell with a check mark and the number owned. The owner passes the
 * item and its selection together in `Data`, and each change redraws all of it.
 */
import type { ResourceValue } from '#data/messages/common';
import { dialog, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ownedOf } from '#helpers/items';
import { text } from '#helpers/text';
import { colors, ground, kit, paperText } from '../kit';
import { GoodsItemRender } from './GoodsItemRender';

export interface ItemChoice {
  value: ResourceValue;
  selected: boolean;
}

/** One of several items of which the player uses one, and how many of it there are. */
export class ItemChoiceRender extends viewOf(
  dialog(
    'ItemChoiceRender',
    { width: 140, height: 156 },
    ground('row'),
    view('Goods', GoodsItemRender, { x: 20, y: 10 }),
    image('Select', { skin: kit('checked'), right: 6, top: 4, tappable: false }),
    paperText('Num', { centerX: 0, bottom: 10, fontSize: 20 }),
  ),
) {
  declare Data: ItemChoice;

  override initUI(): void {
    // Turns off the cell's own tap, which would open the item's detail.
    this.Goods.IsShow = false;
  }

  override commitData(): void {
    const { value, selected } = this.Data;
    this.Goods.Data = value;
    this.Select.visible = selected;
    // The count comes from what the player owns, not from the value's `num`; 0 is still written,
    // in the bad colour.
    const owned = ownedOf(value);
    this.Num.text = `${text('city_num')}：${owned}`;
    this.Num.color = colors.paper[owned > 0 ? 'good' : 'bad'];
  }
}
