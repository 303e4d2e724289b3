/*
 * Connects the game to the runtime of a mini game, which is handed in so that one class serves
 * several messengers. Initialisation copies the device data, hooks up pause and resume, and then
 * tells the game that the platform is ready. Login and adverts run asynchronously and end in calls
 * to PlatformManager or the login model, while their callers get nothing back.
 */
import { Logger } from '#engine/Logger';
import { speaker } from '#framework/speaker';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { settings } from '#data/settings';
import type { Advert, IPlatform } from '../IPlatform';
import { textOf } from '../outside';
import { PlatformManager } from '../PlatformManager';

interface Outcome<Result> {
  success?: (result: Result) => void;
  fail?: () => void;
}

interface RewardedVideo {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  onClose(closed: (result?: { isEnded?: boolean }) => void): void;
  offClose(closed: (result?: { isEnded?: boolean }) => void): void;
}

/** What the game uses of a mini-game runtime; WeChat's and QQ's are alike in it. */
export interface MiniGameRuntime {
  getSystemInfoSync(): { model?: string; system?: string };
  login(outcome: Outcome<{ code?: string }>): void;
  shareAppMessage(message: { title: string }): void;
  setClipboardData(text: { data: string } & Outcome<unknown>): void;
  createRewardedVideoAd(advert: { adUnitId: string }): RewardedVideo;
  onHide(hidden: () => void): void;
  onShow(shown: () => void): void;
}

/** A mini game inside a messenger, whose account is the player's. Purchases are not offered there. */
export class MiniGamePlatform implements IPlatform {
  #runtime: MiniGameRuntime;
  /**
   * Created at the first advert and kept for later ones. If creating it throws, the field stays
   * empty and the next advert tries again.
   */
  #video: RewardedVideo | undefined;

  constructor(runtime: MiniGameRuntime) {
    this.#runtime = runtime;
  }

  PlatformInit(): void {
    const { model, system } = this.#runtime.getSystemInfoSync();
    const device = PlatformManager.instance;
    device.devicetype = textOf(model);
    device.deviceversion = textOf(system);
    device.platform = GameConfig.LOGIN_PLATFORM;
    device.platform_id = GameConfig.LOGIN_PLATFORM;
    this.#runtime.onHide(() => device.onPause());
    this.#runtime.onShow(() => device.onResume());
    // Comes last, so that listeners find the device fields filled and the pause and resume
    // handlers in place.
    GlobalModel.instance.dispatchEvent('onPlatformInitComplete');
  }

  /** The runtime's one-time code is the token with which the user centre asks who the player is. */
  PlatformLogin(): void {
    const failed = (): void => PlatformManager.instance.enableLogin();
    this.#runtime.login({
      success: ({ code }) => {
        const model = ModuleManager.getModelByName('Login');
        // A success without a code, or with an empty one, is treated like a failure: the enter
        // button is freed so that the player can try again.
        if (!code || !model) return failed();
        model.initPlatformDeviceData();
        model.channelParameters('', '', code);
        model.doSDKHttpLogin('', '', code);
      },
      fail: failed,
    });
  }

  PlatformShare(text: string): void {
    if (text) this.#runtime.shareAppMessage({ title: text });
  }

  PlatformCopy(text: string): void {
    if (text) this.#runtime.setClipboardData({ data: text });
  }

  PlatformAdvert(advert: Advert): void {
    void this.#watch().then((watched) => {
      // False and undefined have to stay apart here: false means closed too early, undefined that
      // no advert could be played.
      if (watched) PlatformManager.instance.reportAdvert(advert);
      else if (watched === undefined) PlatformManager.instance.missAdvert(advert);
      else PlatformManager.instance.advertCallback(Number(advert.type), advert.exData);
    });
  }

  PlatformPay(): void {
    speaker.toast('充值已关闭');
  }

  PlatformLogout(): void {}
  PlatformToolBar(): void {}
  PlatformCenter(): void {}
  PlatformExtraFuntion(): void {}
  PlatformInfo(): void {}

  /** Whether the player has seen an advert to its end; nothing when none could be played. */
  async #watch(): Promise<boolean | undefined> {
    try {
      const video = (this.#video ??= this.#runtime.createRewardedVideoAd({ adUnitId: settings.advertUnit }));
      await video.load();
      await video.show();
      // The await keeps an error thrown while registering the handler inside this try, so it too
      // ends as undefined.
      return await new Promise((done) => {
        const closed = (result?: { isEnded?: boolean }): void => {
          // The video is reused, so a handler left behind would run again when the next advert
          // closes.
          video.offClose(closed);
          // Only an explicit false counts as broken off; a close without a result, or without
          // isEnded, counts as watched.
          done(result?.isEnded !== false);
        };
        video.onClose(closed);
      });
    } catch (error) {
      Logger.log(`广告无法播放：${String(error)}`);
      return undefined;
    }
  }
}
