import type { GameServer } from '#data/ServerList';
import { text } from '#helpers/text';

/** One game server. */
export class ChannelData {
  /** Running number, by which servers are grouped. */
  id = 0;
  /** How the server itself and other players call it. */
  serverId = '';
  name = '';
  host = '';
  port = 0;
  chatPort = 0;
  /** Port of the user centre beside it. */
  ucPort = 0;
  /** 1 marks a new server. */
  flag = 0;
  /** The player's level when this device entered it last; 0 for never. */
  userLevel = 0;

  static from(row: GameServer): ChannelData {
    const { id, serverid, name, host, port, chatport: chatPort, ucport: ucPort, flag } = row;
    const fields = { id, serverId: String(serverid), name, host, port, chatPort, ucPort, flag };
    return Object.assign(new ChannelData(), fields);
  }
}

/** Servers with neighbouring numbers, under one tab of the server choice. */
export interface BigServerData {
  name: string;
  list: ChannelData[];
  selected: boolean;
}

/** Groups that span `range` numbers each, in ascending order. */
export function groupServers(servers: readonly ChannelData[], range: number): BigServerData[] {
  const groups = new Map<number, BigServerData>();
  for (const server of servers) {
    const number = Math.ceil(server.id / range);
    const group = groups.get(number) ?? { name: nameOf(number, range), list: [], selected: false };
    group.list.push(server);
    groups.set(number, group);
  }
  return [...groups].sort(([a], [b]) => a - b).map(([, group]) => group);
}

const nameOf = (group: number, range: number): string =>
  text('login_bigserverrangelabel', (group - 1) * range + 1, group * range);
