import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { iconOf, itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';

/** Shows what the idle fight on a floor brings of each resource; `write` gets the count of an hour. */
export function showIncome(
  floor: number,
  places: readonly (readonly [icon: Image, count: Label])[],
  write: (hourly: number) => string,
): void {
  const income = DataManager.getJsonItem('JsonHangupDrop', floor)?.drop_fix_hour;
  const values = ResourceHelper.itemStrToValue(income) ?? [];
  for (const [index, [icon, count]] of places.entries()) {
    const value = values[index];
    const item = value && itemOf(value);
    icon.skin = item ? iconOf(item) : '';
    count.text = value ? write(value.num) : '';
  }
}
