/*
 * Checks how the controller leads into battles and out of them, using a real module whose requests
 * go nowhere and whose alerts are collected instead of shown. `enter` hands the model a battle as
 * if it had just arrived, and `leave` ends it; delays pass through `timer.update`. Module, alerts
 * and the controller's memory of offered battles are shared by all tests.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { whenIdle } from '#controls/page';
import { BattleRewardResponse } from '#data/messages/modules/battle';
import { sound } from '#engine/Sound';
import { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { type Alert, speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { battleOf, foe, mine } from '../../../test/battle/records';
import { BattleConst as Const } from './BattleConst';
import BattleModule from './BattleModule';

const game = GlobalModel.instance;
const module = new BattleModule();
const finished = vi.fn();
const alerts: Alert[] = [];

beforeAll(() => {
  LayerManager.layerInitialize(new Stage(640, 1136));
  speakThrough({ alert: (alert) => void alerts.push(alert) });
  module.initialize();
  module.model!.request = () => {};
  // Notes the model's state at the very moment of the event, which shows whether it was still
  // filled when listeners heard of the end.
  game.addEventListener('battleFinish', undefined, (won) =>
    finished(won, module.model!.isBattle, module.model!.BattleKey),
  );
});
beforeEach(() => {
  // Ends a battle that a test has left open and does nothing if there is none. It comes before
  // `mockClear`, or its own `battleFinish` would be counted.
  module.model!.dispatchEvent(Const.EXIT_BATTLE_EVENT);
  finished.mockClear();
  GameConfig.curMusic = '';
});

const enter = (battleKey = '3_1001_1') =>
  module.model!.pushEnterBattleCallback(battleOf([mine(1)], [foe(1)], [], { battleKey }));
/**
 * Without a flag the controller falls back to true, an ordinary end; false stands for a jump
 * elsewhere.
 */
const leave = (flag?: boolean) => module.model!.dispatchEvent(Const.EXIT_BATTLE_EVENT, [flag]);

it.each([
  [undefined, true],
  [new BattleRewardResponse({ isWin: false }), false],
  [new BattleRewardResponse({ isWin: true }), true],
])('tells the game how the battle ended while all of it can still be read', (result, won) => {
  const gained = vi.fn();
  game.once('gained', undefined, gained);
  enter();
  if (result) module.model!.rewardValue = result;
  leave(false);
  expect(finished.mock.calls).toEqual([[won, true, '3_1001_1']]);
  expect(module.model).toMatchObject({ isBattle: false, isFailJump: true, rewardValue: undefined });
  expect(gained).toHaveBeenCalledOnce();
});

it('plays the old music again after the battle', () => {
  // With no music to return to, the controller falls back to the main tune.
  sound.stopMusic();
  enter();
  expect(sound.music).toMatch(/fight_bg[123]/);
  leave();
  expect(sound.music).toMatch(/main_bg/);
  sound.playMusic('audio/music/city_bg.mp3');
  enter('3_1001_1');
  // The next battle arrives in the middle of this one.
  enter('3_1001_2');
  leave();
  // The second battle found a fight tune playing and therefore did not note it as the music to
  // return to.
  expect(sound.music).toBe('audio/music/city_bg.mp3');
});

it('tells the end of a battle that another one takes down before that one begins', () => {
  enter('3_1001_1');
  enter('3_1001_2');
  leave();
  // Without a result, a battle that is taken down counts as lost, but one that the player leaves
  // counts as won.
  expect(finished.mock.calls).toEqual([
    [false, true, '3_1001_1'],
    [true, true, '3_1001_2'],
  ]);
});

it('offers to resume only the battle that was lost last, before anything else, and none during another one', () => {
  const advertise = vi.fn();
  DataManager.userValue.battleKey = '3_2';
  whenIdle(advertise);
  // The later key replaces the earlier one in the delayed call, so a single question comes, and it
  // is about 3_2.
  for (const key of ['3_1', '3_2']) game.dispatchEvent('RecoverBattleReadyTips', [key]);
  timer.update(2999);
  expect([alerts.length, advertise.mock.calls.length]).toEqual([0, 0]);
  timer.update(1);
  expect(alerts).toHaveLength(1);
  timer.update(300);
  expect(advertise).toHaveBeenCalledOnce();
  const request = vi.spyOn(module.model!, 'request');
  alerts[0]!.done!(true);
  expect(request.mock.lastCall![1]).toMatchObject({ battleKey: '3_2' });
  // Until the battle comes, or is refused, everything else still waits.
  const greet = vi.fn();
  whenIdle(greet);
  timer.update(300);
  expect(greet).not.toHaveBeenCalled();
  enter('3_2');
  leave();
  timer.update(300);
  expect(greet).toHaveBeenCalledOnce();

  game.dispatchEvent('RecoverBattleReadyTips', ['3_2']);
  // Accepting has made 3_2 open to offers again, so it is the running battle alone that keeps the
  // question away.
  enter();
  timer.update(3000);
  expect(alerts).toHaveLength(1);
  leave();

  for (let start = 0; start < 2; start += 1) {
    game.dispatchEvent('RecoverBattleReadyTips', ['3_3']);
    timer.update(3000);
    alerts[1]!.done!(false);
  }
  // The second round adds no alert, since 3_3 was declined, and `alerts[1]` is still the question
  // of the first.
  expect(alerts).toHaveLength(2);

  // The player closes the question without an answer; then the connection is lost for a moment.
  for (let entry = 0; entry < 2; entry += 1) {
    game.dispatchEvent('RecoverBattleReadyTips', ['3_4']);
    timer.update(3000);
  }
  // Nothing was stored for 3_4; that it was already offered is enough to prevent a second
  // question.
  expect(alerts).toHaveLength(3);
});

it('celebrates all levels that several battles in a row have brought, after the last one', () => {
  const playLevelUpAnim = vi.fn();
  const home = vi
    .spyOn(game, 'isZuqThreeView')
    .mockReturnValue({ playLevelUpAnim, isShowyHangupBattle() {} } as never);
  for (const level of [3, 4]) {
    enter(`3_1001_${level}`);
    // Longer than the celebration's delay of 400, so in the second round the celebration of level
    // 3 falls into a battle and is put off. Level 4 then does not replace it, because the lowest
    // old level is kept.
    timer.update(1000);
    game.dispatchEvent('playerLevelUp', [level]);
    leave();
  }
  timer.update(1000);
  expect(playLevelUpAnim.mock.calls).toEqual([[3]]);
  home.mockRestore();
});

it.each([
  [10301, [[true], [false]]],
  [0, []],
])('keeps the player at the fight of a lesson, and no longer: step %i', (step, calls) => {
  const isGuiBoxBool = vi.fn();
  const view = { userInfoView: { isGuiBoxBool }, isShowyHangupBattle() {} };
  const home = vi.spyOn(game, 'isZuqThreeView').mockReturnValue(view as never);
  DataManager.userValue.step_point = step;
  enter();
  // The lesson goes on at the result.
  DataManager.userValue.step_point = 0;
  // The lesson was noted on entering, so the player is released even though the step has changed
  // since.
  leave();
  expect(isGuiBoxBool.mock.calls).toEqual(calls);
  home.mockRestore();
});
