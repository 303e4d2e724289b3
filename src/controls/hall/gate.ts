import type { TableRow, TextKey } from '#data/content';
import { FLOOR_BASE } from '#data/floors';
import { refusalAt } from '#data/gates';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';

type Condition = TableRow<'JsonOpenConditions'>;

/** How many floors the player has passed; none before the idle floors are known. */
function floorsPassed(): number {
  const floor = ModuleManager.getModelByName('HangupThree')?.curFloorValue?.floor;
  return floor ? floor - FLOOR_BASE - 1 : 0;
}

/** What a closed card says: the goal, the day, or both, as `time_desc` tells them. */
export function closedTexts({ open_day, open_point, open_floor }: Condition, timeDesc: string): string[] {
  const { level, start_day } = DataManager.userValue;
  const texts = timeDesc.split('|').map((part) => StringHelper.unicodeDecode(part));
  // Without a day a level decides alone; with one the floors are named, too.
  const lacksFloors = (open_day > 0 || open_point === 0) && floorsPassed() < open_floor;
  const lacksGoal = level < open_point || lacksFloors;
  if (open_day === 0) return lacksGoal ? texts : [];
  return texts.filter((_, index) => (index === 0 ? lacksGoal : start_day < open_day));
}

/** Why a tap on a card opens nothing. */
export function refusal(condition: Condition): TextKey | undefined {
  const { level, start_day } = DataManager.userValue;
  return refusalAt(condition, start_day, level, floorsPassed());
}
