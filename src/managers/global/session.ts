import { global } from '#data/addresses/global';
import type { ActionResult } from '#data/messages/common';
import { host } from '#engine/host';
import { Logger } from '#engine/Logger';
import { storage, tabStorage } from '#engine/Storage';
import { timer } from '#engine/Timer';
import { speaker } from '#framework/speaker';
import { platform } from '#managers/apis/platform';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { isFighting } from '#managers/isFighting';
import { ModuleManager } from '#managers/ModuleManager';
import { UpdateManager } from '#managers/UpdateManager';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { askForRestart } from '#network/lostConnection';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { SocketChatConnection } from '#network/SocketChatConnection';
import { SocketConnection } from '#network/SocketConnection';
import { logsOutOnConflict, usesSdk } from '#platform/channels';
import { initialRequests } from './initialData';
import { activities } from './activities';
import { model } from './model';

const HEARTBEAT = 15_000;
const RECONNECT_DELAY = 500;
/** Whoever was away so long starts at the login screen again, once in a run. It reloads the page: the tab remembers it. */
const LONG_ABSENCE = 30_000;
const RETURNED = 'returned_to_login';

/** Beats on while the game is paused, so it is no call of the game's own timer. */
let heartbeat: ReturnType<typeof setInterval> | undefined;
/** The day that the last beat fell on. */
let today: string | undefined;
/** The last beat has not been answered. */
let isUnheard = false;
/** The player is in the game, and the connection was not given up since. */
let isInside = false;
/** The account plays on another device: this one stays out. */
let isOffline = false;
let pausedSince = 0;

/** From the entry into the game to its end: heartbeat, lost connections, a second device, and the game in the background. */
export const session = {
  loadReport(step: string): void {
    Logger.log(`加载进度:${step}`);
  },

  /** The game is entered. */
  startHeartbeat(): void {
    isInside = true;
    isUnheard = false;
    speaker.connected();
    session.stopHeartbeat();
    heartbeat = setInterval(session.doHearBeat, HEARTBEAT);
  },
  stopHeartbeat(): void {
    clearInterval(heartbeat);
    heartbeat = undefined;
  },
  doHearBeat(): void {
    followDay();
    const isLost = !SocketConnection.instance.isConnected || isUnheard;
    if (!isLost) {
      isUnheard = true;
      model.request(global.heartbeat);
    } else if (isInside && !isFighting()) {
      session.disAndReConnect();
    }
  },

  /** The server has stayed silent: enters the game again, or asks for a restart where that would lose something. */
  disAndReConnect(): void {
    if (isOffline) return hideWaiting();
    disconnect();
    // Its record is there: the player can watch it to its end without the server.
    if (isFighting()) return endGame('战斗断开');
    // The lesson stays as it is, since the server would hear of its end: it goes on after the restart.
    if (DataManager.userValue.step_point > 0 && speaker.isGuiding()) return endGame('指引断开');
    // Before the first entry the player is still on the way in.
    model.isReConnect = heartbeat !== undefined;
    UpdateManager.instance.delayCall(session, session.reEnterGame, RECONNECT_DELAY);
  },

  reEnterGame(): void {
    // Before the first entry the start-up itself waits for it.
    if (heartbeat) ModuleManager.getModuleByName('Login')?.once('StartEnterGameEvent', session, onReEntered);
    ModuleManager.getControllerByName('Login')?.requestLoginSocket();
  },

  pushOtherDeviceLoginToServerCallBack(reply: ActionResult): void {
    if (!ActionResultCheck.Check(reply)) return;
    isOffline = true;
    session.stopHeartbeat();
    disconnect();
    hideWaiting();
    speaker.alert({
      title: DataManager.GetLanguage('common_accountconflictlabel'),
      text: ActionResultCheck.PrintMsg(reply.msg ?? ''),
      done: () => (logsOutOnConflict(GameConfig.LOGIN_PLATFORM) ? platform.Logout() : host.reload()),
    });
  },

  /** A battle that was cut off can be taken up again. */
  offerLostBattle(): void {
    const { battleKey } = DataManager.userValue;
    if (battleKey) model.dispatchEvent('RecoverBattleReadyTips', [battleKey]);
  },

  /** Ends the game on this device once the player has agreed. */
  returnLogout(confirmed: boolean): void {
    if (!confirmed) return;
    const channel = GameConfig.LOGIN_PLATFORM;
    if (channel === 'kvt_web') storage.setItem('is_logout', '1');
    else if (usesSdk(channel)) return platform.Logout();
    host.reload();
  },

  /** The game goes to the background, where everything stands still, or comes back. */
  OnApplicationPause(paused: boolean): void {
    Logger.log(paused ? '渲染停止' : '渲染开始');
    timer.scale = paused ? 0 : 1;
    if (paused) {
      pausedSince = Date.now();
      return;
    }
    const isLong = pausedSince > 0 && Date.now() - pausedSince >= LONG_ABSENCE;
    if (!isLong || !model.isLogin || tabStorage.getItem(RETURNED)) return;
    tabStorage.setItem(RETURNED, '1');
    session.returnLogout(true);
  },
};

function disconnect(): void {
  isInside = false;
  initialRequests.stopWaiting();
  SocketConnection.instance.disconnect();
  SocketChatConnection.instance.disconnect();
}

function hideWaiting(): void {
  LoadServiceBar.instance.Hide();
}

function endGame(reason: string): void {
  Logger.log(reason);
  hideWaiting();
  askForRestart();
}

/** At midnight tasks and events change; what is on display is asked for anew. */
function followDay(): void {
  const day = new Date().toDateString();
  const isNew = today !== undefined && day !== today;
  today = day;
  if (!isNew) return;
  activities.doGetPuList();
  refresh();
}

/** Whoever asked sees the bar, also for requests that have none, and it enters the game again. */
function onUnanswered(): void {
  if (isInside) LoadServiceBar.instance.Show();
}

function onReEntered(this: typeof session): void {
  session.startHeartbeat();
  model.once('EnterGameRequestCompleteEvent', session, onUpToDate);
  initialRequests.DoInitializeData();
}

function onUpToDate(): void {
  hideWaiting();
  refresh();
  model.dispatchEvent('reEntered');
  session.offerLostBattle();
}

function refresh(): void {
  LoadServiceBar.instance.quietly(() => {
    ModuleManager.refresh();
    model.dispatchEvent('askAgain');
  });
}

export function openSession(): void {
  SocketConnection.instance.addEventListener('unanswered', session, onUnanswered);
  model.register(global.heartbeat, () => void (isUnheard = false));
  model.register(global.pushOtherDeviceLogin, session.pushOtherDeviceLoginToServerCallBack);
}
