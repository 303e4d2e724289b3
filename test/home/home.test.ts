import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { connectSpeaker } from '#controls/speech';
import { dialog } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import HangupThreeModule from '#modules/hangupThree/HangupThreeModule';
import type { HangupThreeModel } from '#modules/hangupThree/HangupThreeModel';
import type { HangupThreeView } from '#modules/hangupThree/HangupThreeView';
import { startGrownPlayer } from '#server/grownPlayer';
import { profileOf } from '#server/profile';
import { give } from '#server/rewards';
import type { Player } from '#server/state';
import { loadCode, loadContent, loadScenes } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { after, enterGame, game, stopClock } from '../global/player';
import { Screen } from '../screen';

const HOUR = 3600_000;

class BagModule extends Module {
  constructor() {
    super('Bag');
  }
  protected make() {
    return {
      model: new Model(),
      view: viewOf(dialog('BagModule', { width: 640, height: 400, y: 350 })).create(),
    };
  }
}

const screen = new Screen();
const said: string[] = [];
let server: GameServer;
let player: Player;
let model: HangupThreeModel;
let view: HangupThreeView;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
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
  server = await startGameServer();
  await server.connect();
  player = await enterGame(startGrownPlayer);
  ModuleManager.provide('HangupThree', () => Promise.resolve(HangupThreeModule));
  ModuleManager.provide('Bag', () => Promise.resolve(BagModule));
  await ModuleManager.registerModule('Bag', loadCode);
  const home = await ModuleManager.registerModule('HangupThree', loadCode);
  model = home!.model as HangupThreeModel;
  view = home!.view as HangupThreeView;
  await after('hangup_floor_event', () =>
    ModuleManager.openByClass('HangupThree', undefined, true, false, false),
  );
});
afterAll(() => server.close());
beforeEach(() => void said.splice(0));

test('the bar follows what the server pushes', async () => {
  expect(screen.texts()).toEqual(expect.arrayContaining(['常胜将军', 'V6', '第61关']));
  give(player, '9,99902,345');
  await until(() => screen.texts().includes('5000345'));
  game.dispatchEvent('playerSilver', [DataManager.userValue.silver + 250]);
  screen.pass(600);
  expect(screen.texts()).toContain('-250');
});

test('income is collected once a round, and not at all while another screen is shown', () => {
  const collect = vi.spyOn(model, 'doGetHangupInfo').mockImplementation(() => {});
  model.hangupValue!.ctime = 0;
  model.startHangupTimer();
  timer.update(4000);
  expect(collect).not.toHaveBeenCalled();
  timer.update(60_000);
  timer.update(60_000);
  expect(collect).toHaveBeenCalledTimes(1);

  model.startHangupTimer();
  const { parent } = view;
  view.removeSelf();
  timer.update(HOUR);
  expect(collect).toHaveBeenCalledTimes(1);
  parent!.addChild(view);
  expect(collect).toHaveBeenCalledTimes(2);
  collect.mockRestore();
});

test('a main entry is lit while its window is shown, however it came and went', () => {
  const bag = view.userInfoView!.getNavivation('Bag') as unknown as { button: { selected: boolean } };
  const window = ModuleManager.getModuleByName('Bag')!.view!;
  const isLit = (): boolean[] => [bag.button.selected, window.stage !== undefined];

  screen.tap('行囊');
  expect(isLit()).toEqual([true, true]);
  screen.tap('行囊');
  expect(isLit()).toEqual([false, false]);
  ModuleManager.openByClass('Bag');
  expect(isLit()).toEqual([true, true]);
  window.removeSelf();
  expect(isLit()).toEqual([false, false]);
  screen.tap('行囊');
  expect(isLit()).toEqual([true, true]);
  ModuleManager.CloseShowView();

  DataManager.userValue.level = 9;
  screen.tap('历练');
  DataManager.userValue.level = 70;
  screen.tap('历练');
  expect(said).toEqual(['10级后开启', '该功能暂未开放']);
});

test('the contact ball opens with a tap and goes where it is dragged', () => {
  const ball = view.userInfoView!.btnContact;
  const { stage } = screen;
  const press = (ms: number): void => {
    stage.pointerDown(ball.x + 35, ball.y + 30);
    screen.pass(ms);
    stage.pointerMove(300, 20);
    stage.pointerUp(300, 20);
  };
  press(300);
  expect([ball.x, ball.y, said]).toEqual([265, 0, []]);
  screen.tap('社交');
  expect(said).toEqual(['该功能暂未开放']);
});

test('time away is paid once, and no more than twelve hours of it', async () => {
  const { gj } = DataManager.userValue;
  expect(gj).toMatchObject({ mtime: 8 * 3600, gid: 661061 });
  const silverOf = (text = ''): number => Number(/9,99901,(\d+)/.exec(text)?.[1]);
  const perHour = silverOf(gj!.reward) / 8;

  vi.setSystemTime(Date.now() + 20 * HOUR);
  const { session } = player;
  session!.enter(player);
  await after('RefreshUserData', () => game.doUpdateCharacter());
  const { gj: longer, silver } = DataManager.userValue;
  expect([longer!.mtime, silverOf(longer!.reward)]).toEqual([28 * 3600, perHour * 12]);

  for (let claim = 1; claim <= 2; claim++) {
    model.doHangupReward(1);
    await until(() => said.length === claim);
  }
  expect(said).toEqual(['挂机奖励', '暂无离线奖励']);
  expect(profileOf(player).silver - silver).toBe(perHour * 12);
});

test('rewards of the road are given one after the other', async () => {
  for (const [index, stars] of [40, 20].entries()) {
    model.doHangupFloorStar(stars);
    await until(() => said.length > index);
  }
  expect(said).toEqual(['该奖励已领取', '星级奖励']);
  expect(view.CollectStarProgressLabel.text).toBe('180/40');

  const order = (): number[] => model.hangupPassReward?.values.map(({ id }) => id) ?? [];
  for (const floor of [10, 20]) model.doHangupFloorGift(floor);
  model.doHangupClear(1);
  await until(() => order().at(-1) === 10);
  expect(order().slice(0, 4)).toEqual([5, 15, 25, 30]);
  model.doHangupFloorGift(40);
  await until(() => order().at(-1) === 40);
  expect(order().slice(-3)).toEqual([10, 20, 40]);
  expect(DataManager.userValue.ext_icon[54]).toBe(1);
});
