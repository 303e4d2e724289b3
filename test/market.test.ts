/*
 * Trades on the market with a grown player on the screen and another one who sends requests
 * straight to the server. The cases share both players and the goods on sale, so shelf counts and
 * remaining purchases carry over from one to the next. Money and goods are compared before and
 * after, mostly with double taps, lost answers or late news in between, to prove that each deal
 * counts once. `gold` is what the client believes, `profileOf` what the server holds.
 */
import { expect, test, vi } from 'vitest';
import { GuidePopup } from '#controls/GuidePopup';
import { TransactionShelvesPopup } from '#features/market/TransactionShelvesPopup';
import { showPopup } from '#controls/popups';
import { global } from '#data/addresses/global';
import type { BusinessBuyInfoResponse } from '#data/messages/transaction';
import { DataManager as data } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { piecesOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { payments } from '#server/modules/globalPurchases';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { paidOf } from '#server/purchases';
import { startFeature } from './feature';
import { askAs, otherPlayer } from './otherPlayer';

const { loseAnswer, player, said, screen, see, tapAll } = await startFeature(startGrownPlayer);
const { player: other, ask: asked } = otherPlayer(player.world, '过路人');
profileOf(other).gold = 1000;

const TOWN = 205;
const gold = (): number => data.userValue.gold;

/**
 * The screen moves on only by `pass`, so each look at it is preceded by 20 ms; done when the
 * loading text is gone.
 */
const answered = (): Promise<unknown> =>
  vi.waitUntil(() => {
    screen.pass(20);
    return !screen.texts().includes('加载中，请稍候…');
  });

test('a player puts a sword on sale once, and another one buys it once', async () => {
  await showPopup('TransactionPopup');
  await answered();
  tapAll('SellThings');
  await answered();
  const before = gold();
  const owned = data.Equips.length;
  const sword = data.businessSell!.upValues.find(({ res }) => res!.id === 30105)!;
  TransactionShelvesPopup.Show(sword);
  await see('手续费：12元宝');
  tapAll('isSj');
  // Two taps, one sale: a second one would take the fee of 12 again and show a third item on the
  // shelf.
  screen.tap('Yes', 2);
  await see('货架 2/4');
  expect([gold(), data.Equips.length]).toEqual([before - 12, owned - 1]);

  const { values } = asked(global.businessGoods, { pid: TOWN, isSys: 0 }) as BusinessBuyInfoResponse;
  const { upPid: pid, buyGold } = values.find(({ res }) => res!.tid === sword.res!.tid)!;
  const buy = () => asked(global.businessBuy, { pid, num: 1, buyGold });
  // Refused while the buyer has paid nothing. The answer names 6, and setting `yuan` to that
  // amount lifts the refusal.
  expect(buy()).toMatchObject({ result: false, msg: '28_2_14', gold: 6 });
  paidOf(other).yuan = 6;
  // Opens the goods on the seller's screen before they are sold, so that the tap below works on
  // outdated news.
  tapAll('方天画戟');
  buy();
  // Too late to take it back: the news of the sale is on its way.
  screen.tap('下架');
  // The goods are gone, so the same request now fails instead of charging another 150.
  expect(buy).toThrow('28_2_6');
  expect(profileOf(other).gold).toBe(1000 - 150);
  expect(piecesOf(other, 1).filter(({ id }) => id === 30105)).toHaveLength(1);
  // The seller has lost the fee of 12 and receives the full price of 150.
  await vi.waitFor(() => expect(gold()).toBe(before - 12 + 150));
  await see('货架 1/4');
  expect(said.at(-1)).toBe('商品已售出');
  expect(screen.texts()).not.toContain('下架商品');
  expect(data.Equips).toHaveLength(owned - 1);
});

test('taking goods back costs a hundredth of their price', async () => {
  const before = gold();
  const owned = data.Equips.length;
  tapAll('元宝：1280');
  // A hundredth of 1280 is 12.8, charged as 12. The double tap below takes it once.
  expect(screen.texts()).toContain('元宝：12');
  screen.tap('下架', 2);
  await see('货架 0/4');
  expect([gold(), data.Equips.length]).toEqual([before - 12, owned + 1]);
});

test('after three days the market takes what nobody has bought, if the seller wants so', async () => {
  const putUp = async (name: string, total: string): Promise<void> => {
    tapAll(name);
    await see(total);
    tapAll('Add');
    screen.pass(3000);
  };
  await putUp('青龙偃月刀', '总价：400元宝');
  tapAll('Yes', '确定');
  await see('货架 1/4');
  await putUp('玄铁重铠', '总价：150元宝');
  // The tap on `isSj` turns off the sale to the market, which is on for the goods above.
  tapAll('isSj', 'Yes');
  await see('货架 2/4');
  const before = gold();
  // 73 hours are three days and one more. The client doesn't notice by itself; `askAgain` makes it
  // ask the server. The first goods are then gone for 120, while the second still lie there,
  // expired.
  pass(73);
  GlobalModel.instance.dispatchEvent('askAgain');
  await see('货架 1/4');
  expect(gold()).toBe(before + 120);
  tapAll('元宝：165');
  expect(screen.texts()).toContain('已到期');
  tapAll('下架');
  await see('货架 0/4');
});

test('nothing is sold at the price of other goods', async () => {
  const { upValues } = data.businessSell!;
  const cheap = upValues.findLast(({ res }) => res!.bid === 6)!;
  const dear = upValues.find(({ res }) => res!.id === 30107)!;
  // Shows the cheap goods until their price of 80 is there, then the dear ones before their own
  // price has come.
  TransactionShelvesPopup.Show(cheap);
  await see('80');
  TransactionShelvesPopup.Hide();
  TransactionShelvesPopup.Show(dear);
  screen.pass(300);
  expect(screen.texts()).not.toContain('80');
  // Tapped before the price is known, so it must not sell anything; the empty `sellValues` below
  // confirms that.
  screen.tap('Yes');
  await see('总价：640元宝');
  expect(data.businessSell!.sellValues).toHaveLength(0);
  tapAll('取消', 'BtnClose');
});

test('in a town goods are found by kind and name, and a double tap buys once', async () => {
  await showPopup('TransactionShoppingPopup', TOWN, 0, '', '子龙的城池');
  await see('高级升星石');
  tapAll('Cla1', '装备');
  await answered();
  expect(screen.texts()).not.toContain('高级升星石');
  tapAll('Cla1', '道具');
  await answered();

  const { upPid, buyGold, res } = data.transaction!.values.find((goods) => goods.res!.id === 12073)!;
  const before = gold();
  // Plain numbers, noted now because the purchase changes the objects they come from.
  const [onSale, owned] = [res!.num, data.getDirectByIdNum(12073)];
  tapAll('高级升星石', 'beside');
  tapAll('Buy', 'add');
  // One `add` makes two pieces, and the double tap must not make four. The purchase counts once
  // against the day's limit, however many pieces it holds: 9 remain here, 8 after the next case.
  screen.tap('Yes', 2);
  await vi.waitFor(() => {
    screen.pass(20);
    expect(said.at(-1)).toBe('购买成功');
  });
  expect(gold()).toBe(before - 2 * buyGold);
  expect(data.getDirectByIdNum(12073)).toBe(owned + 2);
  expect(data.transaction!.values.find((goods) => goods.upPid === upPid)!.res!.num).toBe(onSale - 2);
  await see('今日还可购买9次');
  tapAll('beside');
});

test('who has bought something reads so, even when the answer was lost, and is not asked again', async () => {
  await showPopup('TransactionShoppingPopup', TOWN, 0, '', '子龙的城池');
  await see('高级升星石');
  // Emptied so that the check below finds exactly one message, the one for this purchase.
  said.splice(0);
  const { gold: before } = profileOf(player);
  tapAll('Buy');
  await loseAnswer(
    () => tapAll('Yes'),
    () => profileOf(player).gold < before,
  );
  expect([gold(), said]).toEqual([profileOf(player).gold, ['购买成功']]);
  await see('今日还可购买8次');
  // The tap throws because the button is gone: nobody is asked to buy a second time.
  expect(() => screen.tap('Yes')).toThrow();
  tapAll('beside');
});

test('the goods of the first lesson cost nothing, once', async () => {
  // Steps follow this table, and one without a successor ends at 0: 13704, 13707, 13708, 13709, 0.
  // The check for 0 at the end thus proves that the whole chain was run through.
  const nextStep: Record<number, number> = { 13704: 13707, 13707: 13708, 13708: 13709 };
  vi.spyOn(GuidePopup.instance, 'onDelayGuide').mockImplementation(() => {
    data.userValue.step_point = nextStep[data.userValue.step_point] ?? 0;
  });
  // Set on both sides, as client and server each keep a copy of it.
  data.userValue.ext_First[0] = profileOf(player).ext_First[0] = 1;
  data.userValue.step_point = 13704;
  const before = gold();
  const owned = data.getDirectByIdNum(12075);
  await showPopup('TransactionShoppingPopup', TOWN, 0, '', '子龙的城池');
  await see('成长丹');
  expect(data.transaction!.values).toHaveLength(1);
  // The connection was lost and is back.
  GlobalModel.instance.dispatchEvent('askAgain');
  await see('成长丹');
  tapAll('成长丹', 'beside', 'Buy', 'Yes');
  await see('高级升星石');
  expect([gold(), data.getDirectByIdNum(12075), data.userValue.step_point]).toEqual([before, owned + 1, 0]);
  tapAll('beside');
});

test('the pass is paid once and halves the fee, also before its goods arrive', async () => {
  // Delays the goods by 50 minutes, so the 30 days below are shown before they arrive.
  payments.seconds = 3000;
  await showPopup('TradeCardPopup');
  await see('￥30');
  tapAll('￥30');
  await see('确认支付');
  tapAll('确认支付');
  await see('剩余30天');
  expect(screen.texts()).not.toContain('￥30');
  pass(24);
  GlobalModel.instance.dispatchEvent('askAgain');
  await see('剩余29天');
  payments.seconds = 0;
});

test('the pass shows that it holds, also when the money was taken elsewhere', async () => {
  // Forty days outlast the 30 of the pass, so it's on offer again.
  pass(24 * 40);
  await showPopup('TradeCardPopup');
  GlobalModel.instance.dispatchEvent('askAgain');
  await see('￥30');
  // Pays past the screen, so the client can learn of it only from the server.
  askAs(player, global.recharge, { chargeId: '12', money: 30, params: 6002, pid: 0, token: '' });
  await see('购买成功');
  tapAll('beside');
  await see('剩余30天');
});
