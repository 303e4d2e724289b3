import { ModuleManager } from '#managers/ModuleManager';

/** The name of a game server by the id that players' records carry; empty when the server list lacks it. */
export const serverName = (serverId: number | string): string =>
  ModuleManager.getModelByName('Login')?.getChannelByServerId(serverId)?.name ?? '';
