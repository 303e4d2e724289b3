import { ModuleManager } from '#managers/ModuleManager';

/** The name of a game server by the id that players' records carry; empty when the server list lacks it. */
export const serverName = (serverId: number | string): string =>
  ModuleManager.getModelByName('Login')?.getChannelByServerId(serverId)?.name ?? '';

/** The same with its number, where players of several servers meet: "S12-江东猛虎". */
export function numberedServer(serverId: number | string): string {
  const name = serverName(serverId);
  return name && `S${serverId}-${name}`;
}
