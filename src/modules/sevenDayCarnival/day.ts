/*
 * Gives the pages access to the model of the open module and to the achievements of its shown day.
 * Without a module or a reply there is no model or day to read, so callers have to cope with
 * undefined.
 */
import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { SevenDayModel } from './SevenDayModel';

export const carnival = (): SevenDayModel | undefined =>
  ModuleManager.getModuleByName('SevenDayCarnival')?.model as SevenDayModel | undefined;

/** The achievements that belong to a reward set of the shown day, by their numbers in it. */
export function achievementsOf(set: 1 | 2): Map<number, TableRow<'JsonAchievement'>> {
  const { sDay = 0, sevenCarni } = carnival() ?? {};
  // A day has a row for each suit; the reply tells which one applies.
  const row = Object.values(DataManager.getJson('JsonSevenCarnival')).find(
    ({ day, minor_type }) => day === sDay && minor_type === sevenCarni?.suitId,
  );
  const group = set === 1 ? row?.id3 : row?.id4;
  const stages = Object.values(DataManager.getJson('JsonAchievement')).filter(({ ac_id }) => ac_id === group);
  // Keyed by ac_id_b, which the ids of the reply's entries are matched against.
  return new Map(stages.map((stage) => [stage.ac_id_b, stage]));
}
