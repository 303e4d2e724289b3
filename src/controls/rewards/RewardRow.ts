/*
 * Fills a row with the icon, name and count of one reward, on a border in the colour of its
 * quality. `draw` gets the item and the value; the count comes from `countOf`, which keeps the
 * minus of a resource given away and leaves the rest to `timesOf`.
 */
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { iconOf, type Item } from '#helpers/items';
import { fit, itemCell } from '../items/itemCell';
import { timesOf } from '../items/lineCell';
import { ground, numberText, qualityColor, qualitySkin } from '../kit';

/** One received item, large enough to be enjoyed. The room beside it is for its jump into view. */
export class RewardRow extends itemCell(
  viewOf(
    dialog(
      'RewardRow',
      { width: 450, height: 56, anchorX: 0.5, anchorY: 0.5 },
      ground('row', { left: 10, right: 10 }),
      image(
        'Border',
        { left: 18, centerY: 0, width: 48, height: 48 },
        image('Icon', { width: 48, height: 48 }),
      ),
      label('Name', { left: 80, centerY: 0, bold: true }),
      numberText('Num', { right: 30, centerY: 0, fontSize: 24 }),
    ),
  ),
) {
  /**
   * Without an item the images and the name are emptied, so a reused row keeps nothing of its
   * former item; the count still shows.
   */
  override draw(item: Item | undefined, value: ResourceValue): void {
    this.Border.skin = item ? qualitySkin('item_bg', item.quality) : '';
    this.Icon.skin = item ? iconOf(item) : '';
    this.Num.text = countOf(value);
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'paper');
    // Must follow the count, whose width it subtracts: a count 60 wide leaves 450 - 130 - 60 = 260
    // for the name.
    fit(this.Name, this.width - 130 - this.Num.textWidth, [24, 18]);
  }
}

/** Exchanges also show what was given for the reward. */
const countOf = (value: ResourceValue): string =>
  value.num < 0 && value.bid === ResourceType.ResourceBid ? String(value.num) : timesOf(value);
