import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';

const SIZE = 5;

/** The bosses that the player can fight: the highest one that their level reaches, and those just before it. */
export function bossesInReach(): TableRow<'JsonCrusadeBoss'>[] {
  const { level } = DataManager.userValue;
  return Object.values(DataManager.getJson('JsonCrusadeBoss'))
    .filter(({ need_role_level }) => need_role_level <= level)
    .slice(-SIZE);
}
