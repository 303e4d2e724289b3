import { AnnouncementPopup } from '#controls/AnnouncementPopup';
import { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { entersByItself } from '#platform/channels';
import { LocalMapManager } from '#platform/LocalMapManager';

/** Hosts that tell the platform bridge themselves when the game goes to the background. */
const reportsPauses: ReadonlySet<string> = new Set(['wx', 'qq', 'android', 'ios']);

/** Carries every screen, from the login to the home screen and all that follows. */
export class Game extends Node {
  constructor() {
    super();
    this.name = 'Game';
    this.width = GameConfig.gameWidth;
    this.height = GameConfig.gameHeight;
    this.passThrough = true;
    this.gameInitialize();
  }

  gameInitialize(): void {
    LayerManager.layerInitialize(this);
    UpdateManager.instance.startUpdate();
    GlobalModel.instance.initialize();
    this.showLogin();
  }

  showLogin(): void {
    GlobalModel.instance.loadReport('success');
    ModuleManager.getModuleByName('Login')?.once('StartEnterGameEvent', this, this.onLoginSuccess);
    ModuleManager.openByClass('Login', undefined, true, false, false);
  }

  onLoginSuccess(): void {
    GlobalModel.instance.startHeartbeat();
    GlobalModel.instance.once('EnterGameRequestCompleteEvent', this, this.OnEnterGameRequestComplete);
    GlobalModel.instance.DoInitializeData();
  }

  OnEnterGameRequestComplete(): void {
    // The home screen's first requests bring a bar of their own, and notice when the connection is lost.
    LoadServiceBar.instance.Hide();
    ModuleManager.openByClass(GlobalModel.instance.isZuqThreeName(), undefined, true, false, false);
    const { Notice, userValue } = DataManager;
    if (entersByItself(GameConfig.LOGIN_PLATFORM) && Notice && userValue.step_point === 0) {
      AnnouncementPopup.Show(Notice, LayerManager.modal);
    }
    this.checkBack();
    LocalMapManager.instance.startGeoLocation();
  }

  /** On a web page the game pauses while the player looks at something else. */
  checkBack(): void {
    if (!reportsPauses.has(GameConfig.os)) {
      this.stage?.addEventListener('visibilitychange', this, this.pauseOrResume);
    }
  }

  pauseOrResume(): void {
    GlobalModel.instance.OnApplicationPause(this.stage?.hidden ?? false);
  }
}
