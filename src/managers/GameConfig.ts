import type { LocationData } from '#data/LocationData';
import { settings } from '#data/settings';
import { serverListQuery, serverListUrl, userCentreScheme } from '#platform/channels';
import { paths } from './GameConfigPaths';

const winWidth = 640;
const winHeight = 1136;

/** Channel packages whose heroes may be shown in another dress. */
const otherDressPackages: readonly number[] = [9, 4324, 4426];

/** What this edition is, what start-up learned from the host and the server list, and where files lie. */
export const GameConfig = {
  ...paths,

  /** The host: "wx", "qq", "android", "ios" or "pc". */
  os: settings.os,
  Version: '1.0.0',
  InternalVersion: '12',
  /** The channel id. */
  LOGIN_PLATFORM: settings.channel,
  /** The package within the channel. */
  channelType: '0',
  isDebugger: false,
  DATASET: 'cn',
  LANGUAGE: 'cn',
  isCloseTest: false,

  host: settings.gameHost,
  port: 10000,
  usercenterHost: settings.userCentre,
  /** Base address of the notice, verification-code and recommendation services. */
  preHost: '',
  /** Base address of the device-data upload. */
  chargeUrl: '',
  signKey: settings.signKey,
  MD5_KEY: settings.loginKey,
  QQMapKey: settings.tencentMapKey,
  GaoDeMapKey: settings.amapKey,

  /** The host's client area in its own pixels. */
  screenWidth: 0,
  screenHeight: 0,
  /** The design size. */
  winWidth,
  winHeight,
  /** The size that every view and layer takes. */
  gameWidth: winWidth,
  gameHeight: winHeight,
  gameScale: 1,
  /** Above 1 full-screen views widen themselves by it. */
  designAspect: 1,
  clientAspect: 1,

  /** Whether message bodies are written to the log. */
  isOpenLogger: true,
  /** Whether the connections report their frames as events. */
  isSocketLogger: false,

  isPay: true,
  isVip: true,
  isFeeback: true,
  isSkip: false,
  /** Servers in one group of the server choice. */
  serRange: 10,
  geoLocationPos: undefined as LocationData | undefined,
  /** The music to go on with after a battle. */
  curMusic: '',

  getChannelParam: () => serverListQuery(GameConfig.os, GameConfig.LOGIN_PLATFORM, GameConfig.Version),
  getChannelList: () => serverListUrl(GameConfig.LOGIN_PLATFORM),
  usercenterUrl: (path: string) =>
    `${userCentreScheme(GameConfig.LOGIN_PLATFORM)}://${GameConfig.usercenterHost}/${path}`,

  getHeroBreandImagePath(name: string | number): string {
    const { isVip, LOGIN_PLATFORM: channel, channelType } = GameConfig;
    const otherDress =
      channel === 'temp_pc' ||
      (channel === 'corvane_h5' && otherDressPackages.includes(Number.parseInt(channelType)));
    return `sprites/HeroBreand${!isVip && otherDress ? '_v' : ''}/${name}.png`;
  },
};
