/*
 * Shows one throwable item as a selectable cell with its icon, remaining count and a word for its
 * chance. `commitData` derives all of it from `Data`, so a changed selection or count shows only
 * after the data is committed again.
 */
import type { CatchItemData } from '#data/popupRecords';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { dialog, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { colors, kit, softText } from '#controls/kit';

/** Better things catch more often. */
const chances = [
  'catch_low',
  'catch_low',
  'catch_fair',
  'catch_fair',
  'catch_good',
  'catch_good',
  'catch_best',
] as const;

/** Something to throw at a hero, how many of it are left, and how well it catches. */
export class CatchItemRender extends viewOf(
  dialog(
    'CatchItemRender',
    { width: 82, height: 134, tappable: true },
    view('Item', GoodsItemRender, { x: 2, y: 2, scale: 0.78 }),
    image('Select', { x: 0, y: 0, width: 82, height: 82, skin: kit('select') }),
    softText('Num', { centerX: 0, top: 84 }),
    softText('Range', { centerX: 0, bottom: 0, fontSize: 18 }),
  ),
) {
  declare Data: CatchItemData;

  override initUI(): void {
    this.Item.IsShow = false;
  }

  override commitData(): void {
    const { isSelect, catchItem } = this.Data;
    const { itemId: id = 0, num = 0 } = catchItem ?? {};
    // The icon gets a fixed number of 1; what is really left stands in `Num`.
    this.Item.Data = new ResourceValue({ bid: ResourceType.CatchItemBid, id, num: 1 });
    this.Select.visible = isSelect;
    const quality = DataManager.getJsonItem('JsonItemCatch', id)?.quality ?? 1;
    // Quality counts from 1: 3 reads index 2, `catch_fair`. Without a row it is 1, `catch_low`,
    // and 8 lies past the list and gives `catch_best`.
    this.Range.text = text(chances[quality - 1] ?? 'catch_best');
    this.Num.text = `x${num}`;
    this.Num.color = colors.paper[num > 0 ? 'good' : 'bad'];
  }
}
