import { isClosed } from '#controls/AnnouncementPopup';
import { AccountValue } from '#data/messages/modules/login';
import { storage } from '#engine/Storage';
import { secrets } from '#engine/StorageSecrets';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { UpdateManager } from '#managers/UpdateManager';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { Http, type Parameters } from '#network/Http';
import { HttpService } from '#network/HttpService';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { PlatformManager } from '#platform/PlatformManager';
import { LoginAccountData } from './LoginAccountData';
import { type Failure, LoginConst } from './LoginConst';
import { LoginWatchdog } from './LoginWatchdog';
import { ServerListModel } from './ServerListModel';
import { forms, PhoneCheck } from './userCentre';

/** What the user centre tells of an account that it has let in. */
export interface AccountAnswer {
  userid: string;
  privatekey: string;
  refreshkey: string;
  /** 1 for a guest. */
  isguest: number;
  time: number;
  ip: string;
  username?: string;
  info?: { pid?: string; registersource?: string; ptoken?: string };
}

/** JSON, or the name of the request when it has failed. */
type Answer<Fields = unknown> = ({ result?: number } & Fields) | string;
type AccountReply = Answer<{ data?: AccountAnswer }>;
type TextReply = Answer<{ content?: string }>;

/** A failed login through a channel's SDK is tried again after this time, then after twice as long each time. */
const FIRST_REPEAT = 100;

/** Accounts: registration and login, and what the operator tells on the login screen. */
export class UserCentreModel extends ServerListModel {
  /** What the game server gets. What the channel's SDK has said stands beside it and is never sent there. */
  readonly accountValue: AccountValue & { pid?: string; pname?: string; ptoken?: string } =
    new AccountValue();
  readonly loginAccount = new LoginAccountData();
  /** Runs while a step of the login is under way. */
  readonly watchdog = new LoginWatchdog();

  #sdk: readonly [userid: string, username: string, token: string, param: string] = ['', '', '', ''];
  #repeatDelay = FIRST_REPEAT;

  override initialize(): void {
    const post = { method: 'post', bar: false } as const;
    const get = { method: 'get', bar: false, isTotalDomain: true } as const;
    const { preHost } = GameConfig;
    for (const [name, domain, callback, how] of [
      ['http_do_cpcode', `${preHost}/recommand/recommand`, this.doCpcodeCallBack, get],
      ['http_do_vercode', `${preHost}/vercode/vercode`, this.doHttpVercodeCallBack, get],
      ['http_do_notice', `${preHost}/notice/notice`, this.doHttpNoticeCallBack, get],
      ['http_do_feedback', 'api/vorto/feedback', this.doHttpFeedbackCallBack, post],
      ['http_do_guest_register', 'api/ub_dev/guestRegister', this.doHttpGuestRegisterCallBack, post],
      ['http_do_register', 'api/ub_dev/normalRegister', this.doHttpRegisterCallBack, post],
      ['http_do_login', 'api/ub_dev/normalLogin', this.doHttpLoginCallBack, post],
      ['http_do_sdklogin', 'api/ub_dev/normalSDKLogin', this.doHttpSdkLoginCallBack, post],
      ['http_do_SDKPhone', 'api/ub_dev/normalPhoneLogin', this.doHttpPhoneLoginCallBack, post],
      ['http_do_PhoneVerification', 'api/ub_dev/normalPhoneSendSMS', this.doHttpPhoneVerCallBack, post],
    ] as const) {
      this.serviceMap[name] = new HttpService({ name, domain, ...how }, this, callback);
    }
    this.initPlatformDeviceData();
  }

  initPlatformDeviceData(): void {
    this.loginAccount.describeDevice();
  }

  /** Ends the present step of the login: the player may try again. */
  fail(): void {
    this.#end(LoginConst.FAILURE);
  }

  // Accounts

  doHttpGuestRegister(password: string): void {
    this.#forgetTyped();
    this.#await('http_do_guest_register', forms.guestRegister(this.loginAccount, password));
  }
  doHttpRegister(username: string, password: string, registerType: number): void {
    Object.assign(this.loginAccount, { username, password, udid: EncodeHelper.generateUUID() });
    this.#await('http_do_register', forms.register(this.loginAccount, registerType));
  }
  doHttpLogin(username: string, password: string): void {
    Object.assign(this.loginAccount, { username, password });
    this.#await('http_do_login', forms.login(this.loginAccount));
  }

  protected doHttpGuestRegisterCallBack(reply: AccountReply): void {
    const account = this.#accountIn(reply);
    if (account) this.dispatchEvent(LoginConst.GUEST_REGISTER_SUCCESS, [account]);
  }
  protected doHttpRegisterCallBack(reply: AccountReply): void {
    const account = this.#accountIn(reply);
    if (!account) return;
    this.saveAccount(this.loginAccount.username, this.loginAccount.password);
    this.dispatchEvent(LoginConst.REGISTER_SUCCESS, [account]);
  }
  protected doHttpLoginCallBack(reply: AccountReply): void {
    const account = this.#accountIn(reply);
    if (!account) return;
    this.saveAccount(this.loginAccount.username, this.loginAccount.password);
    this.dispatchEvent(LoginConst.LOGIN_SUCCESS, [account]);
  }

  /** Fills in the login window next time. */
  saveAccount(username: string, password: string): void {
    storage.setItem('VZ_Login_Username', username);
    secrets.setItem('VZ_Login_PassWord', password);
  }

  // Accounts of the channel's SDK

  /** Keeps what the SDK has said, for a login that has to be repeated. */
  channelParameters(userid: string, username: string, token: string, param = ''): void {
    this.#sdk = [userid, username, token, param];
  }
  doSDKHttpLogin(pid: string, pname: string, ptoken: string, param = ''): void {
    this.#forgetTyped();
    UpdateManager.instance.removeDelayCall(this, this.repeatSdkLogin);
    this.#repeatDelay = FIRST_REPEAT;
    Object.assign(this.accountValue, { pid, pname, ptoken });
    this.#await('http_do_sdklogin', forms.sdkLogin(this.loginAccount, { pid, pname, ptoken, param }));
  }
  protected doHttpSdkLoginCallBack(reply: AccountReply): void {
    if (typeof reply === 'string') {
      UpdateManager.instance.delayCall(this, this.repeatSdkLogin, this.#repeatDelay);
      this.#repeatDelay *= 2;
      return;
    }
    const account = this.#accountIn(reply);
    if (account) this.dispatchEvent(LoginConst.LOGIN_SUCCESS, [account]);
  }
  /** Goes on until the watchdog ends it. */
  protected repeatSdkLogin(): void {
    const [pid, pname, ptoken, param] = this.#sdk;
    if (!this.watchdog.isWatching) return;
    this.requestHttp('http_do_sdklogin', forms.sdkLogin(this.loginAccount, { pid, pname, ptoken, param }));
  }

  // Phones

  /** `check` is a value of `PhoneCheck`. */
  doHttpPhoneLogin(phone: string, code: string, check: number = PhoneCheck.byCode): void {
    this.#forgetTyped();
    storage.setItem('VZ_Login_Phone', phone);
    secrets.setItem('VZ_Login_Vre', code);
    const saved = secrets.getItem('VZ_Login_PToken');
    this.#await('http_do_SDKPhone', forms.phoneLogin(this.loginAccount, phone, code, check, saved));
  }
  protected doHttpPhoneLoginCallBack(reply: AccountReply): void {
    const account = this.#accountIn(reply, LoginConst.PHONE_FAILURE);
    if (!account) return;
    this.dispatchEvent(LoginConst.LOGIN_SUCCESS, [account]);
    secrets.setItem('VZ_Login_PToken', account.info?.ptoken ?? '');
    this.dispatchEvent(LoginConst.PHONE_LOGIN_SUCCESS);
  }

  /** Has a code sent to the phone. */
  doHttpPhoneVer(phone: string, code: string): void {
    this.requestHttp('http_do_PhoneVerification', forms.phoneCode(this.loginAccount, phone, code));
  }
  protected doHttpPhoneVerCallBack(reply: Answer): void {
    if (typeof reply === 'string') this.#noAnswer();
    else if (ActionResultCheck.Check(reply)) this.dispatchEvent(LoginConst.PHONE_CODE_SENT);
  }

  // What the operator tells

  doNotice(serverId: string): void {
    const name = 'http_do_notice';
    const form = { ...client(), serverid: serverId };
    // An answer for another server would be taken for this one's.
    Http.cancel(name);
    if (isClosed(DataManager.Notice)) this.#await(name, form);
    else this.requestHttp(name, form);
  }
  protected doHttpNoticeCallBack(reply: TextReply): void {
    const isKeptOut = isClosed(DataManager.Notice);
    if (typeof reply === 'string') return isKeptOut ? this.#noAnswer() : undefined;
    if (isKeptOut) this.#rest();
    if (reply.result === 1) {
      DataManager.Notice = { ...reply, content: reply.content ?? '' };
      this.dispatchEvent(LoginConst.NOTICE_SUCCESS, [DataManager.Notice]);
    } else if (isKeptOut) {
      DataManager.Notice = undefined;
      this.dispatchEvent(LoginConst.NOTICE_LIFTED);
    }
  }

  /** The lines at the foot of the login screen. */
  doVercode(): void {
    this.requestHttp('http_do_vercode', client());
  }
  protected doHttpVercodeCallBack(reply: TextReply): void {
    if (typeof reply === 'string' || reply.result !== 1) return;
    DataManager.Vercode = reply.content ?? '';
    this.dispatchEvent(LoginConst.FOOTER_SUCCESS, [reply]);
  }

  /** The text by which players invite others. */
  doCpcode(serverId: string): void {
    this.requestHttp('http_do_cpcode', { ...client(), serverid: serverId });
  }
  protected doCpcodeCallBack(reply: TextReply): void {
    DataManager.Cpcode = typeof reply === 'string' ? '' : (reply.content ?? '');
  }

  doFeedback(serverId: string, _type: number, desc: string, info = ''): void {
    const userid = this.accountValue.userid ?? '';
    this.requestHttp('http_do_feedback', { userid, serverid: serverId, type: 3, desc, info });
  }
  protected doHttpFeedbackCallBack(reply: Answer): void {
    if (typeof reply === 'string') speaker.toast(DataManager.GetLanguage('login_noanswer'));
    else if (ActionResultCheck.Check(reply)) this.dispatchEvent(LoginConst.FEEDBACK_SUCCESS);
  }

  /** Tells the operator on which device an advert has led to the game. */
  doUpOSData(): void {
    const address = { name: 'vz_os_updata', domain: `${GameConfig.chargeUrl}api/ub_dev/trackInit` };
    const service = new HttpService(
      { ...address, isTotalDomain: true, bar: false },
      this,
      this.doUpDataCallBack,
    );
    service.request(forms.deviceData(this.loginAccount));
  }
  protected doUpDataCallBack(reply: Answer<{ track_id?: string }>): void {
    if (typeof reply !== 'string') this.loginAccount.track_id = reply.track_id ?? '';
  }

  /** Sends what the player waits for. */
  #await(name: string, form: Parameters): void {
    const giveUp = (): void => {
      Http.cancel(name);
      this.#noAnswer();
    };
    LoadServiceBar.instance.Show(false);
    this.watchdog.begin();
    this.requestHttp(name, form);
    Http.hurry(name, () => this.watchdog.watch(giveUp));
  }

  /** The account that was let in; otherwise the player has read why not. */
  #accountIn(reply: AccountReply, refusal: Failure = LoginConst.FAILURE): AccountAnswer | undefined {
    if (typeof reply === 'string') {
      this.#noAnswer();
      return undefined;
    }
    if (ActionResultCheck.Check(reply) && reply.data) return reply.data;
    this.#end(refusal);
    return undefined;
  }

  #noAnswer(): void {
    speaker.toast(DataManager.GetLanguage('login_noanswer'));
    this.fail();
  }

  #end(event: Failure): void {
    this.#rest();
    this.dispatchEvent(event);
  }

  #rest(): void {
    this.watchdog.rest();
    LoadServiceBar.instance.Hide();
  }

  /** Only what the player has typed for this very login may be saved after it. */
  #forgetTyped(): void {
    Object.assign(this.loginAccount, { username: '', password: '' });
  }
}

const client = () => {
  const { appid, versionid, platform_id, channelType } = PlatformManager.instance;
  return { appid, version: versionid, packagename: platform_id, channeltype: channelType };
};
