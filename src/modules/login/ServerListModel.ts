/*
 * Turns the downloaded server list into the settings in GameConfig, the servers, their groups and
 * one chosen server. loadChannel starts this from DataManager, and onLoadChannel ends it by
 * calling SetChannelData. That method also serves a later choice: it points GameConfig at the
 * server and sends SELECT_CHANNEL.
 */
import type { ServerList } from '#data/ServerList';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { type BigServerData, ChannelData, groupServers } from './ChannelData';
import { LoginConst, type LoginEvents } from './LoginConst';

/** The game servers, and the one that the player has chosen. */
export class ServerListModel extends Model<LoginEvents> {
  /** The chosen server. */
  readonly channelData = new ChannelData();
  channelList: readonly ChannelData[] = [];
  #groups: readonly BigServerData[] = [];
  #recent: readonly ChannelData[] = [];

  loadChannel(): void {
    if (DataManager.channelJson) this.onLoadChannel(DataManager.channelJson);
  }

  /** Takes over the list and chooses the server entered last, or else the newest one. */
  onLoadChannel({ dataset }: ServerList): void {
    GameConfig.isPay = Boolean(dataset.pay);
    GameConfig.isVip = Boolean(dataset.vip);
    GameConfig.isSkip = Boolean(dataset.skip);
    // From here on a missing value leaves the setting as it was, whereas a missing pay, vip or
    // skip above switches it off. For serrange, 0 counts as missing too.
    GameConfig.isFeeback = Boolean(dataset.isfeeback ?? GameConfig.isFeeback);
    GameConfig.serRange = dataset.serrange || GameConfig.serRange;
    GameConfig.preHost = dataset.prehost ?? GameConfig.preHost;
    GameConfig.chargeUrl = dataset.chargeurl ?? GameConfig.chargeUrl;

    const levels = DataManager.nearChannelJson ?? {};
    this.channelList = (dataset.data ?? []).map(ChannelData.from);
    // The keys are server ids, so a server counts as entered even at level 0.
    this.#recent = this.channelList.filter(({ serverId }) => Object.hasOwn(levels, serverId));
    // These are the same objects as in channelList, so the level shows there too.
    for (const server of this.#recent) server.userLevel = levels[server.serverId]!;
    this.#groups = groupServers(this.channelList, GameConfig.serRange);
    // Without an entered server, the lookup finds nothing and the newest is taken; if no server
    // has flag 1 either, the choice stays unchanged.
    this.SetChannelData(this.GetChannelById(levels['defaultServer']) ?? this.newChannelData);
  }

  SetChannelData(server: ChannelData | undefined): void {
    if (!server) return;
    // Copied into the one lasting object, so whoever holds channelData sees the new choice. The
    // level is reset in this copy only; the event carries the server itself.
    Object.assign(this.channelData, server, { userLevel: 0 });
    GameConfig.host = server.host;
    GameConfig.port = server.port;
    GameConfig.usercenterHost = `${server.host}:${server.ucPort}`;
    this.dispatchEvent(LoginConst.SELECT_CHANNEL, [server]);
  }

  /** The newest server. */
  get newChannelData(): ChannelData | undefined {
    return this.channelList.findLast(({ flag }) => flag === 1);
  }
  GetChannelById(id: number | undefined): ChannelData | undefined {
    return this.channelList.find((server) => server.id === id);
  }
  getChannelByServerId(serverId: number | string): ChannelData | undefined {
    // Ids are compared as text, so 14 and "14" find the same server.
    return this.channelList.find((server) => server.serverId === String(serverId));
  }
  /** Servers that were entered from this device before. */
  GetChannelWithLevel(): readonly ChannelData[] {
    return this.#recent;
  }
  /** In ascending order. */
  GetBigServerList(): readonly BigServerData[] {
    return this.#groups;
  }
}
