import type { BattleUserValue } from '#data/messages/modules/battle';
import { ModuleManager } from '#managers/ModuleManager';

/** The server that a player comes from; empty when nobody knows it. */
export function serverOf(user?: BattleUserValue): string {
  const name = user && ModuleManager.getModelByName('Login')?.getChannelByServerId(user.serverId)?.name;
  return name ? `S${user.serverId}-${name}` : '';
}
