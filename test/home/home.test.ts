/*
 * Checks that the home screen keeps up with what happens around it: money pushed by the server,
 * red marks, locked entries, the timer for income, open windows and a new official rank. Changes
 * reach it in two ways, through the server, which have to be awaited, and through values set on
 * the client followed by an event or by view.clearActivity. One player serves all the tests, so
 * those that change a level or a setting for a while put it back.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import ranks from '#content/tables/JsonTarget';
import { ActivityValue } from '#data/messages/pulist';
import { providePopup } from '#controls/popups';
import { Slot } from '#data/Slot';
import { dialog } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import type { HomeEntry } from '#modules/hangupThree/entries';
import type { HangupThreeNavigationItemRender } from '#modules/hangupThree/HangupThreeNavigationItemRender';
import { HangupThreeOfflinePopup } from '#modules/hangupThree/popups/rewards/HangupThreeOfflinePopup';
import { profileOf } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { officeIn } from '#server/players/ranks';
import { give } from '#server/rewards';
import { loadCode } from '../content';
import { until } from '../gameServer';
import { game } from '../global/player';
import { startHome } from './home';

/**
 * Builds a module around an empty dialog. It is enough for opening and closing, which is all that
 * the tests ask of the bag.
 */
const windowOf = (name: ModuleName) =>
  class extends Module {
    constructor() {
      super(name);
    }
    protected make() {
      return {
        model: new Model(),
        view: viewOf(dialog(`${name}Module`, { width: 640, height: 400, y: 350 })).create(),
      };
    }
  };

let home: Awaited<ReturnType<typeof startHome>>;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  home = await startHome(startGrownPlayer);
  // The module must be provided before it is registered, since registering is what loads it.
  ModuleManager.provide('Bag', () => Promise.resolve(windowOf('Bag')));
  await ModuleManager.registerModule('Bag', loadCode);
});
afterAll(() => home.server.close());
beforeEach(() => {
  home.said.splice(0);
  // It comes back with the home screen until its income is claimed.
  HangupThreeOfflinePopup.Hide();
});

test('the bar follows what the server pushes', async () => {
  const { screen, player } = home;
  expect(screen.texts()).toEqual(expect.arrayContaining(['常胜将军', 'V6', '第161关']));
  // The last number is the amount: 5,000,000 gold become 5000345.
  give(player, '9,99902,345');
  await until(() => screen.texts().includes('5000345'));
  // The event carries the amount before the change. With 250 more than there is now, the bar has
  // to show a loss of 250.
  game.dispatchEvent('playerSilver', [DataManager.userValue.silver + 250]);
  screen.pass(600);
  expect(screen.texts()).toContain('-250');

  // Not while a wheel still turns that decides about it.
  const bar = ModuleManager.getViewByName('HangupThree')!.userInfoView!;
  // While the money is held, DataManager already has the new gold and the bar keeps the old.
  // Releasing it shows the new sum and the whole gain of 100.
  bar.holdMoney();
  give(player, '9,99902,100');
  await until(() => DataManager.userValue.gold === 5_000_445);
  screen.pass(600);
  expect(screen.texts()).toContain('5000345');
  bar.showMoney();
  screen.pass(600);
  expect(screen.texts()).toEqual(expect.arrayContaining(['5000445', '+100']));
});

test('entries light up for what waits behind them, whoever tells of it', () => {
  const { view } = home;
  const { userValue } = DataManager;
  const lit = (): string[] => {
    // Only the cells of the list are read, so it is scrolled to its end, where the entry in
    // question has to be.
    view.TopList.scrollToIndex(view.TopList.array.length - 1);
    const cells = view.TopList.cells as HangupThreeNavigationItemRender[];
    return cells.filter(({ Red }) => Red.visible).map(({ labelname }) => labelname.text);
  };
  // Tried with 0 and then with 1, so that the mark is seen both off and on.
  for (const applications of [0, 1]) {
    userValue.ext_icon[Slot.friendApplications] = applications;
    game.dispatchEvent('RefreshUserData');
    expect(view.FriendRed.visible).toBe(applications === 1);
  }
  expect(lit()).not.toContain('战斗福利');
  // Replaces the client's list of activities; the event then makes the view look at it again.
  DataManager.PuList = [new ActivityValue({ activityId: 1063, red: 1 })];
  game.dispatchEvent('pulistTemporary');
  expect(lit()).toContain('战斗福利');
});

test('without payments nothing is offered for sale', () => {
  const sold = ['充值', '超级首充'];
  const seen = (): string[] => home.view.TopList.array.map((entry) => (entry as HomeEntry).label);
  expect(seen()).toEqual(expect.arrayContaining(sold));
  GameConfig.isPay = false;
  // The entries are built anew here. A changed setting alone would not remove those already
  // listed.
  home.view.clearActivity();
  expect(seen().filter((label) => sold.includes(label))).toEqual([]);
  GameConfig.isPay = true;
  home.view.clearActivity();
});

test('income is collected once a round, and not at all while another screen is shown', () => {
  const { model, view } = home;
  const collect = vi.spyOn(model, 'doGetHangupInfo').mockImplementation(() => {});
  /** On a slow device, whose frames fall behind the clock. */
  const wait = (ms: number): void => {
    for (let left = ms; left > 0; left -= 1000) {
      // For each second of the clock the timer gets only 250 ms. A round measured by adding up
      // frames would take four times too long and fail below.
      vi.setSystemTime(Date.now() + 1000);
      timer.update(250);
    }
  };
  // Starts a fresh round. After 4 seconds on the clock it is not over; after 64 it is, and one
  // request has been made.
  model.hangupValue!.ctime = 0;
  view.startHangupTimer();
  wait(4000);
  expect(collect).not.toHaveBeenCalled();
  wait(60_000);
  expect(collect).toHaveBeenCalledTimes(1);

  view.startHangupTimer();
  // Kept before the view is taken off, because it is needed to put the view back.
  const { parent } = view;
  view.removeSelf();
  wait(60_000);
  expect(collect).toHaveBeenCalledTimes(1);
  parent!.addChild(view);
  // The round ended while the view was away, so income is collected at the moment it returns.
  expect(collect).toHaveBeenCalledTimes(2);
  collect.mockRestore();
});

test('a main entry is lit while its window is shown, however it came and went', () => {
  const { screen, view, said } = home;
  const bag = view.userInfoView!.getNavivation('Bag') as unknown as { button: { selected: boolean } };
  const window = ModuleManager.getModuleByName('Bag')!.view!;
  // The button and the window are read together, so that a mark left behind on either side shows
  // up as an unequal pair.
  const isLit = (): boolean[] => [bag.button.selected, window.stage !== undefined];

  screen.tap('行囊');
  expect(isLit()).toEqual([true, true]);
  screen.tap('行囊');
  expect(isLit()).toEqual([false, false]);
  ModuleManager.openByClass('Bag');
  expect(isLit()).toEqual([true, true]);
  // Takes the window off directly, past the tap and past ModuleManager; the button must still go
  // dark.
  window.removeSelf();
  expect(isLit()).toEqual([false, false]);
  screen.tap('行囊');
  expect(isLit()).toEqual([true, true]);
  ModuleManager.CloseShowView();

  // At level 9 the level is the reason given. At 70 that obstacle is gone and the entry answers
  // that it is not available yet.
  DataManager.userValue.level = 9;
  screen.tap('历练');
  DataManager.userValue.level = 70;
  screen.tap('历练');
  expect(said).toEqual(['10级后开启', '该功能暂未开放']);
});

test('closed entries say when they open, and lead nowhere before', () => {
  const { screen, view, said } = home;
  const { userValue } = DataManager;
  const { level, start_day } = userValue;
  // The loop's level hides the one outside, which keeps the value to be restored. In the rows,
  // level 33 is too low for both entries (45 and 34), level 45 on day 3 is too early for the
  // first, and day 7 opens both.
  for (const [level, day, shown, reason] of [
    [33, 30, ['45级\n开启', '34级\n开启'], '45级后开启'],
    [45, 3, ['第7天\n开启', ''], '开服天数不足，尚未开放'],
    [45, 7, ['', ''], undefined],
  ] as const) {
    Object.assign(userValue, { level, start_day: day });
    view.clearActivity();
    expect([view.CrossServiceOpening.text, view.ChampionOpening.text]).toEqual(shown);
    // An open entry gives no reason, so it is not tapped.
    if (!reason) continue;
    screen.tap('CrossServiceArena');
    // Taking the notice out leaves the list empty for the next row.
    expect(said.splice(0)[0]).toBe(reason);
  }
  // Level 4 is one below the first limit of 5, while the entry with the empty text is open
  // already.
  Object.assign(userValue, { level: 4, start_day });
  view.clearActivity();
  expect([view.Opening3.text, view.Opening4.text, view.czOpening.text]).toEqual([
    '5级\n开启',
    '',
    '8级\n开启',
  ]);
  Object.assign(userValue, { level });
  view.clearActivity();
});

test('the contact ball opens with a tap and goes where it is dragged', () => {
  const { screen, view, said } = home;
  const ball = view.userInfoView!.btnContact;
  const { stage } = screen;
  const press = (ms: number): void => {
    // Grips the ball 35 to the right of and 30 below its corner, a distance that has to be kept
    // while dragging.
    stage.pointerDown(ball.x + 35, ball.y + 30);
    screen.pass(ms);
    stage.pointerMove(300, 20);
    stage.pointerUp(300, 20);
  };
  press(300);
  // 300 - 35 gives 265 across. Down it would be 20 - 30 = -10, which is held at the edge, 0. No
  // notice means that the drag did not count as a tap.
  expect([ball.x, ball.y, said]).toEqual([265, 0, []]);
  screen.tap('社交');
  expect(said).toEqual(['该功能暂未开放']);
});

test('a new official rank is known and rewarded at once, celebrated when nothing else goes on, and paid once', async () => {
  const { player, screen } = home;
  const tell = vi.fn();
  // Takes the place of the story window, so that the test can see what it is told to show.
  providePopup('PlotPopup', { Show: tell, Hide() {}, current() {} });
  const profile = profileOf(player);
  const before = officeIn(player.world, player.id);
  DataManager.officerLevel = before;
  const { level, gold } = profile;
  // Raised on the server only; the client learns of the new rank through doUpdateCharacter.
  Object.assign(profile, { level: 200, floor_star: 300, battleNum: 100_000_000 });
  // An open window is what the celebration has to wait for.
  ModuleManager.openByClass('Bag');
  game.doUpdateCharacter();
  await until(() => DataManager.officerLevel > before);
  const { officerLevel: rank } = DataManager;
  // A jump may pass several ranks, and each one on the way pays: from 3 to 5, the rewards of 4 and
  // 5 are added up.
  const promised = Object.values(ranks).filter(({ id }) => id > before && id <= rank);
  const paid = promised.reduce((sum, { reward }) => sum + Number(/99902,(\d+)/.exec(reward)![1]), 0);
  // The gold is there before anything is celebrated.
  expect(profile.gold - gold).toBe(paid);

  screen.pass(1000);
  expect(screen.texts()).not.toContain('领取成功');
  ModuleManager.CloseShowView();
  Object.assign(profile, { level });
  // Looks again every 300 ms of screen time, as the celebration need not come at once after the
  // window closes.
  await until(() => (screen.pass(300), screen.texts().includes('领取成功')));
  screen.pass(600);
  screen.tap('点击空白处关闭');
  // Told exactly once, with a single argument that holds 2 and the new rank.
  expect(tell.mock.calls).toEqual([[[2, rank]]]);
  // Who falls behind keeps the rank.
  profile.level = 1;
  // Entering again at level 1 must neither lower the rank nor pay its reward a second time.
  player.session!.enter(player);
  expect([officeIn(player.world, player.id), profile.gold - gold]).toEqual([rank, paid]);
  profile.level = level;
});
