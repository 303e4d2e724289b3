/*
 * Shows three panels side by side on one strip, BoxMobile, and moves the strip to the panel whose
 * tab is chosen. What is typed is kept in private fields and handed to the login view's model,
 * which sends the requests. For the phone, #check travels with number and code and tells by which
 * proof the player logs in. The answers come back through codeSent, phoneAccepted and clearUI,
 * which set #check for the next attempt. Storage remembers tab, phone and account between
 * openings.
 */
import { Countdown } from '#controls/Countdown';
import { colors } from '#controls/kit';
import { popup } from '#controls/Popup';
import { ease } from '#engine/Ease';
import { storage } from '#engine/Storage';
import { secrets } from '#engine/StorageSecrets';
import { Tween } from '#engine/Tween';
import { sceneView } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { AccountForm } from './AccountForm';
import type { LoginView } from './LoginView';
import { PhoneCheck } from './userCentre';

/**
 * The values are positions: the lists in #tabs and #placeOf follow this order, and VZ_Login_Index
 * stores the number. A new order would have to be made in all of them.
 */
const Tab = { phone: 0, account: 1, fast: 2 };
const SLIDE = 300;
/** Seconds until another code can be asked for. */
const CODE_PAUSE = 60;

const Scene = sceneView<typeof import('./ui/LoginSDKView.scene').default>('modules/login/ui/LoginSDKView');

/** The own login window: by phone, by account, or at once as a guest. */
export class LoginSDKView extends popup(Scene, { life: 'kept', closedBy: ['BtnClose'] }) {
  static Show = (login: LoginView) => LoginSDKView.open(login);
  declare Data: LoginView;

  /**
   * The real number. The field itself may show a masked one, so requests are made from here and
   * not from the field.
   */
  #phone = '';
  #code = '';
  #check: number = PhoneCheck.byToken;
  /** The masked number that was filled in goes as a whole when the player wants to type. */
  #isFilledIn = false;
  /**
   * Runs with the seconds left. At zero the label returns to the plain wording, and askForCode
   * works again.
   */
  #pause = new Countdown(
    this,
    (seconds) =>
      (this.BtnVerification.label = seconds
        ? text('login_dsm', seconds)
        : DataManager.GetLanguage('login_hqyzm')),
  );
  #form = new AccountForm(this, this.BtnAccountLonin, { login: [60, 120], register: [30, 90] });

  override initEvent(): void {
    this.#tabs.forEach(({ button }, index) => button.addEventListener('click', this, this.slideTo, [index]));
    this.PhoneNum.addEventListener('click', this, this.onTouchPhone);
    this.PhoneNum.addEventListener('input', this, this.onTypePhone);
    this.Verification.addEventListener('click', this, this.clearUI);
    this.Verification.addEventListener('input', this, this.onTypeCode);
    this.BtnVerification.addEventListener('click', this, this.askForCode);
    this.PhoneLogin.addEventListener('click', this, this.logInByPhone);
    this.BtnRegister.addEventListener('click', this, this.switchForm);
    this.BtnAccountLonin.addEventListener('click', this, this.submitAccount);
    this.BtnFastLogin.addEventListener('click', this, this.playAsGuest);
  }

  /** Runs at every opening. */
  override commitData(): void {
    // Without a saved tab the number is NaN and the phone tab is taken. A saved 0 also takes the
    // fallback, which is 0 as well.
    const tab = Number.parseInt(storage.getItem('VZ_Login_Index') ?? '') || Tab.phone;
    this.#isFilledIn = true;
    if (tab === Tab.phone) this.#fillInPhone();
    this.#show(tab);
    // Set at once, without the slide, so the window opens on the right panel.
    this.BoxMobile.x = this.#placeOf(tab);
  }

  override close(): void {
    // LoginView.enter() locks the enter button; closing this window unlocks it.
    this.Data.isClick = true;
    super.close();
  }

  /** A code is on its way. */
  codeSent(): void {
    this.#check = PhoneCheck.byCode;
    this.#pause.start(CODE_PAUSE);
  }

  /** The next login by phone needs no code. */
  phoneAccepted(): void {
    this.#check = PhoneCheck.byToken;
    this.hide();
  }

  /** Forgets the code: the next login by phone needs a new one. */
  clearUI(): void {
    this.#check = PhoneCheck.byCode;
    this.#code = '';
    this.Verification.text = '';
    secrets.setItem('VZ_Login_Vre', '');
  }

  // Tabs

  get #tabs() {
    return [
      { button: this.BtnPhone, caption: this.BtnLab0 },
      { button: this.BtnAccount, caption: this.BtnLab1 },
      { button: this.BtnFast, caption: this.BtnLab2 },
    ];
  }

  protected slideTo(tab: number): void {
    this.#show(tab);
    // A slide may still be running when another tab is pressed; without this, two tweens would
    // pull at the same x.
    Tween.clear(this.BoxMobile);
    Tween.to(this.BoxMobile, { x: this.#placeOf(tab) }, SLIDE, ease.quadOut);
  }

  /**
   * The strip moves against the panel: one that lies at x 600 comes into view with the strip at
   * -600. tab has to be 0, 1 or 2.
   */
  #placeOf(tab: number): number {
    return -[this.BoxPhone, this.BoxAccount, this.BoxFast][tab]!.x;
  }

  #show(tab: number): void {
    this.#tabs.forEach(({ button, caption }, index) => {
      button.selected = index === tab;
      caption.color = index === tab ? '#fff3d6' : colors.paper.text;
      if (index === tab) this.Title.text = caption.text;
    });
    // The account tab starts with the login form, even if registration was open when the player
    // left it.
    if (tab === Tab.account) this.#showAccount(false);
  }

  // By phone

  #fillInPhone(): void {
    const phone = storage.getItem('VZ_Login_Phone');
    const code = secrets.getItem('VZ_Login_Vre');
    // Number and code are filled in together or not at all.
    if (!phone || !code) return;
    this.#phone = phone;
    this.#code = code;
    this.#check = PhoneCheck.byToken;
    this.PhoneNum.text = starred(phone, 3, 7);
    this.Verification.text = starred(code, 0, 5);
  }

  /**
   * Typing copies the whole field into #phone, so stars left in it would become part of the
   * number. The first touch after an opening therefore empties both fields; later touches leave
   * the player's text alone.
   */
  protected onTouchPhone(): void {
    if (!this.#isFilledIn) return;
    this.#isFilledIn = false;
    this.PhoneNum.text = this.#phone = '';
    this.Verification.text = this.#code = '';
  }

  protected onTypePhone(): void {
    this.#phone = this.PhoneNum.text;
  }
  protected onTypeCode(): void {
    this.#code = this.Verification.text;
  }

  protected askForCode(): void {
    // The pause is asked first: while it runs, a press does nothing and brings no message about
    // the number.
    if (!this.#pause.seconds && this.#hasPhone()) this.Data.model.doHttpPhoneVer(this.#phone, this.#code);
  }

  protected logInByPhone(): void {
    if (this.#hasPhone()) this.Data.model.doHttpPhoneLogin(this.#phone, this.#code, this.#check);
  }

  #hasPhone(): boolean {
    // Eleven digits that begin with 1, such as 13812345678.
    const isPhone = /^1\d{10}$/.test(this.#phone);
    if (!isPhone) speaker.toast(DataManager.GetLanguage('login_sjhbzq'));
    return isPhone;
  }

  // By account

  protected switchForm(): void {
    this.#showAccount(!this.#form.isRegistering);
  }

  #showAccount(isRegistering: boolean): void {
    this.#form.show(isRegistering);
    if (isRegistering) return;
    const saved = storage.getItem('VZ_Login_Username') ?? '';
    // Whoever was refused only has to mend the password.
    const account = this.Data.model.loginAccount.username || saved;
    // The saved password belongs to the saved name only. If "guest102938" is saved and "other" was
    // refused, "other" is filled in with no password.
    this.#form.fill(account, account === saved ? (secrets.getItem('VZ_Login_PassWord') ?? '') : '');
  }

  protected submitAccount(): void {
    const { model } = this.Data;
    // A device id stored by an earlier guest login is preferred to the model's own. It is set
    // before submit, which works with this model.
    model.loginAccount.udid = storage.getItem('udid') || model.loginAccount.udid;
    if (this.#form.submit(model)) this.#leave();
  }

  // As a guest

  protected playAsGuest(): void {
    this.Data.inFastLogin();
    this.#leave();
  }

  /** Next time the window opens with the account that was used now. */
  #leave(): void {
    storage.setItem('VZ_Login_Index', String(Tab.account));
    this.close();
  }
}

/**
 * Hides the characters from `from` up to, but not including, `to`: 13812345678 with 3 and 7 gives
 * 138****5678, and 123456 with 0 and 5 gives *****6. A shorter text gets no more stars than it has
 * characters to hide.
 */
const starred = (text: string, from: number, to: number): string =>
  text.slice(0, from) + '*'.repeat(text.slice(from, to).length) + text.slice(to);
