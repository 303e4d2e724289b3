/*
 * Plays the event against a test server, through the screen and at times directly through the
 * model. The tests up to the end of the event share one player and one clock, so their order
 * matters: goods are taken, heroes are removed, and then the days from 3 to 7 pass. A new player
 * follows for payments and levels, and the last test checks the sorting alone.
 */
import { beforeAll, expect, test } from 'vitest';
import { sevenDayCarnival } from '#data/addresses/sevenDayCarnival';
import { ClaimState } from '#data/ClaimState';
import { AccSevenCarnivalValue } from '#data/messages/modules/sevenDayCarnival';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { amount, inSilver, list } from '#content/items';
import { heroesOf } from '#server/belongings/heroes';
import { pass } from '#server/core/clock';
import { mailsOf } from '#server/mail';
import { profileOf, pushValues } from '#server/core/profile';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startNewPlayer } from '#server/players/newPlayer';
import { give, take } from '#server/rewards';
import { askAs } from '../../../test/otherPlayer';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { carnival } from './day';
import { ClaimType, inOrder } from './SevenDayModel';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'SevenDayCarnival');
});

/**
 * Taps what can be claimed, waits for the popup with the rewards and closes it, so that the next
 * claim starts from the bare page.
 */
const claim = async (): Promise<void> => {
  game.tapAll('领取');
  await game.see('获得以下奖励');
  game.tapAll('beside');
};

test('an exchange that is too dear says so', async () => {
  const others = DataManager.getDirectById(12082)?.num ?? 0;
  // Takes all the silver and every piece of item 12082, so that the exchange tapped below can't be
  // paid.
  take(game.player, list(inSilver(DataManager.userValue.silver), amount('item', 12082, others)));
  game.open('SevenDayCarnival');
  await game.see('登录即可领取');
  game.tapAll('item3');
  game.tapAll('兑换');
  expect(game.screen.texts()).toContain('兑换所需的物品不足');
});

test('what was reached stays so when heroes are used up afterwards', () => {
  const reached = () =>
    askAs(game.player, sevenDayCarnival.accSevenCarnival, { day: 3 }).achi1Values.map(({ state }) => state);
  const before = reached();
  // Makes sure that something can be claimed at all; otherwise the comparison below could hold
  // without showing anything.
  expect(before).toContain(1);
  // Keeps the first hero and removes the others.
  heroesOf(game.player).heroes.splice(1);
  expect(reached()).toEqual(before);
});

test('each day is claimed once, and then the event is over', async () => {
  // The player stands at day 3 here, and each round ends by moving the clock on by 24 hours.
  for (let day = 3; day <= 7; day++) {
    GlobalModel.instance.doGetPuList();
    // The window takes its day from this list, so it may be opened only after the new day has
    // arrived.
    await until(() =>
      DataManager.PuList!.some(({ activityId, ctime }) => activityId === 1062 && ctime === day),
    );
    game.open('SevenDayCarnival');
    await game.see('登录即可领取');
    // Day 3 reads the character at index 2, which gives 第三天.
    expect(game.screen.texts()).toContain(`第${'一二三四五六七'[day - 1]}天`);
    await claim();
    game.tapAll('item2');
    while (game.screen.texts().includes('领取')) await claim();
    game.tapAll('item4');
    // Asks for the login gift a second time, past the button, which would not send it.
    carnival()!.doAccSevenCarnivalGet(ClaimType.login, day);
    // Each round adds one message: 1 after day 3, 5 after day 7.
    await until(() => game.said.length === day - 2);
    pass(24);
  }
  // Indexes 2 to 6 are days 3 to 7, on which the loop opened the offer.
  expect(carnival()!.isType4Arr.slice(2)).not.toContain(false);
  game.open('SevenDayCarnival');
  await game.see('活动已经结束，即将关闭。');
  game.tapAll('beside');
  expect(game.screen.texts()).not.toContain('登录礼包');

  // What the first two days have brought was never claimed.
  for (const silver of [1, 1]) give(game.player, inSilver(silver));
  const letters = mailsOf(game.player).filter(({ title }) => title === '七日狂欢');
  // The list has one element, so a second letter would fail the test too.
  expect(letters).toEqual([expect.objectContaining({ info: expect.stringMatching(/^\d+,\d+,\d+/) })]);
});

test('what is paid or reached while the day is open can be claimed at once', async () => {
  ModuleManager.CloseShowView();
  await game.enterAs((player) => startNewPlayer(player, { nickname: '新人甲', sex: 1, role: 1 }));
  GlobalModel.instance.doGetPuList();
  await until(() => DataManager.PuList!.some(({ activityId, ctime }) => activityId === 1062 && ctime === 1));
  game.open('SevenDayCarnival');
  await game.see('登录即可领取');
  game.tapAll('充值福利');
  GlobalModel.instance.doRecharge('4', 128, 0);
  await game.see('确认支付');
  game.tapAll('确认支付');
  // The amount paid stands before the amount needed, so 128 is well past the 6 that are asked for.
  await game.see('128/6');
  game.tapAll('beside');
  // The popup closes before the new state is sure to be there, so the claim has to wait for the
  // model.
  await until(() => carnival()!.sevenCarni?.chargeValue?.state === ClaimState.claimable);
  await claim();
  expect(game.screen.texts()).toContain('已领取');

  game.tapAll('步步高升');
  expect(game.screen.texts()).not.toContain('领取');
  profileOf(game.player).level = 5;
  // Changing the profile alone tells the game nothing; the pushed value makes the open tab offer
  // the claim.
  pushValues(game.player, 'level');
  await game.see('领取');
  expect(game.screen.texts()).toContain('主公达到 5 级');
});

test('what can be claimed stands first, what was claimed last', () => {
  // Ids and states pair up by index: 3 can be claimed, 9 is not reached, 5 and 7 are claimed.
  const entries = [5, 3, 9, 7].map(
    (id, index) => new AccSevenCarnivalValue({ id, state: [2, 1, 0, 2][index]! }),
  );
  expect(inOrder(entries).map(({ id }) => id)).toEqual([3, 9, 7, 5]);
});
