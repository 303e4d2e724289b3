import { qualitySkin } from '#controls/kit';
import type { Image } from '#engine/Image';
import { image } from '#engine/layout';
import { iconOf, type ItemKey, itemOf } from '#helpers/items';

/** A currency beside an amount, on the colour of its quality; `showSmallIcon` fills it. */
export const smallIcon = (size: number) =>
  image('Border', { width: size, height: size }, image('Icon', { width: size, height: size }));

export function showSmallIcon({ Border, Icon }: { Border: Image; Icon: Image }, key: ItemKey): void {
  const item = itemOf(key);
  Border.skin = item ? qualitySkin('item_bg', item.quality) : '';
  Icon.skin = item ? iconOf(item) : '';
}
