import { LoadAlertNew } from '#controls/boot/LoadAlertNew';
import { startFeatures } from '#controls/boot/features';
import { bootFiles, loginFiles } from '#controls/boot/startFiles';
import { TROUBLE } from '#controls/boot/waiting';
import { connectSpeaker } from '#controls/speech';
import type { ServerList } from '#data/ServerList';
import { settings } from '#data/settings';
import { loader } from '#engine/Loader';
import { retry } from '#engine/Retry';
import { sound } from '#engine/Sound';
import type { Stage } from '#engine/Stage';
import { FontHelper } from '#helpers/FontHelper';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { HttpService } from '#network/HttpService';
import { PlatformManager } from '#platform/PlatformManager';
import { provideFeatures } from './features';
import { Game } from './Game';
import { provideModules } from './modules';

/** What the page shows by itself, beside the stage. */
interface Surroundings {
  /** Stands there until the boot screen does; an empty text only shows that something goes on. */
  notice: { show(text: string): void; hide(): void };
  /** For debugging: what drawing costs. */
  showPerformance(): void;
}

/** From an empty stage to the login screen: host, server list, resources, boot screen, game. Ends when all is loaded. */
export async function index(stage: Stage, { notice, showPerformance }: Surroundings): Promise<void> {
  CustomPopUpManager.stage = stage;
  connectSpeaker();
  const failed = (): void => notice.show(TROUBLE);

  await initializePlatform();
  GameConfig.initialize(stage);
  provideModules();
  provideFeatures();
  if (GameConfig.isDebugger) showPerformance();
  await retry('获取服务器列表失败：', initGame, { failed });
  void loader.load(loginFiles(), { priority: 2 });
  void import('./modules/login/LoginModule').catch(() => {});
  await retry('游戏加载器的资源加载失败：', initLoad, { failed });
  notice.hide();
  await loadGame();
  stage.addChild(new Game());
  sound.playMusic(GameConfig.getMusicPath('loadin_bg'));
  await startFeatures();
  await retry('初始化字体失败：', () => loader.loadFonts('home'));
  await loader.load(homePictures(), { priority: 2 });
}

/** The home screen would be bare without them; they come while the player logs in. */
const homePictures = (): string[] => [
  ...Object.values(FontHelper).map(GameConfig.getFntPath),
  GameConfig.getBackgroundImagePath('background', 'jpg'),
  GameConfig.getAtlasPath('HangupThree'),
  GameConfig.getAtlasPath('City'),
  'res/atlas/sprites/ItemIcon.atlas',
];

function initializePlatform(): Promise<void> {
  return new Promise((done) => {
    GlobalModel.instance.once('onPlatformInitComplete', undefined, done);
    PlatformManager.instance.Initialize();
  });
}

/** Finds out where the resources lie. In debug mode they are always those beside the page. */
async function initGame(): Promise<boolean> {
  const list = await loadChannel();
  const { prehost, chargeurl, datapath, version } = list.dataset;
  DataManager.channelJson = list;
  GameConfig.preHost = prehost ?? '';
  GameConfig.chargeUrl = chargeurl ?? GameConfig.chargeUrl;
  if (!GameConfig.isDebugger && !isOwnHost(datapath!)) loader.base = datapath!;
  return GameConfig.isMiniGame || loader.loadManifest(`version${GameConfig.isDebugger ? 1 : version}.json`);
}

/** A page in a folder has resources of its own there, which belong to its code. */
const isOwnHost = (address: string): boolean =>
  /^https?:\/\/([^/]+)\/res$/.exec(address)?.[1] === settings.pageHost;

function loadChannel(): Promise<ServerList> {
  return new Promise((done, failed) => {
    const service = new HttpService(
      {
        name: 'http_do_channel_list',
        domain: GameConfig.getChannelList(),
        method: 'get',
        isTotalDomain: true,
        bar: false,
      },
      undefined,
      (answer: unknown) => {
        service.destroy();
        if (isServerList(answer)) done(answer);
        else failed(new Error('the answer is no server list'));
      },
    );
    service.request(GameConfig.getChannelParam());
  });
}

function isServerList(answer: unknown): answer is ServerList {
  const dataset = (answer as Partial<ServerList> | null)?.dataset;
  return typeof dataset?.datapath === 'string' && dataset.version !== undefined;
}

/** What the boot screen shows. It can do without its landscape and letters, but should not begin before them. */
async function initLoad(): Promise<boolean> {
  const [ready] = await Promise.all([loader.load(GameConfig.getAtlasPath('Load')), loader.load(bootFiles())]);
  return ready;
}

function loadGame(): Promise<void> {
  return new Promise((done) => {
    LoadAlertNew.instance.once('LoadComplete', undefined, done);
    LoadAlertNew.instance.Show();
  });
}
