import type { Button } from '#engine/Button';
import type { Image } from '#engine/Image';
import type { TextInput } from '#engine/TextInput';
import { speaker } from '#framework/speaker';
import type { TextKey } from '#data/content';
import { DataManager } from '#managers/DataManager';
import type { LoginModel } from './LoginModel';

const SHORTEST_PASSWORD = 6;
/** The only kind of account that players register by themselves. */
const REGISTER_TYPE = 1;

/** What a window with such a form shows. */
interface Fields {
  AccountImage: Image;
  AccountInput: TextInput;
  PasswordImage: Image;
  PasswordInput: TextInput;
  ConfirmPasswordImage: Image;
  ConfirmPasswordInput: TextInput;
  BtnRegister: Button;
}

/** Where the rows stand: two for a login, three for a registration. */
interface Rows {
  login: readonly [account: number, password: number];
  register: readonly [account: number, password: number];
}

/** Account and password, to log in or to register with. */
export class AccountForm {
  isRegistering = false;
  #fields: Fields;
  #confirm: Button;
  #rows: Rows;

  constructor(fields: Fields, confirm: Button, rows: Rows) {
    this.#fields = fields;
    this.#confirm = confirm;
    this.#rows = rows;
  }

  fill(account: string, password: string): void {
    this.#fields.AccountInput.text = account;
    this.#fields.PasswordInput.text = password;
    this.#fields.ConfirmPasswordInput.text = '';
  }

  show(isRegistering: boolean): void {
    this.isRegistering = isRegistering;
    const [account, password] = this.#rows[isRegistering ? 'register' : 'login'];
    const { AccountImage, PasswordImage, ConfirmPasswordImage, BtnRegister } = this.#fields;
    AccountImage.y = account;
    PasswordImage.y = password;
    ConfirmPasswordImage.visible = isRegistering;
    BtnRegister.label = DataManager.GetLanguage(isRegistering ? 'login_returnlabel' : 'login_registerlabel');
    this.#confirm.label = DataManager.GetLanguage(
      isRegistering ? 'login_registerandloginlabel' : 'login_loginlabel',
    );
    if (isRegistering) this.fill('', '');
  }

  /** Sends what was typed. False when the player has to mend it first. */
  submit(model: LoginModel): boolean {
    const account = this.#fields.AccountInput.text;
    const password = this.#fields.PasswordInput.text;
    if (!this.isRegistering) {
      model.doHttpLogin(account, password);
      return true;
    }
    const mistake = this.#mistake(account, password);
    if (mistake) speaker.toast(DataManager.GetLanguage(mistake));
    else model.doHttpRegister(account, password, REGISTER_TYPE);
    return !mistake;
  }

  #mistake(account: string, password: string): TextKey | undefined {
    if (!account) return 'login_qsrzmmm';
    if (password !== this.#fields.ConfirmPasswordInput.text) return 'login_mmbyz';
    return password.length < SHORTEST_PASSWORD ? 'login_mmxlwys' : undefined;
  }
}
