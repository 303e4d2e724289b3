import type { BattleUserValue } from '#data/messages/modules/battle';
import { GlobalConst } from '#managers/GlobalConst';
import { ModuleManager } from '#managers/ModuleManager';

/** The server that a player comes from; empty when nobody knows it, and in story battles, which take place on none. */
export function serverOf(user?: BattleUserValue): string {
  if (!user || GlobalConst.PlotBattle) return '';
  const name = ModuleManager.getModelByName('Login')?.getChannelByServerId(user.serverId)?.name;
  return name ? `S${user.serverId}-${name}` : '';
}
