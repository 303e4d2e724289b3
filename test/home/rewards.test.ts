/*
 * Checks what time away, adverts, stars and floors bring, by comparing the server's profile with
 * what the client was shown. All tests share one home and one player, so claims, stars and silver
 * carry over from test to test, and the order of the tests matters. Hours pass by moving the
 * system clock; stayAway then enters the session again and waits for fresh user data. Most claims
 * are followed by a wait for the toast or title that answers them.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { inSilver } from '#content/items';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { HangupThreeConst } from '#modules/hangupThree/HangupThreeConst';
import { HangupThreeOfflinePopup } from '#modules/hangupThree/popups/rewards/HangupThreeOfflinePopup';
import { profileOf } from '#server/core/profile';
import { incomeOf } from '#server/modules/hangupIncome';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give } from '#server/rewards';
import { until } from '../gameServer';
import { after, game } from '../global/player';
import { startHome } from './home';

/**
 * In milliseconds, as the system clock counts. Where seconds are wanted it is divided, so HOUR /
 * 1000 is 3600.
 */
const HOUR = 3600_000;

let home: Awaited<ReturnType<typeof startHome>>;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  home = await startHome(startGrownPlayer);
  HangupThreeOfflinePopup.Hide();
  // Hours pass here at once, which idle income would be asked for.
  home.view.stopHangupTimer();
});
afterAll(() => home.server.close());
// Emptied in place, because the callbacks in startHome go on pushing into this very array.
beforeEach(() => void home.said.splice(0));

/** The player is away for so long, and comes back. */
async function stayAway(hours: number): Promise<void> {
  const { player } = home;
  // A new level would be celebrated first.
  profileOf(player).exp = 0;
  // Moving the date fires no timers, so the hours are there at once for whoever reads the clock
  // next.
  vi.setSystemTime(Date.now() + hours * HOUR);
  // Entering again on the open session stands for the return. The client learns of it through the
  // user data asked for next, so tests read gj only after this method has resolved.
  player.session!.enter(player);
  await after('RefreshUserData', () => game.doUpdateCharacter());
}

/**
 * Takes the digits behind "9,99901," out of the reward text: "9,99901,1200" gives 1200. Without
 * such an entry the result is NaN and not 0, so a missing entry cannot pass for no silver.
 */
const silverOf = (text = ''): number => Number(/9,99901,(\d+)/.exec(text)?.[1]);

test('time away is paid once, and no more than twelve hours of it', async () => {
  const { model, said, player } = home;
  const { gj } = DataManager.userValue;
  // The grown player starts with eight hours owed. The rate per hour is taken from them, so no
  // amount is fixed in the test.
  expect(gj).toMatchObject({ mtime: 8 * 3600, gid: 661161 });
  const perHour = silverOf(gj!.reward) / 8;

  // Twenty hours on top of the eight unclaimed ones make 28. mtime tells all 28, but the reward
  // stops at twelve: 100 an hour would bring 1200 and not 2800.
  await stayAway(20);
  const { gj: longer, silver } = DataManager.userValue;
  expect([longer!.mtime, silverOf(longer!.reward)]).toEqual([28 * 3600, perHour * 12]);

  // Each claim waits for its own answer before the next is sent. The second finds nothing left, so
  // the silver grows by the twelve hours only once.
  for (let claim = 1; claim <= 2; claim++) {
    model.doHangupReward(1);
    await until(() => said.length === claim);
  }
  expect(said).toEqual(['挂机奖励', '暂无离线奖励']);
  expect(profileOf(player).silver - silver).toBe(perHour * 12);
});

test.for([
  ['temp_pc', '双倍领取', 2, 0],
  ['web_pc', '双倍领取', 2, 10],
  ['web_pc', '五倍领取', 5, 30],
] as const)(
  'on %s "%s" pays time away %i times, once, for %i gold',
  async ([channel, button, times, price]) => {
    const { model, said, player, screen, view } = home;
    // This is a setting of the whole client, and it is not put back: later tests run with the
    // channel of the last case.
    GameConfig.LOGIN_PLATFORM = channel;
    await stayAway(1.5);
    const { gj } = DataManager.userValue;
    // A copy is needed, since profileOf hands out the object that the server goes on changing.
    const before = { ...profileOf(player) };
    view.openOfflinePopup();
    screen.pass(1500);
    screen.tap(button, 2);
    await until(() => said.length === 1);
    const { silver, gold } = profileOf(player);
    // Silver is counted as a gain and gold as a loss, so both are positive. With 900 shown, five
    // times for 30 gold gives [4500, 30].
    expect([silver - before.silver, before.gold - gold]).toEqual([silverOf(gj!.reward) * times, price]);
    // With an hour owed, the advert test further down gets a demand to watch first from this same
    // call. Here nothing is owed any more, and that is what the answer says.
    model.doHangupReward(2, 1);
    await until(() => said.length === 2);
    expect(said).toEqual(['挂机奖励', '暂无离线奖励']);
  },
);

test('who comes back after the connection was lost for long reads what has changed, and what the time has brought', async () => {
  const { screen, model, said } = home;
  await stayAway(3);
  // The answer to a mop-up was lost with the line.
  const { cnum } = model.curFloorValue!;
  // Makes client and server differ on purpose. When the old number is back, the floor has been
  // fetched anew.
  model.curFloorValue!.cnum += 1;
  game.reEnterGame();
  await until(() => model.curFloorValue!.cnum === cnum);
  await until(() => HangupThreeOfflinePopup.current() !== undefined);
  screen.pass(800);
  // Exactly three hours, because the tests before have claimed all they had. Unclaimed time would
  // be added, as in the first test.
  expect(screen.texts()).toContain('03小时00分钟');
  model.doHangupReward(1);
  await until(() => said.length > 0);
  HangupThreeOfflinePopup.Hide();
});

test('what the idle fight has brought by then is no part of another gain', async () => {
  const { player } = home;
  const gains: number[] = [];
  // The event brings the old silver while userValue holds the new, so each entry is the size of
  // one change.
  const listener = { hear: (old: number) => void gains.push(DataManager.userValue.silver - old) };
  game.addEventListener('playerSilver', listener, listener.hear);
  const { num: idle } = incomeOf(player, HOUR / 1000).find(({ id }) => id === ResourceType.SilverID)!;
  vi.setSystemTime(Date.now() + HOUR);
  give(player, inSilver(500));
  // One gift leads to two changes: the idle hour is booked first, rounded down, and the 500 follow
  // on their own.
  await until(() => gains.length === 2);
  game.removeEventListener('playerSilver', listener, listener.hear);
  expect(gains).toEqual([Math.floor(idle), 500]);

  // Ten gifts, a second apart, must not lose the fractions of idle income. At 2.5 a second,
  // rounding down each time would bring 20 instead of 25, which is more than the allowed
  // difference of less than 1. The 10 silver given are taken off the sum.
  const { silver } = profileOf(player);
  for (let times = 0; times < 10; times += 1) {
    vi.setSystemTime(Date.now() + 1000);
    give(player, inSilver(1));
  }
  const sum = profileOf(player).silver - silver - 10;
  const rate = incomeOf(player, 10).find(({ id }) => id === ResourceType.SilverID)!.num;
  expect(Math.abs(sum - rate)).toBeLessThan(1);
});

test('time away brings what was shown, also to who has gone further before claiming it', async () => {
  const { model, said, player } = home;
  const profile = profileOf(player);
  await stayAway(3);
  const { gj, silver } = DataManager.userValue;
  // Raised after the reward has been shown, so a claim that worked it out again from the stars
  // could come to another amount.
  profile.floor_star += 20;
  model.doHangupReward(1);
  await until(() => said.length === 1);
  // Put back only after the answer, or the claim might still see the old count. The tests below
  // use the same profile.
  profile.floor_star -= 20;
  expect(profile.silver - silver).toBe(silverOf(gj!.reward));
});

test('an advert that nobody has watched pays for nothing', async () => {
  const { model, said } = home;
  await stayAway(1);
  model.doHangupReward(2, 1);
  await until(() => said.length > 0);
  expect(said).toEqual(['请先看完广告']);
});

test('a reward for stars can be exchanged for a better one, and is paid once', async () => {
  const { model, said, player, screen } = home;
  screen.tap('星级奖励');
  screen.pass(600);
  const { gold } = profileOf(player);
  model.curFloorValue!.star = 19;
  screen.tap('领取');
  // Read right after the tap, without waiting for the server: at 19 stars the client itself
  // refuses. splice also empties the array, so the count below starts from nothing.
  expect(said.splice(0)).toEqual(['星星数量不足，继续闯关吧']);
  model.curFloorValue!.star = 20;
  screen.tap('领取');
  await until(() => said.length === 1);
  model.curFloorValue!.star = 180;
  screen.tap('领取');
  expect(screen.texts()).toEqual(expect.arrayContaining(['直接领取', '元宝60']));
  screen.tap('BtnPay', 2);
  await until(() => said.length === 2);
  // starCollect holds the stars up to which rewards were taken, not how many there were: after the
  // ones for 20 and 40 it is 40.
  expect([gold - profileOf(player).gold, model.curFloorValue!.starCollect]).toEqual([60, 40]);
  screen.tap('点击空白处关闭');
  screen.pass(600);
});

test('rewards of the road are given one after the other', async () => {
  const { model, said, view } = home;
  // Carries on from the test above, where 40 was reached. So 40 is refused as taken, 60 is paid,
  // and the label goes on to 80.
  for (const [index, stars] of [40, 60].entries()) {
    model.doHangupFloorStar(stars);
    await until(() => said.length > index);
  }
  expect(said).toEqual(['该奖励已领取', '星级奖励']);
  expect(view.CollectStarProgressLabel.text).toBe('180/80');

  const order = (): number[] => model.hangupPassReward?.values.map(({ id }) => id) ?? [];
  // Listens before it asks, so that the answer cannot be missed, and resolves when the event
  // comes. Awaiting each claim keeps two of them from overlapping.
  const claim = (floor: number): Promise<unknown> =>
    new Promise((done) => {
      model.once(HangupThreeConst.GET_HANGUP_FLOOR_GIFT_EVENT, {}, done as () => void);
      model.doHangupFloorGift(floor);
    });
  for (const floor of [10, 20]) await claim(floor);
  model.doHangupClear(1);
  await until(() => order().at(-1) === 10);
  // The claimed floors 10 and 20 have left their places at the front, so 15 follows 5 and 25
  // follows 15.
  expect(order().slice(0, 4)).toEqual([1, 5, 15, 25]);
  model.doHangupFloorGift(40);
  await until(() => order().at(-1) === 40);
  expect(order().slice(-3)).toEqual([10, 20, 40]);
  expect(DataManager.userValue.ext_icon[54]).toBe(1);
});
