/*
 * Checks when the present and the notice for a new level appear: after open popups, chats and
 * fights, once each, and again after a restart if they were not read. One game with one new player
 * is started for the whole file, and the tests run in order on it, so levels, silver and the last
 * line-up carry over from test to test. Most tests raise the level on the server side, let screen
 * time pass, and compare the texts on the screen with the two notices.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { amount, experience } from '#content/items';
import { GuidePopup } from '#controls/GuidePopup';
import { whenUncovered } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { HangupLeaveValue } from '#data/messages/modules/login';
import { timer } from '#engine/Timer';
import { find } from '#features/guide/aim';
import { UpgradeMainPopup } from '#features/guide/UpgradeMainPopup';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { SocketConnection } from '#network/SocketConnection';
import { neededExp, profileOf } from '#server/core/profile';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { enterAgain } from '../../../test/global/player';
import { HangupThreeConst } from './HangupThreeConst';
import type { HangupThreeModel } from './HangupThreeModel';
import type { HangupThreeView } from './HangupThreeView';

const PRESENT = '升级奖励';
/** Leads to the draws. */
const LESSON = 10702;
const NOTICE = '恭喜您升级！';

let game: Awaited<ReturnType<typeof startFeature>>;

beforeAll(async () => {
  game = await startFeature(
    (newcomer) => {
      startNewPlayer(newcomer, { nickname: '新人', sex: 1, role: 1 });
      profileOf(newcomer).step_point = 0;
    },
    ...(['HangupThree', 'Formation', 'Battle', 'Contact'] as const),
  );
  // Nothing else greets the player, and no lesson follows.
  DataManager.PuList = [];
  // Cleared only after the game has started and before the home screen opens, since opening it is
  // what greets the player.
  DataManager.guide = undefined;
  ModuleManager.openByClass('HangupThree', undefined, true, false, false);
  await game.see('挑战');
});

/**
 * Gives just enough experience for the wanted levels, less what the player already holds. If two
 * levels needed 100 and 200 and 30 were held, the sum would start at -30 and end at 270.
 */
const rise = (levels = 1): void => {
  const { level, exp } = profileOf(game.player);
  const steps = Array.from({ length: levels }, (_, step) => neededExp(level + step));
  give(
    game.player,
    amount(
      'resource',
      experience,
      steps.reduce((sum, step) => sum + step, -exp),
    ),
  );
};
/**
 * Matches whole texts only, so an empty list means that neither notice is on the screen.
 */
const shown = (): string[] => game.screen.texts().filter((text) => [PRESENT, NOTICE].includes(text));
const silver = (): number => profileOf(game.player).silver;

/**
 * Skips the dialogue, then lets time pass and confirms whatever asks for it until the battle model
 * reports the end. The state is read again after each step, because the fight may end while time
 * passes.
 */
async function leaveFight(): Promise<void> {
  const battle = ModuleManager.getModelByName('Battle')!;
  ModuleManager.getViewByName('Battle')!.skipDialogue(true);
  await until(() => {
    game.screen.pass(400);
    if (battle.isBattle && game.screen.texts().includes('确认')) game.screen.tap('确认');
    return !battle.isBattle;
  });
}

/** Reads and closes both notices, of which none follows again. */
async function read(level: number): Promise<void> {
  await game.see(PRESENT);
  expect(game.screen.texts()).toContain(`您已达到${level}级，获得以下物品`);
  game.tapAll('点击空白处关闭');
  await game.see(NOTICE);
  game.screen.pass(1000);
  game.tapAll('点击空白处关闭');
  game.screen.pass(4000);
  // A short real wait between two stretches of screen time lets outstanding answers arrive, so a
  // notice that came twice would be seen by the check below.
  await new Promise((done) => setTimeout(done, 50));
  game.screen.pass(4000);
  expect(shown()).toEqual([]);
}

test('a lesson that waited for a quiet moment when the page was closed comes after the restart', async () => {
  // Swallows the next call of timer.once, so what it should have started never runs; later calls
  // reach the real timer again. The lesson then has to come from resume.
  vi.spyOn(timer, 'once').mockReturnValueOnce(undefined);
  GuidePopup.follow([LESSON]);
  GuidePopup.resume();
  await until(() => {
    game.screen.pass(400);
    return DataManager.userValue.step_point === LESSON;
  });
  GuidePopup.Hide();
});

test('several levels bring one present, as soon as the player is done with chat, mail and friends', async () => {
  ModuleManager.openByClass('Contact');
  const before = silver();
  rise(2);
  // Counts on the player still being at level 1 here: two levels up make 3.
  await until(() => DataManager.userValue.level === 3);
  game.screen.pass(2000);
  expect(shown()).toEqual([]);
  ModuleManager.CloseShowView();
  await read(3);
  // Bounds the gain to 5000 up to 5999. The same present paid a second time would bring at least
  // 10000 and fail.
  expect(silver() - before).toBeGreaterThanOrEqual(5000);
  expect(silver() - before).toBeLessThan(6000);
});

test('a fight that begins when the challenge closes is covered neither by a new level nor by a lesson', async () => {
  game.tapAll('挑战');
  rise();
  await until(() => DataManager.userValue.level === 4);
  game.screen.pass(1000);
  game.tapAll('开始战斗');
  const battle = ModuleManager.getModelByName('Battle')!;
  // The notices are checked on every small step until the fight begins, not just at its start, so
  // even a brief appearance in between fails.
  await until(() => {
    game.screen.pass(50);
    expect(shown()).toEqual([]);
    return battle.isBattle;
  });
  GuidePopup.Show(LESSON);
  for (let turn = 0; turn < 20; turn += 1) {
    game.screen.pass(100);
    // Lets pending callbacks run between the steps, so a popup that opens asynchronously would
    // show up within the 20 turns.
    await new Promise(setImmediate);
    expect([battle.isBattle, ...shown(), find('GuidePopup/Circel')]).toEqual([true, undefined]);
  }
  GuidePopup.Hide();
  await leaveFight();
  // What was held back during the fight has to follow now. The level is read afresh instead of
  // being assumed.
  await read(DataManager.userValue.level);
});

test.for([
  ['the answer with it', true],
  ['the connection before it was asked for', false],
] as const)('a present comes once to who has lost %s', async ([, isAnswered]) => {
  const before = silver();
  const { level } = profileOf(game.player);
  if (isAnswered) {
    rise();
    await until(() => DataManager.userValue.level > level);
    // The action itself is empty; the second function lets time pass until the server has booked
    // the silver. From level 4 that means a gain of more than 4000.
    await game.loseAnswer(
      () => {},
      () => {
        game.screen.pass(100);
        return silver() - before > 1000 * level;
      },
    );
  } else {
    game.player.session!.close();
    // The level may rise only once the client has noticed the loss; otherwise the news could still
    // reach it over the old connection.
    await until(() => !SocketConnection.instance.isConnected);
    rise();
    await enterAgain();
  }
  await read(level + 1);
  // Rules out a second payment: from level 4 the limit is 10000, so a present of 5000 passes once
  // but not twice.
  expect(silver() - before).toBeLessThan(2000 * (level + 1));
});

test('a server that gives no presents still lets new levels be celebrated', async () => {
  const { level } = DataManager.userValue;
  // Raises the event by hand with the old level, without any experience given on the server, so
  // only the notice may appear and no present.
  GlobalModel.instance.dispatchEvent('playerLevelUp', [level - 1]);
  await game.see(NOTICE);
  expect(shown()).toEqual([NOTICE]);
  game.screen.pass(1000);
  game.tapAll('点击空白处关闭');
});

test('a fight that was asked for twice over a slow line begins once, and takes the challenge away', async () => {
  GuidePopup.Hide();
  await game.see('挑战');
  const begun = vi.fn();
  GlobalModel.instance.addEventListener('battleStart', begun, begun);
  const home = ModuleManager.getModelByName('HangupThree')!;
  const { floor } = home.curFloorValue!;
  // The line-up of the last floor fight, so an earlier test must have fought one.
  const heroes = ModuleManager.getViewByName('HangupThree')!.curFightHeroStr!;
  game.tapAll('挑战');
  await game.see('开始战斗');
  for (let tap = 0; tap < 2; tap += 1) home.doHangupFloorFight(floor, 1, heroes);
  // Emptied so that the count below covers this one click alone, made while the fight is still
  // being asked for.
  game.said.length = 0;
  ModuleManager.getViewByName('HangupThree')!.onClickBtnNewEvent();
  expect(game.said).toHaveLength(1);
  await until(() => begun.mock.calls.length > 0);
  expect(game.screen.texts()).not.toContain('开始战斗');
  await leaveFight();
  // Checked only after the fight has been left, which gives a second start time to show itself.
  expect(begun).toHaveBeenCalledOnce();
});

test('a fight that is taken up between the present and the news of a level is not covered', async () => {
  const home = ModuleManager.getModelByName('HangupThree')!;
  const heroes = ModuleManager.getViewByName('HangupThree')!.curFightHeroStr!;
  rise();
  await game.see(PRESENT);
  whenUncovered(() => home.doHangupFloorFight(home.curFloorValue!.floor, 1, heroes));
  game.tapAll('点击空白处关闭');
  const battle = ModuleManager.getModelByName('Battle')!;
  // The counter moves only while the battle runs, since Number(false) adds 0. The loop thus waits
  // as long as the start takes and then watches 20 more turns.
  for (let turns = 0; turns < 20; turns += Number(battle.isBattle)) {
    game.screen.pass(50);
    await new Promise(setImmediate);
    expect(shown()).toEqual([]);
  }
  await leaveFight();
  await game.see(NOTICE);
  game.screen.pass(1000);
  game.tapAll('点击空白处关闭');
});

test('news that were open when the page was closed come again after the restart, until they are read', async () => {
  const { celebration } = ModuleManager.getViewByName('HangupThree') as HangupThreeView;
  const { level } = DataManager.userValue;
  rise();
  await game.see(PRESENT);
  // Hiding the popups closes them without the player's tap, so the news still counts as unread and
  // resume brings it back. After the tap further down, resume must show nothing.
  RewardPopup.Hide();
  await game.see(NOTICE);
  UpgradeMainPopup.Hide();
  celebration.resume();
  await game.see(NOTICE);
  expect(game.screen.texts()).toEqual(expect.arrayContaining([`${level}级`, `${level + 1}级`]));
  game.screen.pass(1000);
  game.tapAll('点击空白处关闭');
  celebration.resume();
  game.screen.pass(4000);
  expect(shown()).toEqual([]);
});

test('the income of the time away covers no open chat', async () => {
  ModuleManager.openByClass('Contact');
  const { userValue } = DataManager;
  // An mtime above 0 is what marks the player as having been away.
  userValue.gj = new HangupLeaveValue({ mtime: 3600, reward: '' });
  (ModuleManager.getModelByName('HangupThree') as HangupThreeModel).dispatchEvent(
    HangupThreeConst.GET_HANGUP_OFFLINE_EVENT,
  );
  game.screen.pass(2000);
  expect(game.screen.texts()).not.toContain('离线奖励');
  ModuleManager.CloseShowView();
  await game.see('离线奖励');
});
