import { Module } from '#framework/Module';
import { LoginController } from './LoginController';
import { LoginModel } from './LoginModel';
import { LoginView } from './LoginView';

/** From the login screen into the game. It stays for the whole run: lost connections come back through it. */
export default class LoginModule extends Module<'Login', LoginModel, LoginView, LoginController> {
  constructor() {
    super('Login');
  }

  override get scenes() {
    return ['LoginModule', 'LoginSDKView', 'LoginAccountView', 'ChannelView'];
  }
  override get hasAtlas() {
    return true;
  }

  protected override make() {
    return { model: new LoginModel(), view: LoginView.create(), controller: new LoginController() };
  }
}
