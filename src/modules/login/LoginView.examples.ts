/*
 * Builds the login screen and its windows over made-up servers and accounts, one example for each
 * entry of the exported table. login() does the common part: it loads the scenes, fills
 * DataManager and joins a view to a model. The other helpers open a window on top of that, after
 * putting into storage or DataManager what the window reads. Clicks are dispatched as events, so
 * the examples pass through the same handlers as a player's press.
 */
import type { GameServer, ServerList } from '#data/ServerList';
import { loader } from '#engine/Loader';
import { storage } from '#engine/Storage';
import { secrets } from '#engine/StorageSecrets';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ModuleManager } from '#managers/ModuleManager';
import { ChannelView } from './ChannelView';
import { LoginAccountView } from './LoginAccountView';
import { LoginConst } from './LoginConst';
import { LoginModel } from './LoginModel';
import LoginModule from './LoginModule';
import { LoginSDKView } from './LoginSDKView';
import { LoginView } from './LoginView';

const names = ['冒险一服', '桃园结义', '官渡之战', '赤壁烽火', '五丈原上的漫天星辰', '七擒孟获'];

/**
 * Names repeat after six: id 14 takes index 2 and becomes 官渡之战14. Flag 1, by which the model finds
 * the newest server, begins at id 49.
 */
const server = (id: number): GameServer => ({
  id,
  serverid: id,
  name: `${names[id % names.length]}${id}`,
  host: 'localhost',
  port: 1,
  chatport: 1,
  ucport: 1,
  flag: Number(id > 48),
});

const listOf = (count: number): ServerList => ({
  dataset: {
    version: 1,
    vip: 1,
    serrange: 10,
    data: Array.from({ length: count }, (_, index) => server(index + 1)),
  },
});

/** The login screen over a list of servers, some of which were entered before. */
async function login(count: number, entered: Record<string, number> = {}): Promise<LoginView> {
  const files = new LoginModule().scenes.map((scene) => GameConfig.getUIJsonPath('Login', scene));
  await loader.load([...files, GameConfig.getAtlasPath('Login')]);
  // Set before the view is created, since initUI reads the list's version for the version line.
  DataManager.channelJson = listOf(count);
  DataManager.nearChannelJson = entered;
  const view = LoginView.create();
  const model = new LoginModel();
  view.settle(model);
  // Has to stand before loadChannel, which chooses a server and sends this event; a later listener
  // would miss the name.
  model.addEventListener(LoginConst.SELECT_CHANNEL, view, view.SetSelectChannel);
  model.loadChannel();
  view.setVercode(
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
  );
  ModuleManager.openByView(view, undefined, true, false, false);
  return view;
}

/**
 * Storage is filled first because the window reads it while opening. Tab '0' then shows
 * 138****5678 and *****6, and tab '1' the saved account with its password.
 */
async function ownLogin(tab: '0' | '1', button?: 'BtnRegister' | 'BtnFast'): Promise<void> {
  storage.setItem('VZ_Login_Index', tab);
  storage.setItem('VZ_Login_Phone', '13812345678');
  secrets.setItem('VZ_Login_Vre', '123456');
  storage.setItem('VZ_Login_Username', 'guest102938');
  secrets.setItem('VZ_Login_PassWord', 'secret');
  const window = LoginSDKView.Show(await login(50));
  if (button) window[button].dispatchEvent('click');
}

const chooseServer = async (count: number, entered?: Record<string, number>): Promise<ChannelView> =>
  ChannelView.Show((await login(count, entered)).model);

export default {
  Login: () => login(50),
  'Login without servers': () => login(0),
  'Login by phone': () => ownLogin('0'),
  'Login by account': () => ownLogin('1'),
  'Login registration': () => ownLogin('1', 'BtnRegister'),
  'Login as guest': () => ownLogin('1', 'BtnFast'),
  'Login account': async () => void LoginAccountView.Show((await login(50)).model),
  'Login account registration': async () =>
    void LoginAccountView.Show((await login(50)).model).BtnRegister.dispatchEvent('click'),
  'Choose server': async () => {
    // Servers 3, 14 and 22 count as entered, with their levels. defaultServer makes 14 the chosen
    // one, although 50 is the newest.
    await chooseServer(50, { 3: 35, 14: 8, 22: 70, defaultServer: 14 });
  },
  'Choose server, new player': async () => {
    // Server 1 has flag 0 and nothing was entered, so there is neither a last nor a newest server
    // to choose.
    await chooseServer(1);
  },
  'Choose server, group': async () => {
    const view = await chooseServer(120);
    view.BigServerList.selectedIndex = 1;
  },
};
