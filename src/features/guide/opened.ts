import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';

/** What opened when the player rose above a level. */
export function openedAbove(before: number): TableRow<'JsonOpenConditions'>[] {
  const { level } = DataManager.userValue;
  return Object.values(DataManager.getJson('JsonOpenConditions')).filter(
    ({ open_point }) => open_point > before && open_point <= level,
  );
}
