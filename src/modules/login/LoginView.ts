/*
 * Draws the first screen for the current channel and turns its buttons into windows, requests and
 * events. A press on the enter button goes to enter(), which either asks for the notice again,
 * sends START_GAME, or tells the player to wait. Channels that enter by themselves reach the same
 * method from onShown. The name of the chosen server comes from outside through SetSelectChannel.
 */
import { AnnouncementPopup, isClosed } from '#controls/AnnouncementPopup';
import { lookOf } from '#controls/boot/looks';
import { showPopup } from '#controls/popups';
import { storage } from '#engine/Storage';
import { sceneView } from '#engine/View';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { entersByItself, usesSdk } from '#platform/channels';
import { ChannelView } from './ChannelView';
import { LoginAccountView } from './LoginAccountView';
import { LoginConst } from './LoginConst';
import type { LoginModel } from './LoginModel';
import { LoginSDKView } from './LoginSDKView';

const Scene = sceneView<typeof import('./ui/LoginModule.scene').default>('modules/login/ui/LoginModule');

/** The first screen: the chosen server and the way into the game. */
export class LoginView extends Scene {
  declare model: LoginModel;
  /**
   * False from the moment START_GAME is sent until isClick is set again, as LoginSDKView does when
   * it closes.
   */
  #isReady = true;

  /** Lets the player press the enter button again. */
  set isClick(ready: boolean) {
    this.#isReady = ready;
  }

  override initUI(): void {
    const channel = GameConfig.LOGIN_PLATFORM;
    const { logo, background, logoHeight, logoY } = lookOf(channel);
    this.Background.skin = GameConfig.getBackgroundImagePath(background);
    this.Logo.skin = logo ? GameConfig.getBackgroundImagePath(logo) : '';
    this.Logo.height = logoHeight;
    this.Logo.centerY = logoY;

    // Version 1.2 with list version 1 and internal version 7 reads 1.2.1(7). Without a server list
    // the middle part stays blank: 1.2.(7).
    this.vText.text = `${GameConfig.Version}.${DataManager.channelJson?.dataset.version ?? ''}(${GameConfig.InternalVersion})`;
    this.AccountButton.visible = !usesSdk(channel);
  }

  override initEvent(): void {
    this.addEventListener('added', this, this.onShown);
    this.ChannelButton.addEventListener('click', this, this.chooseServer);
    this.EnterButton.addEventListener('click', this, this.enter);
    this.AccountButton.addEventListener('click', this, this.switchAccount);
    this.Announcement.addEventListener('click', this, this.showNotice);
    this.Feedback.addEventListener('click', this, () => showPopup('PersonalFeedbackPopup', 1));
  }

  SetSelectChannel({ name }: { name: string }): void {
    this.SelectChannel.text = name;
  }
  setVercode(text: string): void {
    this.VCode.text = text;
  }
  openSDKView(): void {
    LoginSDKView.Show(this);
  }

  /** Plays at once, with an account that the game makes up. */
  inFastLogin(): void {
    // Each guest login makes a new id. It goes to the model before the event, for the request that
    // follows, and to storage, where a later login by account takes it up.
    const udid = EncodeHelper.generateUUID();
    this.model.loginAccount.udid = udid;
    storage.setItem('udid', udid);
    this.dispatchEvent(LoginConst.GUEST_REGISTER);
  }

  protected onShown(): void {
    if (!entersByItself(GameConfig.LOGIN_PLATFORM)) return;
    // Read before the next line resets it. After a logout the screen waits once and shows the
    // notice, if there is one; with the mark back at 0, the next showing enters at once. While the
    // notice keeps players out, the mark is left as it is.
    const hasLoggedOut = storage.getItem('is_logout') === '1';
    if (!isClosed(DataManager.Notice)) storage.setItem('is_logout', '0');
    if (!isClosed(DataManager.Notice) && !hasLoggedOut) this.enter();
    else if (DataManager.Notice) AnnouncementPopup.Show(DataManager.Notice);
  }

  /**
   * A closed notice comes first: the press asks whether it still holds for the chosen server and
   * starts nothing. Otherwise two locks apply, #isReady for a start already made and the watchdog
   * for a step still under way.
   */
  enter(): void {
    if (isClosed(DataManager.Notice)) {
      this.model.doNotice(this.model.channelData.serverId);
    } else if (this.#isReady && !this.model.watchdog.isWatching) {
      // Locked before the event goes out, so that a listener which unlocks it at once is not
      // overruled.
      this.#isReady = false;
      this.dispatchEvent(LoginConst.START_GAME);
    } else {
      speaker.toast(DataManager.GetLanguage('login_dlz'));
    }
  }

  protected chooseServer(): void {
    ChannelView.Show(this.model);
  }
  protected switchAccount(): void {
    LoginAccountView.Show(this.model);
  }
  protected showNotice(): void {
    if (DataManager.Notice) AnnouncementPopup.Show(DataManager.Notice);
    else speaker.toast(DataManager.GetLanguage('login_nonewannoboardlabel'));
  }
}
