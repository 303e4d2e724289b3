import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';
import { isBuilt } from '#controls/hud/built';

/** What opened when the player rose above a level. Nothing is announced behind a door that doesn't open yet. */
export function openedAbove(before: number): TableRow<'JsonOpenConditions'>[] {
  const { level } = DataManager.userValue;
  return Object.values(DataManager.getJson('JsonOpenConditions')).filter(
    ({ open_point, module_name }) => open_point > before && open_point <= level && isBuilt(module_name),
  );
}
