/*
 * Draws one row of the picker's left-hand list: the icon on a ground that follows the item's
 * quality, and the name in that quality's colour. The row holds no choice of its own. commitData
 * reads goodsId and selected from Data, so the picker changes the entry and refreshes the list to
 * move the mark.
 */
import { fit } from '#controls/items/itemCell';
import { colors, heading, kit, qualityColor, qualitySkin } from '#controls/kit';
import { ResourceType } from '#data/ResourceType';
import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, itemOf } from '#helpers/items';
import type { CityGoodsSelectData } from './CityGoodsSelectData';

/** A drawing or prescription that the player has learnt. */
export class CityDrawingSelectItemRender extends viewOf(
  dialog(
    'CityDrawingSelectItemRender',
    { width: 200, height: 72 },
    image('Border', { left: 0, right: 0, top: 0, bottom: 0, skin: kit('row') }),
    image('Light', { left: 10, centerY: 0, width: 52, height: 52 }, image('Icon', { width: 52, height: 52 })),
    heading('Name', { left: 70, centerY: 0, fontSize: 22, color: colors.paper.text }),
  ),
) {
  declare Data: CityGoodsSelectData;

  override commitData(): void {
    const item = itemOf({ bid: ResourceType.DirectBid, id: this.Data.goodsId });
    // Set before the early return, so a row whose item isn't found still shows whether it is
    // chosen.
    this.Border.skin = kit(this.Data.selected ? 'row_selected' : 'row');
    if (!item) return;
    this.Light.skin = qualitySkin('item_bg', item.quality);
    this.Icon.skin = iconOf(item);
    this.Name.text = item.name;
    this.Name.color = qualityColor(item.quality, 'paper');
    // The name starts at 70 in a row 200 wide, so 122 leaves 8 free at the right.
    fit(this.Name, 122, [22, 17]);
  }
}
