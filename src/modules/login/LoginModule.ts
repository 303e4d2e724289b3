import { moduleOf } from '#framework/Module';
import { LoginController } from './LoginController';
import { LoginModel } from './LoginModel';
import { LoginView } from './LoginView';

/** From the login screen into the game. It stays for the whole run: lost connections come back through it. */
export default moduleOf('Login', LoginModel, LoginView, LoginController, {
  scenes: ['LoginModule', 'LoginSDKView', 'LoginAccountView', 'ChannelView'],
  hasAtlas: true,
});
