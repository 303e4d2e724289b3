/*
 * Carries the last steps of the way in: the login to the game server, entering the game, and the
 * login to the chat server. The calls send requests, and their callbacks keep what the answers
 * bring and tell the rest of the module by events. A refused or incomplete answer from the game
 * server ends in the inherited fail(), which rests the watchdog and sends FAILURE. The chat login
 * reads the player from DataManager.userValue, which entering the game fills, so it has to come
 * after that.
 */
import { login } from '#data/addresses/login';
import type { ActionResult } from '#data/messages/common';
import {
  type AccountValue,
  EnterValue,
  type enterGameResponse,
  type loginToServerResponse,
  type LoginValue,
} from '#data/messages/modules/login';
import { Logger } from '#engine/Logger';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';
import { hidePaidEntries } from '#managers/global/player';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { SocketChatService } from '#network/SocketChatService';
import { LoginConst } from './LoginConst';
import { UserCentreModel } from './UserCentreModel';

/** The way from the login screen into the game: servers, accounts, and here the game and chat servers. */
export class LoginModel extends UserCentreModel {
  /** What the game server has said of the account. */
  loginValue: LoginValue | undefined;

  override initialize(): void {
    super.initialize();
    this.register(login.loginToServer, this.doLoginCallBack, this.fail);
    this.register(login.enterGame, this.doEnterGameCallBack, this.fail);
    this.serviceMap['loginToChatServer'] = new SocketChatService(
      login.loginToChatServer,
      this,
      this.doChatLoginCallBack,
    );
  }

  get isGuest(): boolean {
    return this.accountValue.isGuest === 1;
  }

  /** Signs the player's number. */
  onIsID(): string {
    return EncodeHelper.SignKey(String(DataManager.userValue.id));
  }

  doLogin(accountValue: AccountValue): void {
    this.request(login.loginToServer, { accountValue });
  }
  protected doLoginCallBack({ actionResult, loginValue }: loginToServerResponse): void {
    if (!ActionResultCheck.Check(actionResult) || !loginValue) return this.fail();
    this.loginValue = loginValue;
    this.dispatchEvent(LoginConst.LOGIN_GAME_SUCCESS, [loginValue]);
  }

  /**
   * The token signs userid and privateKey joined without a separator, so "7" and "ab" are signed
   * as "7ab". serverId comes as text and goes out as a number: "12" becomes 12.
   */
  doEnterGame(userid: string, privateKey: string, serverId: string, domin: string): void {
    this.request(login.enterGame, {
      enterValue: new EnterValue({
        userid,
        characterId: DataManager.characterId,
        loginToken: EncodeHelper.SignKey(userid + privateKey),
        serverId: Number.parseInt(serverId),
        domin,
      }),
    });
  }
  /**
   * The player and both keys are stored before ENTER_GAME_SUCCESS goes out, so that its listeners
   * find them in place.
   */
  protected doEnterGameCallBack({ actionResult, playerValue }: enterGameResponse): void {
    if (!ActionResultCheck.Check(actionResult) || !playerValue) return this.fail();
    const { userValue } = DataManager;
    userValue.setValue(playerValue);
    userValue.privateKey = this.accountValue.privateKey ?? '';
    userValue.refreshKey = this.accountValue.refreshKey ?? '';
    DataManager.officerLevel = playerValue.officerLevel;
    hidePaidEntries();
    this.dispatchEvent(LoginConst.ENTER_GAME_SUCCESS);
  }

  /** The chat has a server of its own. */
  doChatLogin(): void {
    const { userid = '', privateKey = '' } = this.accountValue;
    const characterId = DataManager.userValue.id;
    // userid is text, so the plus signs join and never add: "7", 5 and "ab" give "75ab".
    const token = EncodeHelper.SignKey(userid + characterId + privateKey);
    this.request(login.loginToChatServer, { userid, characterId, token });
  }
  protected doChatLoginCallBack(result: ActionResult): void {
    // A refusal here does not call fail(), so the login to the game goes on without the chat.
    if (ActionResultCheck.Check(result)) Logger.log('聊天服务器登录成功');
  }
}
