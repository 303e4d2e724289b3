import { popup } from '#controls/Popup';
import { storage } from '#engine/Storage';
import { secrets } from '#engine/StorageSecrets';
import { sceneView } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { AccountForm } from './AccountForm';
import type { LoginModel } from './LoginModel';

const Scene = sceneView<typeof import('./ui/LoginAccountView.scene').default>(
  'modules/login/ui/LoginAccountView',
);

/** Account and password alone, for players who switch between accounts. */
export class LoginAccountView extends popup(Scene, { life: 'kept', closedBy: ['BtnClose'] }) {
  static Show = (model: LoginModel) => LoginAccountView.open(model);
  declare Data: LoginModel;
  #form = new AccountForm(this, this.BtnConfirm, { login: [130, 210], register: [100, 170] });

  override initUI(): void {
    this.#show(false);
    this.#form.fill(storage.getItem('username') ?? '', secrets.getItem('password') ?? '');
  }

  override initEvent(): void {
    this.BtnConfirm.addEventListener('click', this, this.confirm);
    this.BtnRegister.addEventListener('click', this, this.switchForm);
  }

  protected confirm(): void {
    if (this.#form.submit(this.Data)) this.close();
  }

  protected switchForm(): void {
    this.#show(!this.#form.isRegistering);
  }

  #show(isRegistering: boolean): void {
    this.#form.show(isRegistering);
    this.Title.text = DataManager.GetLanguage(isRegistering ? 'login_registerlabel' : 'login_loginlabel');
  }
}
