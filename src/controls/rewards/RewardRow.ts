import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { box, dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, type Item } from '#helpers/items';
import { fit, itemCell } from '../items/itemCell';
import { timesOf } from '../items/lineCell';
import { ground, numberText, qualityColor, qualitySkin } from '../kit';

/** One received item, large enough to be enjoyed. */
export class RewardRow extends itemCell(
  viewOf(
    dialog(
      'RewardRow',
      { width: 430, height: 56, anchorX: 0.5, anchorY: 0.5 },
      ground('row'),
      image(
        'Border',
        { left: 8, centerY: 0, width: 48, height: 48 },
        image('Icon', { width: 48, height: 48 }),
      ),
      label('Name', { left: 70, centerY: 0, bold: true }),
      box(
        '',
        { right: 20, centerY: 0, height: 56 },
        numberText('Num', { right: 0, centerY: 0, fontSize: 24 }),
      ),
    ),
  ),
) {
  override draw(item: Item | undefined, value: ResourceValue): void {
    this.Border.skin = item ? qualitySkin('item_bg', item.quality) : '';
    this.Icon.skin = item ? iconOf(item) : '';
    this.Num.text = countOf(value);
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'paper');
    fit(this.Name, this.width - 110 - this.Num.textWidth, [24, 18]);
  }
}

/** Exchanges also show what was given for the reward. */
const countOf = (value: ResourceValue): string =>
  value.num < 0 && value.bid === ResourceType.ResourceBid ? String(value.num) : timesOf(value);
