import { activityConditions } from '#data/activityConditions';
import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';
import { StringHelper } from './StringHelper';

type Condition = Pick<TableRow<'JsonOpenConditions'>, 'open_point' | 'open_floor'>;

/** Whether the player has the level that opens a feature or, where none is named, has passed the floor. */
export function isOpen({ open_point: level, open_floor: floor }: Condition): boolean {
  const { userValue } = DataManager;
  return level > 0 ? userValue.level >= level : userValue.floor_star >= floor;
}

/** The same by the condition's id, which can also name a day of the server; what no table knows stays closed. */
export function isFeatureOpen(id: number): boolean {
  const condition = DataManager.getJsonItem('JsonOpenConditions', id);
  return (
    condition !== undefined && isOpen(condition) && condition.open_day <= DataManager.userValue.start_day
  );
}

/** Whether the player has come far enough for an activity; some are for everybody. */
export const isActivityOpen = (activityId: number): boolean => {
  const condition = activityConditions[activityId];
  return condition === undefined || isFeatureOpen(condition);
};

/** Why a feature is still closed; empty once it is open. */
export const refusalOf = (id: number): string =>
  isFeatureOpen(id)
    ? ''
    : StringHelper.unicodeDecode(DataManager.getJsonItem('JsonOpenConditions', id)?.point_out ?? '');

/** What opens a module, or a part of it. */
export const conditionOf = (module: string, index = 0): TableRow<'JsonOpenConditions'> | undefined =>
  Object.values(DataManager.getJson('JsonOpenConditions')).find(
    (condition) => condition.module_name === module && condition.index === index,
  );
