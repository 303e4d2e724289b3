import { AnnouncementPopup } from '#controls/AnnouncementPopup';
import { featuresStarted } from '#controls/boot/features';
import { hidePage } from '#controls/page';
import { hidePopups, whenUncovered } from '#controls/Popup';
import { hidePopup } from '#controls/popups';
import type { LoginValue } from '#data/messages/modules/login';
import { storage } from '#engine/Storage';
import { secrets } from '#engine/StorageSecrets';
import { Controller } from '#framework/Controller';
import type { Module } from '#framework/Module';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { text } from '#helpers/text';
import type { Notice } from '#managers/data/store';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { askForRestart, sayConnectionLost } from '#network/lostConnection';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { SocketChatConnection } from '#network/SocketChatConnection';
import { SocketConnection } from '#network/SocketConnection';
import { entersByItself, reportsPlayers, usesSdk } from '#platform/channels';
import { PlatformManager } from '#platform/PlatformManager';
import type { ChannelData } from './ChannelData';
import { Connecting } from './Connecting';
import { newGuestPassword } from './guestPassword';
import { LoginConst } from './LoginConst';
import type { LoginModel } from './LoginModel';
import { LoginSDKView } from './LoginSDKView';
import type { LoginView } from './LoginView';
import { readRecentServers, saveRecentServers } from './recentServers';
import type { AccountAnswer } from './UserCentreModel';

/** What the game server says of an account. */
const Status = { newPlayer: 1, hasCharacter: 2 };

/** A tap may bring up the channel's own login only once, but a player who has closed that can tap again. */
const SDK_PAUSE = 3000;

/** Codes of what the channel is told. */
const Report = { entered: '1', created: '2', enteredKvt: '3' };

/** Decides what follows what, from the login screen until the player is in the game. */
export class LoginController extends Controller<LoginModel, LoginView> {
  /** The character was just created. */
  isCreate = false;

  #guestPassword = '';
  /** The server that the game connection leads to. */
  #connectedTo = '';
  /** The player is making a character, with nothing under way that could be missed. */
  #isCreating = false;
  /** A server that is down has been tried once more. */
  #hasTriedAgain = false;
  /** The player reads that the connection is lost. */
  #isTold = false;
  #game = new Connecting(SocketConnection.instance, {
    opened: () => this.#logIn(),
    gaveUp: () => this.onLost(),
  });
  #chat = new Connecting(SocketChatConnection.instance, {
    opened: () => this.model.doChatLogin(),
    gaveUp: () => {},
  });

  override initialize(): void {
    this.view.addEventListener(LoginConst.START_GAME, this, this.onStartGame);
    this.view.addEventListener(LoginConst.GUEST_REGISTER, this, this.httpGuestRegister);
    const { model } = this;
    model.addEventListener(LoginConst.FOOTER_SUCCESS, this, this.onHttpVercodeSuccess);
    model.addEventListener(LoginConst.NOTICE_SUCCESS, this, this.onHttpNoticeSuccess);
    model.addEventListener(LoginConst.NOTICE_LIFTED, this.view, this.view.enter);
    model.addEventListener(LoginConst.FEEDBACK_SUCCESS, this, this.onHttpFeedbackSuccess);
    model.addEventListener(LoginConst.GUEST_REGISTER_SUCCESS, this, this.onHttpGuestRegisterSuccess);
    model.addEventListener(LoginConst.REGISTER_SUCCESS, this, this.formatAccountInfo);
    model.addEventListener(LoginConst.LOGIN_SUCCESS, this, this.onHttpLoginSuccess);
    model.addEventListener(LoginConst.LOGIN_GAME_SUCCESS, this, this.onLoginGameSuccess);
    model.addEventListener(LoginConst.ENTER_GAME_SUCCESS, this, this.onStartEnterGameSuccess);
    model.addEventListener(LoginConst.SELECT_CHANNEL, this, this.onSelectChannel);
    model.addEventListener(LoginConst.FAILURE, this, this.onFailure);
    model.addEventListener(LoginConst.PHONE_FAILURE, this, this.truePhoneClick);
    model.addEventListener(LoginConst.PHONE_CODE_SENT, this, this.onPhoneVerificationEvent);
    model.addEventListener(LoginConst.PHONE_LOGIN_SUCCESS, this, this.onPhoneEvent);
    this.initData();
  }

  /** Connects to the chosen server and logs in there; also the road back after a lost connection. */
  requestLoginSocket(): void {
    const { serverId, host: address, port } = this.model.channelData;
    LoadServiceBar.instance.Show(false);
    this.awaitAnswer();
    if (SocketConnection.instance.isConnected && this.#connectedTo === serverId) return this.#logIn();
    SocketConnection.instance.disconnect();
    this.#connectedTo = serverId;
    this.#game.start(address, port);
  }

  requestEnterGame(): void {
    const { accountValue, channelData } = this.model;
    this.awaitAnswer();
    this.model.doEnterGame(
      accountValue.userid ?? '',
      accountValue.privateKey ?? '',
      channelData.serverId,
      channelData.host,
    );
  }

  awaitAnswer(): void {
    this.model.watchdog.watch(() => this.onLost());
  }

  protected initData(): void {
    this.model.doVercode();
    DataManager.nearChannelJson = readRecentServers();
    this.model.loadChannel();
    if (GameConfig.LOGIN_PLATFORM === 'sorvik_h5_web') this.model.doUpOSData();
  }

  // The login screen

  protected onStartGame(): void {
    if (!usesSdk(GameConfig.LOGIN_PLATFORM)) return this.view.openSDKView();
    PlatformManager.instance.Login();
    // Not every SDK says that its login was closed.
    UpdateManager.instance.delayCall(this, this.allowEnter, SDK_PAUSE);
  }
  protected allowEnter(): void {
    this.view.isClick = true;
  }
  protected onSelectChannel(server: ChannelData): void {
    this.view.SetSelectChannel(server);
    // That of another server says nothing about this one.
    DataManager.Notice = undefined;
    this.model.doNotice(server.serverId);
    this.model.doCpcode(server.serverId);
  }
  protected onHttpVercodeSuccess({ content = '' }: { content?: string }): void {
    this.view.setVercode(content);
  }
  protected onHttpNoticeSuccess(notice: Notice): void {
    if (entersByItself(GameConfig.LOGIN_PLATFORM)) return;
    // One that comes late covers no login that has begun.
    whenUncovered(() => {
      const isLeaving = !this.view.stage || this.model.watchdog.isWatching;
      if (!isLeaving && notice === DataManager.Notice) AnnouncementPopup.Show(notice, this.view);
    });
  }
  protected onHttpFeedbackSuccess(): void {
    hidePopup('PersonalFeedbackPopup');
    speaker.toast(DataManager.GetLanguage('personal_fkcg'));
  }
  protected onFailure(): void {
    this.view.isClick = true;
    // Who is refused on the way back into the game has no login screen to try again on.
    if (!GlobalModel.instance.isReConnect || !SocketConnection.instance.isConnected) return;
    askForRestart();
  }
  protected truePhoneClick(): void {
    this.view.isClick = true;
    LoginSDKView.current()?.clearUI();
  }
  protected onPhoneVerificationEvent(): void {
    LoginSDKView.current()?.codeSent();
  }
  protected onPhoneEvent(): void {
    storage.setItem('VZ_Login_Index', '0');
    LoginSDKView.current()?.phoneAccepted();
  }

  // The user centre

  protected httpGuestRegister(): void {
    this.#guestPassword = newGuestPassword();
    this.model.doHttpGuestRegister(this.#guestPassword);
  }
  protected onHttpGuestRegisterSuccess(account: AccountAnswer): void {
    const { username = '' } = account;
    const password = this.#guestPassword;
    this.#guestPassword = '';
    const isNew = username !== '' && storage.getItem('VZ_Login_Username') !== username;
    if (isNew) this.model.saveAccount(username, password);
    if (isNew) this.#handOver(account, password);
    else this.formatAccountInfo(account);
  }
  /** Without the password nobody gets the character back: on another device, or after somebody else has played here. */
  #handOver(account: AccountAnswer, password: string): void {
    this.model.watchdog.rest();
    LoadServiceBar.instance.Hide();
    speaker.alert({
      text: `账号：${account.username}\n密码：${password}`,
      note: text(secrets.areKept ? 'login_keep' : 'login_notedown'),
      confirm: text('login_noted'),
      done: () => this.formatAccountInfo(account),
    });
  }
  protected onHttpLoginSuccess(account: AccountAnswer): void {
    this.formatAccountInfo(account);
    if (['sivno_qq', 'miravo_qq', 'miravo_wx'].includes(GameConfig.LOGIN_PLATFORM))
      PlatformManager.instance.Info(account.info);
  }

  /** Makes the account that the game server gets, and goes there. */
  protected formatAccountInfo(account: AccountAnswer): void {
    const { accountValue, loginAccount, channelData } = this.model;
    const { udid, appid, versionid, apptype, devicetype, deviceversion, mac } = loginAccount;
    Object.assign(accountValue, {
      userid: account.userid,
      privateKey: account.privatekey,
      refreshKey: account.refreshkey,
      isGuest: account.isguest,
      loginTime: account.time,
      ip: account.ip,
      token: EncodeHelper.SignKey(account.privatekey),
      udid,
      appid,
      versionid,
      apptype,
      devicetype,
      deviceversion,
      mac,
      platformId: loginAccount.platform_id,
      serverid: Number.parseInt(channelData.serverId),
    });
    if (['dunelo_android', 'dunelo_ios'].includes(GameConfig.LOGIN_PLATFORM)) {
      Object.assign(accountValue, { pId: account.info?.pid, registerSource: account.info?.registersource });
    }
    if (!this.model.isGuest && loginAccount.username) {
      storage.setItem('username', loginAccount.username);
      secrets.setItem('password', loginAccount.password);
      storage.setItem('udid', udid);
    }
    this.#hasTriedAgain = this.#isTold = false;
    // Files are fetched until they come, behind a bar of their own.
    LoadServiceBar.instance.Hide();
    this.model.watchdog.begin();
    void featuresStarted().then(() => this.requestLoginSocket());
  }

  // The game server

  #logIn(): void {
    SocketConnection.instance.addEventListener('close', this, this.onConnectClose);
    this.model.doLogin(this.model.accountValue);
  }

  protected onLoginGameSuccess({ status, characterId }: LoginValue): void {
    if (status === Status.hasCharacter) {
      DataManager.characterId = characterId;
      this.requestEnterGame();
    } else if (status === Status.newPlayer) {
      this.#isCreating = true;
      this.model.watchdog.rest();
      LoadServiceBar.instance.Hide();
      ModuleManager.openByClass('CreateCharacter', undefined, true, false, false);
    } else {
      this.model.fail();
    }
  }

  protected onStartEnterGameSuccess(): void {
    this.model.watchdog.rest();
    this.#isCreating = this.#isTold = false;
    SocketConnection.instance.removeEventListener('close', this, this.onConnectClose);
    (this.owner as Module).dispatchEvent('StartEnterGameEvent');
    if (!GlobalModel.instance.isReConnect) {
      this.#rememberServer();
      this.#nameRecommender();
    }
    this.#enterChat();
    this.#reportEntry();
  }

  protected onConnectClose(): void {
    SocketConnection.instance.removeEventListener('close', this, this.onConnectClose);
    if (this.#isCreating || this.model.watchdog.isWatching) this.onLost();
  }

  /** The game server can't be reached, has hung up or stays silent. */
  protected onLost(): void {
    this.#game.stop();
    SocketConnection.instance.disconnect();
    this.model.fail();
    // The home screen goes on asking the server, and each time the connection is lost anew.
    if (this.#isTold) return;
    this.#isTold = true;
    sayConnectionLost('common_netcloserelabel', () => this.#tryAgain());
  }

  #tryAgain(): void {
    // The game may have found its way back by itself.
    if (!this.#isTold) return;
    this.#isTold = false;
    const { accountValue, channelData } = this.model;
    const isAtLoginScreen = !this.#isCreating && !GlobalModel.instance.isReConnect;
    // The player must be able to choose another server than one that stays away.
    if (isAtLoginScreen && this.#hasTriedAgain) return;
    this.#hasTriedAgain = true;
    // Meanwhile the player may have chosen another server, whose user centre has to be asked first.
    if (accountValue.serverid !== Number.parseInt(channelData.serverId)) return;
    this.requestLoginSocket();
    if (!GlobalModel.instance.isReConnect) return;
    hidePopups();
    hidePage();
    ModuleManager.CloseShowView();
    ModuleManager.openByClass(GlobalModel.instance.isZuqThreeName(), undefined, true, false, false);
  }

  #rememberServer(): void {
    const { serverId, id } = this.model.channelData;
    const servers = (DataManager.nearChannelJson ??= {});
    servers[serverId] = DataManager.userValue.level;
    servers['defaultServer'] = id;
    saveRecentServers(servers);
  }

  #nameRecommender(): void {
    const { playName, recommendNumber } = DataManager;
    DataManager.recommendNumber = 0;
    if (recommendNumber) GlobalModel.instance.doPlayerName(playName, 0, recommendNumber);
  }

  #enterChat(): void {
    const { host: address, chatPort } = this.model.channelData;
    if (SocketChatConnection.instance.isConnected) this.model.doChatLogin();
    else this.#chat.start(address, chatPort);
  }

  #reportEntry(): void {
    const channel = GameConfig.LOGIN_PLATFORM;
    const report = this.isCreate ? Report.created : Report.entered;
    const { instance } = PlatformManager;
    if (reportsPlayers(channel)) instance.ExtraFunction(report);
    else if (channel === 'kvt_android' && !this.isCreate) instance.ExtraFunction(Report.enteredKvt);
    this.isCreate = false;
  }
}
