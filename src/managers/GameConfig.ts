import { loader } from '#engine/Loader';
import { Logger } from '#engine/Logger';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import type { Stage } from '#engine/Stage';
import { storage } from '#engine/Storage';
import type { LocationData } from '#data/markers';
import { settings } from '#data/settings';
import { serverListQuery, serverListUrl, userCentreScheme } from '#platform/channels';
import { paths } from './GameConfigPaths';
import { UpdateManager } from './UpdateManager';

const winWidth = 640;
const winHeight = 1136;

/** Channel packages whose heroes may be shown in another dress. */
const otherDressPackages: readonly number[] = [9, 4324, 4426];

/** What this edition is, what start-up learned from the host and the server list, and where files lie. */
export const GameConfig = {
  ...paths,

  /** The host: "wx", "qq", "android", "ios" or "pc". */
  os: settings.os,
  /** Runs inside a messenger, which brings its own window, files and fonts. */
  get isMiniGame(): boolean {
    return GameConfig.os === 'wx' || GameConfig.os === 'qq';
  },
  Version: '1.0.0',
  InternalVersion: '12',
  /** The channel id. */
  LOGIN_PLATFORM: settings.channel,
  /** The package within the channel. */
  channelType: '0',
  isDebugger: settings.isDebugger,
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

  /** Fits the game to its host and restores the player's settings on this device. */
  initialize(stage: Stage): void {
    const { isMiniGame } = GameConfig;
    stage.scaleMode = isMiniGame ? 'fixedwidth' : 'showall';
    measure(stage);
    if (isMiniGame) moveBelowNotch(stage);

    restoreSetting('setting_music', (on) => (sound.musicMuted = !on));
    restoreSetting('setting_sound', (on) => (sound.soundMuted = !on));
    restoreSetting('setting_push');
    const radio = storage.getItem('setting_radio');
    if (radio === '0') stage.frameRate = 'mouse';
    else if (radio === '1') stage.frameRate = 'fast';
    else storage.setItem('setting_radio', '1');
  },

  /** Shortly after a view was shown, removes what it has drawn itself; its pictures and texts stay. */
  refresh(view: Node): void {
    if (GameConfig.os !== 'pc') UpdateManager.instance.delayCall(view, clearDrawing, 10);
  },

  /** The address of a picture that is shown outside the engine. */
  getSpriteWithVersionPrefix: (path: string): string =>
    GameConfig.isDebugger ? loader.versioned(path) : loader.addressOf(path),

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

function measure({ clientWidth, clientHeight, width, height }: Stage): void {
  GameConfig.screenWidth = clientWidth;
  GameConfig.screenHeight = clientHeight;
  GameConfig.clientAspect = GameConfig.gameHeight / clientHeight;
  Logger.log(`Stage宽：======${width}, Stage高：======${height}`);
  Logger.log(`屏幕宽：======${clientWidth}, 屏幕高：======${clientHeight}`);
  Logger.log(`游戏宽：======${GameConfig.gameWidth}, 游戏高：======${GameConfig.gameHeight}`);
  Logger.log(`游戏縮放比例：======${GameConfig.gameScale}\n`);
  Logger.log(`游戏高度比例：======${GameConfig.designAspect}\n`);
  Logger.log(`DOM前端与设计高度比例：======${GameConfig.clientAspect}\n`);
}

/** Mini games fill the screen's width, so the rest of a high screen is shared between top and bottom. */
function moveBelowNotch(stage: Stage): void {
  const { clientWidth, clientHeight } = stage;
  const rest = clientHeight - (winHeight * clientWidth) / winWidth;
  stage.y = rest / 2 + (clientHeight > 2 * clientWidth ? 100 : 0);
}

/** A setting is on until the player turns it off. A value that nobody wrote changes nothing. */
function restoreSetting(key: string, apply?: (on: boolean) => void): void {
  const value = storage.getItem(key);
  if (value === undefined) storage.setItem(key, '1');
  if (value === undefined || value === '0' || value === '1') apply?.(value !== '0');
}

function clearDrawing(this: Node): void {
  this.graphics.clear();
}
