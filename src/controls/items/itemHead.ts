/*
 * Lays out the head of an item description, a framed picture with the name and a longer text
 * beside it, and fills it from an item key. The layout only gives names to its nodes; the filling
 * function takes those nodes and looks the item up once.
 */
import { box, image, label, type Props } from '#engine/layout';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { iconOf, type ItemKey, itemOf } from '#helpers/items';
import { colors, ground, qualityColor, qualitySkin } from '../kit';
import { fit } from './itemCell';

/** An item's picture, its name, and beside them what it is good for; `showItemHead` fills it. */
export const itemHead = (props: Props<Node> = {}) =>
  box(
    '',
    { height: 120, ...props },
    ground('row'),
    image(
      'Border',
      { left: 14, centerY: 0, width: 92, height: 92 },
      image('Icon', { width: 92, height: 92 }),
    ),
    label('Name', { left: 122, top: 14, fontSize: 24, bold: true }),
    label('Introduce', {
      left: 122,
      right: 16,
      top: 50,
      fontSize: 20,
      color: colors.paper.soft,
      wrap: true,
      leading: 4,
    }),
  );

interface ItemHead {
  Border: Image;
  Icon: Image;
  Name: Label;
  Introduce: Label;
}

export function showItemHead({ Border, Icon, Name, Introduce }: ItemHead, key: ItemKey): void {
  const item = itemOf(key);
  // An unknown key gets the frame of quality 1 and empty texts, so nothing stays of an item shown
  // before.
  Border.skin = qualitySkin('item_bg', item?.quality ?? 1);
  Icon.skin = item ? iconOf(item) : '';
  Name.text = item?.name ?? '';
  Name.color = qualityColor(item?.quality ?? 1, 'paper');
  // The name starts at 122, so 140 leaves 18 free at the right. The width is the parent's, so the
  // label must already stand in its box.
  fit(Name, Name.parent!.width - 140, [24, 18]);
  Introduce.text = item?.info ?? '';
}
