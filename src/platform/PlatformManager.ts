import { host } from '#engine/host';
import { Logger } from '#engine/Logger';
import { retry } from '#engine/Retry';
import { sound } from '#engine/Sound';
import { storage } from '#engine/Storage';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { platform as usedByCore } from '#managers/apis/platform';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { offersAdverts } from './channels';
import type { Advert, IPlatform } from './IPlatform';
import { readObject, textOf } from './outside';

/** Hosts that bring something of their own; a web page needs none. */
const hosts: Partial<Record<string, () => Promise<IPlatform>>> = {
  android: async () => (await import('./hosts/TolvinaAndroidPlatform')).TolvinaAndroidPlatform.Create(),
  wx: async () => (await import('./hosts/WechatPlatform')).WechatPlatform.Create(),
  qq: async () => (await import('./hosts/QqPlatform')).QqPlatform.Create(),
};

const hostNames: ReadonlySet<string> = new Set(['wx', 'qq', 'android', 'ios', 'pc']);

/** The advert turntable: the only kind of advert that belongs to an activity. */
const TURNTABLE = 4;

const deviceFields = [
  'appid',
  'versionid',
  'apptype',
  'devicetype',
  'deviceversion',
  'mac',
  'channelType',
  'platform',
  'platform_id',
] as const;

/** Speaks with the host that the game runs in, and knows what it has told about device and channel. */
class Bridge {
  udid = '';
  appid = 'com.vorto.zuq.pc';
  versionid = '1.0.0';
  apptype = 'h5';
  devicetype = '';
  deviceversion = '';
  mac = '02:00:00:00:00:00';
  /** The channel id. */
  platform = '';
  /** Name of the package that is installed. */
  platform_id = 'temp_pc';
  /** Digest of the device's number. */
  imei = '';
  Idfa = '';
  muid = '';
  oaid = '';
  track_id = '';
  android_id = '';
  android_idy = '';

  #host: IPlatform | undefined;

  /** Number of the package within the channel. */
  get channelType(): string {
    return GameConfig.channelType;
  }
  set channelType(type: string) {
    GameConfig.channelType = type;
  }

  /** Fires "onPlatformInitComplete" on the global model once the host has told where the game runs. */
  Initialize(): void {
    Object.assign(usedByCore, {
      Logout: () => this.Logout(),
      Pay: (...order: Parameters<Bridge['Pay']>) => this.Pay(...order),
    });
    const load = hosts[GameConfig.os];
    if (load) void this.#start(load);
    else GlobalModel.instance.dispatchEvent('onPlatformInitComplete');
  }

  Login(param = ''): void {
    this.#host?.PlatformLogin(param);
  }
  Logout(): void {
    this.#host?.PlatformLogout();
  }
  Pay(chargeId: string, params = '', pid = '', extra = ''): void {
    this.#host?.PlatformPay(chargeId, params, pid, extra);
  }
  ExtraFunction(code = ''): void {
    this.#host?.PlatformExtraFuntion(code);
  }
  Share(text: string): void {
    this.#host?.PlatformShare(text);
  }
  /** Tells whether the page has copied it; other hosts say so themselves. */
  async Copy(text: string): Promise<boolean | undefined> {
    if (!this.#host) return host.copyText(text);
    this.#host.PlatformCopy(text);
    return undefined;
  }
  Info(info: unknown): void {
    this.#host?.PlatformInfo(info);
  }
  Center(param: string): void {
    this.#host?.PlatformCenter(param);
  }
  ToolBar(param: string): void {
    this.#host?.PlatformToolBar(param);
  }
  /** Elsewhere they count as watched, or there are none. */
  get playsAdverts(): boolean {
    return this.#host !== undefined && GameConfig.isMiniGame;
  }
  get hasAdverts(): boolean {
    return this.#host ? this.playsAdverts : offersAdverts(GameConfig.LOGIN_PLATFORM);
  }
  Advert(advert: Advert): void {
    if (this.#host) this.#host.PlatformAdvert(advert);
    else if (offersAdverts(GameConfig.LOGIN_PLATFORM)) this.reportAdvert(advert);
    else this.missAdvert(advert);
  }

  /** Nothing can be played: the player reads so, and whoever waits for the advert hears of it. */
  missAdvert({ type, exData }: Advert): void {
    speaker.toast('暂时没有可以播放的广告');
    this.advertCallback(Number(type), exData);
  }

  /** Tells the server that an advert was watched to its end, and whoever offered it. */
  reportAdvert({ type: text, exData }: Advert): void {
    const type = Number.parseInt(String(text));
    GlobalModel.instance.doAdvertisement(type);
    if (type === TURNTABLE) GlobalModel.instance.doAdvertisementWatch(type, (exData as number[])[1]);
    else GlobalModel.instance.doAdvertisementWatch(type);
    this.advertCallback(type, exData, true);
  }

  advertCallback(type: number, exData: unknown, done = false): void {
    GlobalModel.instance.advertEvent(type, exData, done);
  }

  /** Takes over what the host tells about itself, as JSON. False when it can't be read. */
  setDevicePlatformInfo(text: string): boolean {
    Logger.log(`setDevicePlatformInfo 设置设备及渠道信息 ===> ${text}`);
    const info = readObject(text);
    const os = textOf(info?.['os']);
    if (!info || !hostNames.has(os)) return false;
    for (const field of deviceFields) this[field] = textOf(info[field]);
    if ('udid' in info) this.udid = textOf(info['udid']);
    const imei = textOf(info['imei']);
    if (imei) {
      this.imei = this.Idfa = this.muid = EncodeHelper.digest(imei);
      this.oaid = textOf(info['oaid']) || this.oaid;
    }
    GameConfig.os = os;
    GameConfig.Version = this.versionid;
    GameConfig.LOGIN_PLATFORM = this.platform;
    return true;
  }

  /** The host has put the game into the background. */
  onPause(): void {
    sound.musicMuted = true;
    sound.soundMuted = true;
    if (GameConfig.os === 'android') GlobalModel.instance.OnApplicationPause(true);
  }

  onResume(): void {
    sound.musicMuted = storage.getItem('setting_music') === '0';
    sound.soundMuted = storage.getItem('setting_sound') === '0';
    if (GameConfig.os === 'android') GlobalModel.instance.OnApplicationPause(false);
  }

  /** The player has logged out in the host's own menu. */
  OSLogout(): void {
    this.enableLogin();
    host.reload();
  }

  /** Lets the player press the enter button of the login screen again. */
  enableLogin(): void {
    const login = ModuleManager.getViewByName('Login');
    if (login) login.isClick = true;
  }

  async #start(load: () => Promise<IPlatform>): Promise<void> {
    this.#host = await retry('平台初始化失败：', load);
    this.#host!.PlatformInit();
  }
}

const instance = new Bridge();
export const PlatformManager = { instance };
