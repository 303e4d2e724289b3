/*
 * Draws two kinds of cell for a hero's favour: a level with the attribute it adds, and a food with
 * what giving it brings. Each cell takes its record as `Data` and fills its labels from it in
 * `commitData`. Neither listens to events or changes anything outside itself.
 */
import { fit } from '#controls/items/itemCell';
import { colors, numberText, outline, qualityColor, qualitySkin, softText } from '#controls/kit';
import type { FoodValue } from '#data/messages/food';
import type { HeroIntimacyData } from '#data/popupRecords';
import { dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { heroStatName } from '#helpers/attributes';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** What a level of favour brings; those ahead are grey. */
export class FormationIntimacyAttrItemRender extends viewOf(
  dialog(
    'FormationIntimacyAttrItemRender',
    { width: 240, height: 34 },
    softText('Level', { left: 6, centerY: 0 }),
    softText('AttrName', { left: 76, centerY: 0 }),
    numberText('Num', { left: 138, centerY: 0, fontSize: 20 }),
  ),
) {
  declare Data: HeroIntimacyData;

  override commitData(): void {
    const { level, attrId, value, curLevel } = this.Data;
    this.Level.text = text('develop_favourLevel', level);
    this.AttrName.text = heroStatName(attrId);
    this.Num.text = `+${value}`;
    this.Num.color = colors.paper.good;
    // The current level itself counts as reached: with `curLevel` 3, level 3 is drawn fully and
    // level 4 at half opacity.
    this.alpha = curLevel < level ? 0.5 : 1;
  }
}

/** Food that can be given. */
export class FormationIntimacyFoodItemRender extends viewOf(
  dialog(
    'FormationIntimacyFoodItemRender',
    { width: 140, height: 72 },
    image('Redn', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('Name', { centerX: 0, top: 10, bold: true, ...outline(3) }),
    label('AddNum', { centerX: 0, top: 40, fontSize: 18, color: colors.ink.good, ...outline(2) }),
  ),
) {
  declare Data: FoodValue;

  override commitData(): void {
    const { foodId, num } = this.Data;
    const row = DataManager.getJsonItem('JsonFood', foodId);
    // A food without a row in the table leaves the cell blank, and its name takes the colour of
    // quality 1.
    this.Redn.skin = row ? qualitySkin('item_bg', row.quality) : '';
    // The count is added only above one: 3 gives the name followed by "x3", 1 gives the bare name.
    this.Name.text = row ? row.name + (num > 1 ? `x${num}` : '') : '';
    this.Name.color = qualityColor(row?.quality ?? 1, 'ink');
    fit(this.Name, 130, [20, 16]);
    this.AddNum.text = row ? text('formation_herointimacylabel', row.award_gifts) : '';
  }
}
