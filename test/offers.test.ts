/*
 * Plays through the shop and gift popups as a new player, with a server whose payments can be
 * delayed, and checks gold, texts and messages. The tests share one player and one clock and run
 * in order, so later ones build on what earlier ones bought or claimed. payments.seconds sets how
 * long a delivery takes, and a test that changes it sets it back to 0. Sums are written out term
 * by term, so each payment can be found in them.
 */
import { expect, test, vi } from 'vitest';
import { jumpToActivity } from '#controls/hud/activityJump';
import { showPopup } from '#controls/popups';
import { global } from '#data/addresses/global';
import { Slot } from '#data/Slot';
import { DataManager as data } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { SocketConnection } from '#network/SocketConnection';
import { pass } from '#server/core/clock';
import { profileOf, pushValues } from '#server/core/profile';
import { updateRedDots } from '#server/core/redDots';
import { payments } from '#server/modules/globalPurchases';
import { startNewPlayer } from '#server/players/newPlayer';
import { untilTomorrow } from '#server/sevenDays';
import { startFeature } from './feature';
import { askAs } from './otherPlayer';

const { loseAnswer, player, screen, said, see, tapAll } = await startFeature((started) =>
  startNewPlayer(started, { nickname: '新手', sex: 1, role: 1 }),
);
const gold = (): number => data.userValue.gold;
const firstOffers = (): number => screen.texts().filter((text) => text === '首充翻倍').length;
/**
 * Passing '取消支付' as the answer taps the price and then calls the payment off.
 */
async function order(price: string, answer = '确认支付'): Promise<void> {
  tapAll(price);
  await see(answer);
  tapAll(answer);
}

test('gold is paid for once, and nothing that was not confirmed', async () => {
  const before = gold();
  await showPopup('RechargePopup');
  await see('￥6');
  await order('￥6', '取消支付');
  // The second tap is none.
  screen.tap('￥30', 2);
  await see('确认支付');
  // Tapping on while the answer is under way must not pay again: the sum below holds one payment
  // of 300 and its first bonus of 300.
  for (const tapped of ['确认支付', '￥30']) {
    screen.tap(tapped);
    screen.pass(200);
  }
  // The first bonus is taken, whenever the answer comes.
  expect(screen.texts()).toContain('300元宝，另赠10元宝');
  screen.tap('取消支付');
  await see('充值成功');
  expect(gold()).toBe(before + 300 + 300);
  expect(data.userValue.vip).toBe(2);
  tapAll('beside');
  // The bonus is used up for ￥30 alone, and the other five prices still offer it. The next test
  // relies on that.
  expect(firstOffers()).toBe(5);
});

test('what is paid arrives later, also after the player was away', async () => {
  payments.seconds = 1;
  const before = gold();
  await order('￥6');
  // The server has noted the order as open but hasn't delivered it, so the gold is unchanged until
  // the second is over.
  await vi.waitFor(() => expect(player.records['orders']).toMatchObject({ open: [{ chargeId: '1' }] }));
  expect(gold()).toBe(before);
  await see('充值成功');
  expect(gold()).toBe(before + 60 + 60);
  tapAll('beside');

  // Both are read, one after the other.
  await order('￥30');
  await vi.waitFor(() => order('￥6'));
  // ￥30 was bought in the test before, so it now brings 300 + 10 in place of the doubled sum. ￥6
  // has just lost its bonus too and brings 60.
  await see('x310');
  await vi.waitFor(() => expect(gold()).toBe(before + 120 + 310 + 60));
  tapAll('beside');
  await see('x60');
  tapAll('beside');

  payments.seconds = 3000;
  await order('￥68');
  await vi.waitFor(() => expect(player.records['orders']).toMatchObject({ open: [{ chargeId: '3' }] }));
  // Whoever pays the same sum again meanwhile gets no first bonus any more.
  await vi.waitFor(() => expect(firstOffers()).toBe(3));
  // The clock moves on by one hour, 3600 seconds, which is more than the 3000 that this delivery
  // takes.
  pass(1);
  // A real connection would come back at any moment.
  const link = vi.spyOn(SocketConnection.instance, 'isConnected', 'get').mockReturnValue(false);
  // With the connection reported as lost, the payment must be stopped before it is made: ￥128 has
  // no part in the sum below.
  await order('￥128');
  link.mockRestore();
  expect(said).toContain('网络已断开，没有支付，请稍后重试');
  player.session!.close();
  await see('充值成功');
  // The terms are ￥6 with its bonus (120), ￥30 and ￥6 without one (370), and ￥68 doubled (680 +
  // 680), 1850 in all.
  expect(gold()).toBe(before + 120 + 370 + 680 + 680);
  payments.seconds = 0;
  tapAll('beside', 'beside');
});

test('a payment is confirmed once, also when the connection was lost with its answer', async () => {
  const before = gold();
  await showPopup('RechargePopup');
  await see('￥6');
  tapAll('￥6');
  await see('确认支付');
  await loseAnswer(
    () => tapAll('确认支付'),
    () => profileOf(player).gold > before,
  );
  await see('充值成功');
  // ￥6 is credited once and without a bonus, although its answer was lost.
  expect(gold()).toBe(before + 60);
  tapAll('beside');
  // Once the player has been told, nothing may be left in either list, or the news could come
  // again.
  await vi.waitFor(() => expect(player.records['orders']).toMatchObject({ open: [], untold: [] }));
});

test('each offer is sold once, also while its delivery takes time', async () => {
  await showPopup('StraightPackagePopup', '1067|1067|0');
  await see('30元礼包');
  // The market's pass is paid in the same way.
  GlobalModel.instance.doRecharge(12, 30, 6002);
  await see('确认支付');
  tapAll('确认支付');
  await see('购买成功');
  tapAll('beside');
  // The pass costs the same as the package, and paying for it must not mark the package as sold.
  expect(screen.texts()).not.toContain('已购买');
  payments.seconds = 1;
  await order('￥30');
  // The package counts as sold while its delivery is still under way, so '已购买' comes a second
  // ahead of '购买成功'.
  await see('已购买');
  expect(screen.texts()).not.toContain('购买成功');
  await see('购买成功');
  tapAll('beside');
  payments.seconds = 0;
  // Asks for the package again without its button. The payment can be confirmed, but the server
  // refuses it as already bought.
  GlobalModel.instance.doRecharge(12, 30, 30, 1067);
  await see('确认支付');
  tapAll('确认支付');
  await vi.waitFor(() => expect(said).toContain('该礼包已购买'));
  tapAll('BtnClose');

  GlobalModel.instance.doGetIncreaseGift();
  await vi.waitFor(() => expect(data.increaseGift).toBe(1));
  await showPopup('IncreasingGiftPopup', 1);
  await see('小试牛刀礼包');
  await order('￥1');
  await see('购买成功');
  expect(screen.texts()).toContain('银币');
  // Buying the first gift moves the player on to the second.
  await vi.waitFor(() => expect(data.increaseGift).toBe(2));
  tapAll('beside');

  await showPopup('SuperFirstRechargePopup');
  await see('领取');
  tapAll('领取');
  await see('领取成功');
  tapAll('beside');
  await vi.waitFor(() => expect(screen.texts()).toContain('已领取'));

  await showPopup('OnlineRewardsPopup');
  await see('领取奖励');
  tapAll('领取奖励');
  await see('领取成功');
  tapAll('beside', 'BtnClose');
});

test('who follows an advertisement has none of the others before it', async () => {
  await showPopup('MonthlyCardVTipsPopup');
  await see('元宝x300、招募令x3');
  await showPopup('SuperfirstreChargeTipsPopup');
  await showPopup('LoginGiveGiftPopup');
  await see('第八天：');
  tapAll('前往');
  // Following the link closes the two popups opened earlier along with this one, so no text is
  // left on the screen.
  expect(screen.texts()).toEqual([]);
  // The hub that it leads to is still closed to a new player.
  expect(said).toContain('2级后开启');
});

test('the second reward for the first payment waits from midnight on', async () => {
  // untilTomorrow gives seconds and pass takes hours. The first reward was claimed in the test
  // that sells each offer once, so this one needs that test to have run.
  pass(untilTomorrow() / 3600);
  await showPopup('SuperFirstRechargePopup');
  await see('领取');
  tapAll('领取');
  await see('领取成功');
  expect(screen.texts()).toContain('x120');
});

test('an activity that the player has no level for is not offered, and lights nothing', async () => {
  // Sets the level on the server, works out the red dots anew and returns the one for this
  // activity: 0 at level 14 and 1 at level 15, where it opens.
  const lit = (level: number): number => {
    profileOf(player).level = level;
    updateRedDots(player);
    return profileOf(player).ext_icon[Slot.activities[3]]!;
  };
  const card = { chargeId: '7', money: 30, params: 0, pid: 1016, token: '' };
  askAs(player, global.recharge, card);
  expect([14, 15].map(lit)).toEqual([0, 1]);
  // The jump is judged by the client's copy of the level, so that has to be set apart from the
  // server's.
  data.userValue.level = 14;
  jumpToActivity(1016);
  expect(said).toContain('特权月卡将在15级开启');
});

test('the silver on offer follows the level, also while the player looks at it', async () => {
  const profile = profileOf(player);
  profile.level = 1;
  await showPopup('SilverTreasurePopup', 1);
  await see('银币x1100');
  profile.level = 2;
  // The popup is still open when the new level is pushed, and it has to change from 1100 to 1200
  // by itself.
  pushValues(player, 'level');
  await see('银币x1200');
});
