/*
 * Draws one row of the picker's right-hand list. Name and quality come from the recipe's row and
 * the icon from the item with the same id, so a recipe still gets its name when the item isn't
 * found. The line below the name appears when the master's level is under what the recipe needs.
 */
import { fit } from '#controls/items/itemCell';
import { colors, ground, heading, kit, qualityColor, qualitySkin, softText } from '#controls/kit';
import { dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import type { CityGoodsSelectData } from './CityGoodsSelectData';
import { masterAt, recipeOf } from './crafts';

/** Something that can be made, and which master it takes when the present one is not good enough. */
export class CityGoodsSelectItemRender extends viewOf(
  dialog(
    'CityGoodsSelectItemRender',
    { width: 284, height: 84 },
    ground('row'),
    image('Select', { left: 0, right: 0, top: 0, bottom: 0, skin: kit('row_selected') }),
    image(
      'Border',
      { left: 12, centerY: 0, width: 60, height: 60 },
      image('Icon', { width: 60, height: 60 }),
    ),
    heading('Name', { left: 84, top: 14, fontSize: 22 }),
    softText('Level', { left: 84, top: 46, color: colors.paper.bad }),
  ),
) {
  declare Data: CityGoodsSelectData;

  override commitData(): void {
    const { craft, goodsId, selected } = this.Data;
    this.Select.visible = selected;
    const row = recipeOf(craft, goodsId);
    if (!row) return;
    const item = itemOf({ bid: craft.product, id: goodsId });
    this.Border.skin = qualitySkin('item_bg', row.quality);
    // Assigned in either case, so that a picture from an earlier Data isn't left standing.
    this.Icon.skin = item ? iconOf(item) : '';
    this.Name.text = StringHelper.unicodeDecode(row.name);
    this.Name.color = qualityColor(row.quality, 'paper');
    fit(this.Name, 188, [22, 18]);
    // A master who isn't known yet counts as level 0. At the forge, with a master of level 2 and
    // need_mlevel 3, masterAt looks up "2_3" and its name is shown; with a master of level 3
    // nothing is looked up.
    const isTooLow = (craft.master()?.level ?? 0) < row.need_mlevel;
    const needed = isTooLow ? masterAt(craft, row.need_mlevel) : undefined;
    this.Level.text = needed ? text('city_need') + StringHelper.unicodeDecode(needed.name) : '';
  }
}
