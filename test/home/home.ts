/*
 * Puts a client and a game server into one test and hands out both ends of the same player.
 * Content, scenes and speaker are made ready first, then the player enters, and last the module is
 * provided, registered and opened. The caller gets the model and view of that module together with
 * the server's player, so what is shown can be compared with what is booked.
 */
import { connectSpeaker } from '#controls/speech';
import { storage } from '#engine/Storage';
import { speakThrough } from '#framework/speaker';
import { ModuleManager } from '#managers/ModuleManager';
import HangupThreeModule from '#modules/hangupThree/HangupThreeModule';
import type { HangupThreeModel } from '#modules/hangupThree/HangupThreeModel';
import type { HangupThreeView } from '#modules/hangupThree/HangupThreeView';
import type { Player } from '#server/core/state';
import { loadCode, loadContent, loadScenes } from '../content';
import { startGameServer } from '../gameServer';
import { after, enterGame, stopClock } from '../global/player';
import { Screen } from '../screen';

/** The home screen of a player on a server of its own; `said` gathers toasts and the titles of rewards. */
export async function startHome(start: (player: Player) => void) {
  // Toasts and reward titles share one array, so a test can check the order in which they came.
  const said: string[] = [];
  const screen = new Screen();
  stopClock();
  await loadContent();
  await loadScenes();
  connectSpeaker();
  // Code and files are there already.
  speakThrough({
    load: loadCode,
    toast: (text) => void said.push(text),
    rewards: (title) => void said.push(title),
  });
  const server = await startGameServer();
  await server.connect();
  const player = await enterGame(start);
  // Who was greeted today is not greeted again.
  for (const name of ['LoginGiveGiftPopup', 'SuperfirstreChargeTipsPopup'])
    storage.setItem(name + player.id, new Date().toDateString());
  ModuleManager.provide('HangupThree', () => Promise.resolve(HangupThreeModule));
  const home = (await ModuleManager.registerModule('HangupThree', loadCode))!;
  // Opening is passed as a callback so that the wait can begin before the event is caused. The
  // home is handed out only once the event has been heard.
  await after('hangup_floor_event', () =>
    ModuleManager.openByClass('HangupThree', undefined, true, false, false),
  );
  return {
    said,
    screen,
    server,
    player,
    model: home.model as HangupThreeModel,
    view: home.view as HangupThreeView,
  };
}
