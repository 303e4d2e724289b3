/*
 * Follows a player through the floors: challenging one, winning it, claiming its gift and mopping
 * up. The client knows its floor through model.curFloorValue, which is undefined until the server
 * has answered, while winFloor changes the server alone, so the client has to ask before it sees a
 * victory. The tests must run in order, since the player climbs from floor 161 to 166 and 167 and
 * the mop-ups come last.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { follow } from '#controls/sources/ways';
import { hangupThree } from '#data/addresses/hangupThree';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import BagModule from '#modules/bag/BagModule';
import MailModule from '#modules/mail/MailModule';
import { HangupThreeOfflinePopup } from '#modules/hangupThree/popups/rewards/HangupThreeOfflinePopup';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { profileOf } from '#server/core/profile';
import { winFloor } from '#server/floors';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { loadCode } from '../content';
import { until } from '../gameServer';
import { startHome } from './home';

let home: Awaited<ReturnType<typeof startHome>>;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  home = await startHome(startGrownPlayer);
  HangupThreeOfflinePopup.Hide();
});
afterAll(() => home.server.close());
// Empties the list of notices in place, so that each test counts its own.
beforeEach(() => void home.said.splice(0));

/** Taps on something and gives a popup the time to come or go. */
function press(textOrName: string, times?: number): string[] {
  const { screen } = home;
  // Gives back the texts after the wait, so that a test can check the outcome in the same line.
  screen.tap(textOrName, times);
  screen.pass(800);
  return screen.texts();
}

test.for([
  ['the floor', () => {}],
  ['all news of the floors', () => void (home.model.hangupValue = undefined)],
] as [string, () => void][])(
  'a challenge waits for %s to arrive, and the player with it',
  async ([, forget]) => {
    const { model, screen } = home;
    // Makes the client forget the floor, so the challenge has to wait for an answer.
    model.curFloorValue = undefined;
    forget();
    // From elsewhere the floor would call them back.
    screen.tap('挑战');
    // As a new connection does.
    LoadServiceBar.instance.Hide();
    GlobalModel.instance.dispatchEvent('reEntered');
    // The waiting bar is gone, yet the player is still held: another entry must not be reachable
    // while the challenge is pending.
    expect(() => screen.tap('邮箱')).toThrow("can't be tapped");
    // In the second case the list of floors is missing too and is asked for here; in the first the
    // challenge gets its floor without this.
    if (!model.hangupValue) model.doGetHangupInfo();
    await until(() => model.curFloorValue !== undefined);
    screen.pass(800);
    expect(screen.texts()).toContain('开始战斗');
    press('点击空白处关闭');
  },
);

test('whom another answer has let go elsewhere is not called back by the floor', async () => {
  const { model, screen } = home;
  ModuleManager.provide('Bag', () => Promise.resolve(BagModule));
  ModuleManager.provide('Mail', () => Promise.resolve(MailModule));
  // From the home screen, and from a window.
  for (const elsewhere of ['Bag', 'Mail'] as const) {
    await ModuleManager.registerModule(elsewhere, loadCode);
    model.curFloorValue = undefined;
    screen.tap('挑战');
    // Hiding the bar stands for another answer that ends the waiting. The player then goes
    // elsewhere before the floor arrives, and the fight must not open over it.
    LoadServiceBar.instance.Hide();
    ModuleManager.openByClass(elsewhere, undefined, false, false, false);
    await until(() => model.curFloorValue !== undefined);
    screen.pass(800);
    expect(screen.texts()).not.toContain('开始战斗');
  }

  // Who challenges from there is taken to the fight.
  model.curFloorValue = undefined;
  // The loop ended with the mail window open, so this challenge starts from there, and this time
  // nobody leaves.
  screen.tap('挑战');
  await until(() => model.curFloorValue !== undefined);
  screen.pass(800);
  expect(screen.texts()).toContain('开始战斗');
  press('点击空白处关闭');
  ModuleManager.CloseShowView();
});

test('who goes from a reward to the fight that brings more leaves nothing open behind', () => {
  expect(press('星级奖励')).toContain('已有星星');
  // Leads from the reward straight to the fight; the window with the stars must close by itself.
  follow(1);
  home.screen.pass(800);
  expect(home.screen.texts()).toContain('开始战斗');
  expect(home.screen.texts()).not.toContain('已有星星');
  press('点击空白处关闭');
});

test('the way to a fight stays open until one begins', () => {
  const { model, said } = home;
  // The request is replaced so that no fight begins, and the test decides itself when battleStart
  // comes.
  const fight = vi.spyOn(model, 'doHangupFloorFight').mockImplementation(() => {});
  expect(press('挑战')).toEqual(expect.arrayContaining(['新野前营', '查看详情']));
  expect(press('查看详情')).toContain('守关武将');
  // While the player is in a queue the start is refused: no request goes out, one notice appears
  // and both windows stay.
  DataManager.isMathQueue = true;
  expect(press('开始战斗')).toContain('守关武将');
  expect([fight.mock.calls.length, said.length]).toEqual([0, 1]);
  DataManager.isMathQueue = false;
  // Now the request is made, but the windows wait for battleStart. If they closed on the tap, a
  // refused fight would leave the player with nothing open.
  expect(press('开始战斗')).toContain('守关武将');
  GlobalModel.instance.dispatchEvent('battleStart');
  home.screen.pass(800);
  for (const text of ['新野前营', '守关武将']) expect(home.screen.texts()).not.toContain(text);
  // The last argument lists the line-up as number and position, starting with positions 1 and 2.
  expect(fight).toHaveBeenCalledExactlyOnceWith(661161, 1, expect.stringMatching(/^\d+,1\|\d+,2/));
  fight.mockRestore();
});

test('a floor with a gift is left by claiming it, once', async () => {
  const { model, player, said, screen } = home;
  // Five victories that only the server knows of.
  for (let floor = 161; floor <= 165; floor++) winFloor(player);
  // Floor 166 is asked for, but the client is kept at 165, marked as passed, because its gift is
  // unclaimed.
  model.doGetHangupFloorInfo(661166);
  await until(() => model.curFloorValue!.ispass === 1);
  expect(screen.texts()).toContain('第165关');

  // Read after the victories, so that the difference holds the gift alone.
  const { gold } = profileOf(player);
  press('挑战');
  // Tapped twice, and then claimed once more by a direct request below. The gold rises by 380 only
  // once, and the direct claim is told that the gift is gone.
  press('进入下一关', 2);
  await until(() => model.curFloorValue!.floor === 661166);
  model.doHangupFloorGift(165);
  await until(() => said.length > 0);
  expect([said, profileOf(player).gold - gold]).toEqual([['该奖励已领取'], 380]);
  screen.pass(800);
  expect(press('点击空白处关闭')).toEqual(expect.arrayContaining(['第166关', '新野中军', '开始战斗']));
  press('点击空白处关闭');
});

test('who has won a fight elsewhere stands before the next floor', async () => {
  const { model, player, screen } = home;
  winFloor(player);
  // Asks for the news that brings floor 167 to a client still standing at 166.
  model.doGetHangupInfo();
  await until(() => model.curFloorValue!.floor === 661167);
  expect(screen.texts()).toContain('第167关');
});

test('mop-ups cost gold after the first, and end for the day', async () => {
  const { model, player, said, screen } = home;
  const paid: number[] = [];

  press('快速扫荡');
  // Nothing is paid before the answer has come that tells the price.
  model.doGetHangupFloorInfo(model.curFloorValue!.floor);
  // Tapped while the answer is outstanding. Had this one counted, the first round below would not
  // find 6 left at no cost.
  press('BtnMopup');
  await until(() => !model.isAsking(hangupThree.getHangupFloorInfo));
  // Seven mop-ups in all: the first is free and six cost 50 each, 300 gold together. The price is
  // shown as long as any are left.
  for (let left = 6; left >= 0; left--) {
    const { gold } = profileOf(player);
    press('BtnMopup');
    await until(() => model.curFloorValue!.cnum === left);
    paid.push(gold - profileOf(player).gold);
    screen.pass(800);
    expect(screen.texts().includes('元宝：50')).toBe(left > 0);
  }
  expect(paid).toEqual([0, 50, 50, 50, 50, 50, 50]);

  said.length = 0;
  press('BtnMopup');
  // The button is refused first, then the request is made without the button; the same words must
  // come both times.
  model.doHangupFloorMopup(661065);
  await until(() => said.length > 1);
  expect(said).toEqual(['今日扫荡次数已用完', '今日扫荡次数已用完']);
});
