/*
 * Translates between the game and the native Android shell, whose market calls take and return
 * texts. Starting repeats the request for device data until it can be read, and only then listens
 * to the shell and announces that the platform is ready. A login answer is checked before it goes
 * on to the login model. An order takes two steps: it is sent with its goods and price, and its
 * result comes back later as a shell event that leads to the authorisation.
 */
import type { TableRow } from '#data/content';
import { Logger } from '#engine/Logger';
import { retry } from '#engine/Retry';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { Advert, IPlatform } from '../IPlatform';
import { readObject, textOf } from '../outside';
import { PlatformManager } from '../PlatformManager';
import { ask, type ShellEvent } from './shell';

const MALE = 1;

let instance: TolvinaAndroidPlatform | undefined;

/** The Android shell of the channel "tolvina_ad". */
export class TolvinaAndroidPlatform implements IPlatform {
  static Create(): TolvinaAndroidPlatform {
    return (instance ??= new TolvinaAndroidPlatform());
  }

  PlatformInit(): void {
    void retry('设备信息无法读取：', enterPlatform).then(() => {
      globalThis.shell!.listen((event, text) => {
        // The event name comes from outside. Without this check a name such as "constructor" would
        // find an inherited function and call it.
        if (Object.hasOwn(this.#events, event)) this.#events[event](text);
      });
      GlobalModel.instance.dispatchEvent('onPlatformInitComplete');
    });
  }

  PlatformLogin(_param: string): void {
    ask('login', 'platform_login', (text) => {
      const answer = readObject(text);
      // A numeric id such as 7 becomes "7", and a missing field an empty text, which the check
      // below turns away for the id and the token. The account may be empty.
      const [userid, account, token] = [answer?.['userid'], answer?.['account'], answer?.['token']].map(
        textOf,
      );
      const model = ModuleManager.getModelByName('Login');
      if (Number(answer?.['result']) !== 1 || !userid || !token || !model) {
        PlatformManager.instance.enableLogin();
        return;
      }
      PlatformManager.instance.channelType = textOf(answer?.['packageId']);
      model.initPlatformDeviceData();
      model.channelParameters(userid, account!, token);
      model.doSDKHttpLogin(userid, account!, token);
    });
  }

  PlatformLogout(): void {
    ask('logout', 'platform_logout', (text) => {
      // An answer that is no number parses to NaN, so the player stays logged in.
      if (Number.parseInt(textOf(text)) === 1) PlatformManager.instance.OSLogout();
    });
  }

  PlatformPay(chargeId: string, params: string, pid: string, extra: string): void {
    const charge = DataManager.getJsonItem('JsonCharge', chargeId);
    if (!charge) return speaker.toast(DataManager.GetLanguage('charge_nochargelabel'));
    const goods = goodsOf(charge, params, pid, extra);
    if (!goods) return speaker.toast(DataManager.GetLanguage('charge_nogiftchargelabel'));
    const login = ModuleManager.getModelByName('Login');
    // Milliseconds, cut down to the whole second.
    const seconds = Math.floor(Date.now() / 1000) * 1000;
    const { id } = DataManager.userValue;
    // Charge 12 for player 1001 on server 3, without package or activity, gives "1001_3_", the
    // time, then "_12_0_0". A missing server id leaves its place empty, as join writes undefined
    // as nothing.
    const order = [id, login?.channelData.serverId, seconds, chargeId, params, pid].join('_');
    const [goodsname, count] = goods;
    // Prices such as 19.9 aren't exact, and the shell takes whole hundredths.
    const price = Math.round(charge.price * 100);
    const orderid = `${order}#${login?.accountValue.pid ?? ''}`;
    // This answer is only logged. What became of the order arrives as the "order" event and is
    // handled in doPayOrderCallBack.
    ask('cz', JSON.stringify({ goodsname, count, orderid, price }), (answer) =>
      Logger.log(`下单 ===> ${textOf(answer)}`),
    );
  }

  /** The market's answer to an order: it has to be authorised before the player pays. */
  doPayOrderCallBack(result: unknown): void {
    if (result === 'error') return speaker.toast('error 下单失败');
    const order = readObject(result);
    // A refused or unreadable order ends here without a message. Missing data is sent as the text
    // "null", since JSON.stringify would give no text for undefined.
    if (Number(order?.['result']) === 1) ask('authorize', JSON.stringify(order!['data'] ?? null));
  }

  /** Shares the player's progress. */
  PlatformAbstract(): void {
    ask('enterShareAndFeed', JSON.stringify(playerData()), (answer) =>
      Logger.log(`分享 ===> ${textOf(answer)}`),
    );
  }

  /** 1 reports an entry or a new level, 2 a new character. */
  PlatformExtraFuntion(code: string): void {
    const type = Number.parseInt(code);
    // Other codes, and texts that are no number, are ignored.
    if (type !== 1 && type !== 2) return;
    const pid = ModuleManager.getModelByName('Login')?.accountValue.pId ?? null;
    ask('sendMessageToPlatform', JSON.stringify({ type, ...playerData(), pid }), (answer) =>
      Logger.log(`上传玩家数据 ===> ${textOf(answer)}`),
    );
  }

  PlatformShare(text: string): void {
    const parts = text.split(',');
    if (parts.length < 4) return;
    // Takes the first four parts, so "1,2,3,4,5" shares 1 to 4 and drops the 5.
    globalThis.shell?.callStatic('game.map.GameMap', 'startShare', ...parts.slice(0, 4));
  }

  PlatformCopy(text: string): void {
    Logger.log(`复制内容：${text}`);
    if (!text) return;
    // The toast waits for the shell's answer, so it doesn't appear when none comes.
    ask('switchUser', text, () => speaker.toast(DataManager.GetLanguage('recommendnumber_copysuccessenjoy')));
  }

  PlatformToolBar(): void {}
  PlatformCenter(): void {}
  PlatformInfo(): void {}
  PlatformAdvert(advert: Advert): void {
    PlatformManager.instance.missAdvert(advert);
  }

  /**
   * Must have an entry for each ShellEvent, which the Record type enforces. The arrow functions
   * keep `this` bound to the platform when the shell calls them.
   */
  #events: Record<ShellEvent, (text?: unknown) => void> = {
    pause: () => PlatformManager.instance.onPause(),
    resume: () => PlatformManager.instance.onResume(),
    logout: () => PlatformManager.instance.OSLogout(),
    order: (result) => this.doPayOrderCallBack(result),
    share: () => this.PlatformAbstract(),
  };
}

/** Fails until the shell is there and has told something that can be read. */
function enterPlatform(): Promise<boolean> {
  return new Promise((done, failed) => {
    // Without a shell, ask does nothing and never answers, so the promise would stay open and no
    // further attempt would follow.
    if (!globalThis.shell) return failed(new Error('there is no shell'));
    ask('enterPlatform', 'platform_enterPlatform', (text) => {
      Logger.log(`TolvinaAndroidPlatform EnterPlatform() 进入平台获取设备信息 ===> ${textOf(text)}`);
      done(PlatformManager.instance.setDevicePlatformInfo(textOf(text)));
    });
  });
}

/** What an order is for and how many of it. None when the table has no such package. */
function goodsOf(
  charge: TableRow<'JsonCharge'>,
  params: string,
  pid: string,
  extra: string,
): [name: string, count: number] | undefined {
  // Comes first, so a month card is one piece under its own name, whatever package or activity is
  // given. Those still appear in the order number.
  if (charge.is_month === 1) return [DataManager.GetLanguage('charge_monthlabel'), 1];
  // An empty or non-numeric text parses to NaN, which isn't above 0 and so means no activity.
  const isActivity = Number.parseInt(pid) > 0;
  if (Number.parseInt(params) > 0 && !isActivity) {
    const gift = DataManager.getJsonItem('JsonChargeGift', params);
    // An unknown package passes its undefined on, and PlatformPay then shows a toast instead of
    // ordering.
    return gift && [StringHelper.unicodeDecode(gift.name), 1];
  }
  const { coins_num: coins } = charge;
  const name = DataManager.GetLanguage('charge_chargenumlabel');
  // The count is the charge's coins in both cases. With 199 coins an activity is sold under the
  // name in extra, plain gold as "199元宝".
  return [isActivity ? extra : StringHelper.stringFormat(name, [coins]), coins];
}

/** The market expects these names in this order. */
function playerData(): Record<string, string | null> {
  const player = DataManager.userValue;
  const server = ModuleManager.getModelByName('Login')?.channelData;
  // Unknown server fields are null rather than undefined, because JSON.stringify would leave
  // undefined ones out.
  return {
    serverid: server?.serverId ?? null,
    servername: server?.name ?? null,
    nickname: player.nickname,
    characterid: String(player.id),
    level: String(player.level),
    vip: String(player.vip),
    gold: String(player.gold),
    familyname: player.family_name || '0',
    createtime: String(player.endu_full_time),
    familyid: String(player.family_id),
    sex: player.sex === MALE ? '男' : '女',
    battlenum: String(player.battleNum),
    fashionid: String(player.fashionId),
  };
}
