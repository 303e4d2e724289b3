import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { iconOf, itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';

/** What an hour of the idle fight on a floor brings, before the player's bonuses. */
export function floorIncome(floor: number): ResourceValue[] {
  const income = DataManager.getJsonItem('JsonHangupDrop', floor)?.drop_fix_hour;
  return ResourceHelper.itemStrToValue(income) ?? [];
}

/** By how many percent the player earns more silver and experience. */
export function incomeBonuses(): { silver: number; exp: number } {
  const { vip, mcard } = DataManager.userValue;
  const rights = DataManager.getJsonItem('JsonVip', vip);
  return { silver: percent(rights?.hang_up_gold_coin), exp: percent(rights?.hang_up_experience) + mcard };
}

/** What the player earns in an hour on a floor. */
export function hourlyIncome(floor: number): ResourceValue[] {
  const { silver, exp } = incomeBonuses();
  const bonuses: Partial<Record<number, number>> = {
    [ResourceType.SilverID]: silver,
    [ResourceType.ExpID]: exp,
  };
  const income = floorIncome(floor);
  for (const value of income) value.num = Math.floor((value.num * (100 + (bonuses[value.id] ?? 0))) / 100);
  return income;
}

/** Shows resources and how much there is of each; `write` gets the count. */
export function showIncome(
  values: readonly ResourceValue[],
  places: readonly (readonly [icon: Image, count: Label])[],
  write: (hourly: number) => string,
): void {
  for (const [index, [icon, count]] of places.entries()) {
    const value = values[index];
    const item = value && itemOf(value);
    icon.skin = item ? iconOf(item) : '';
    count.text = value ? write(value.num) : '';
  }
}

/** Rounded down, but not for what can't be written exactly as a part of 1. */
const percent = (share = 0): number => Math.floor(100 * share + 1e-6);
