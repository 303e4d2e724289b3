import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { hidePage } from './page';

/** Leads to the player's guild, or to the list of all for those without one. Where that is shown already, it stays. */
export function openGuild(): void {
  hidePage();
  const name = DataManager.userValue.family_id > 0 ? 'UnionJoin' : 'Union';
  ModuleManager.openByClass(name, undefined, false, false, false);
}
