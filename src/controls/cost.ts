import type { ResourceValue } from '#data/messages/common';
import type { Label } from '#engine/Label';
import { itemOf, ownedOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { colors, qualityColor, type Ground } from './kit';

type Cost = Pick<ResourceValue, 'bid' | 'id' | 'num'>;

/**
 * Writes what something takes: "3/5", green when the player has enough and red when not, and the item's name into a
 * label of its own if there is one. Tells whether it can be paid; without a cost the labels are emptied.
 */
export function showCost(
  cost: Cost | undefined,
  { count, name }: { count: Label; name?: Label },
  on: Ground = 'paper',
): boolean {
  const item = cost && itemOf(cost);
  if (name) Object.assign(name, { text: item?.name ?? '', color: qualityColor(item?.quality ?? 1, on) });
  const owned = cost ? ownedOf(cost) : 0;
  const needed = cost?.num ?? 0;
  const { formatNumber } = StringHelper;
  count.text = cost ? `${formatNumber(owned)}/${formatNumber(needed)}` : '';
  count.color = colors[on][owned >= needed ? 'good' : 'bad'];
  return owned >= needed;
}
