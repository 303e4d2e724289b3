/*
 * Buys in the shop, turns its pages and gets refused, all against the test server. The tests share
 * one player, one clock and one record of purchases, so their order counts: the first spends 500
 * of 5000000, and a later one expects 4999500. Results are read from the screen, from
 * `DataManager` and from the messages in `said`.
 */
import { expect, test, vi } from 'vitest';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { inSilver } from '#content/items';
import { capacitiesOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give } from '#server/rewards';
import { startFeature } from '../../../test/feature';

const game = await startFeature(startGrownPlayer, 'Shop');
const { player, said, see, tapAll } = game;
const can = (text: string): boolean => game.screen.texts().includes(text);

/**
 * The page is stored before the opening, since the view reads and resets it then. Waiting for
 * `text` makes sure that the page is drawn before the test goes on.
 */
async function open(page: number, text: string): Promise<void> {
  GlobalConst.ShopIndex = page;
  game.open('Shop');
  await see(text);
}

test('goods are bought up to their limit for the currency of their page, and are back the next day', async () => {
  await open(2, '持有声望：5000000');
  const pills = ownedOf({ bid: 6, id: 12075 });
  tapAll('成长丹');
  await see('剩余可购次数：5');
  // `+10` stops at the 5 purchases that are left. Each brings 10 pills and costs 100, hence the 50
  // pills and the 500 less below.
  tapAll('+10', '购买');
  await see('获得以下物品');
  tapAll('beside');
  expect(ownedOf({ bid: 6, id: 12075 })).toBe(pills + 50);
  expect(can('持有声望：4999500')).toBe(true);
  // Bought up to its limit, the offer has left the list; the next day brings it back.
  expect(can('成长丹')).toBe(false);

  pass(24);
  await open(2, '成长丹');
});

test('ten more are ten more, up to what is left', async () => {
  await open(1, '成长丹');
  // The count starts at 1, so four taps give 41. A fifth would make 51 but stops at the limit of
  // 50.
  tapAll('成长丹', '+10', '+10', '+10', '+10');
  expect(can('41')).toBe(true);
  tapAll('+10');
  expect(can('50')).toBe(true);
  tapAll('取消');
});

test('what is won meanwhile can be spent at once', async () => {
  const stocked = vi.fn();
  GlobalModel.instance.addEventListener('getShopInfoSuccessEvent', stocked, stocked);
  await open(0, '银币商铺');
  // Waits for the stock first, so that its arrival cannot be what redraws the silver after the
  // gain.
  await vi.waitFor(() => expect(stocked).toHaveBeenCalled());
  const { silver } = DataManager.userValue;
  give(player, inSilver(1234));
  await vi.waitUntil(() => DataManager.userValue.silver >= silver + 1234);
  expect(can(`持有银币：${DataManager.userValue.silver}`)).toBe(true);
});

test('every page can be reached, also one that has no tab', async () => {
  for (const [page, owned] of [
    [1, '持有元宝：5000000'],
    [4, '持有符石碎片：500'],
    [7, '持有充值卡碎片：500'],
  ] as const)
    await open(page, owned);
  expect(can('充值卡碎片')).toBe(true);
  // Another opening builds the tabs anew, so the one added for page 7 must be gone.
  await open(2, '持有声望：4999500');
  expect(can('充值卡碎片')).toBe(false);
});

test('a full bag, a low VIP level and a limit reached elsewhere are told, and cost nothing', async () => {
  const { vip } = DataManager.userValue;
  const pieces = DataManager.Equips.length;
  // Lowered on the client only, so the refusal comes from the view's own check, before anything is
  // bought.
  DataManager.userValue.vip = 1;
  await open(0, '银币商铺');
  tapAll('高级招募令');
  await see('VIP等级不足，提升后可购买');
  DataManager.userValue.vip = vip;

  // Both sides get room for one piece: the client for the tap on the screen, the server for the
  // requests sent directly further down.
  capacitiesOf(player)[3] = DataManager.EquipMaxNum = 1;
  tapAll('锁子甲', '购买');
  await see('装备背包空位不足，请先整理或扩充');
  // Goes past the screen and uses up what can be bought of 21, so that the first case below is
  // refused.
  GlobalModel.instance.doGetBuyShop(21, 1, 1);
  const refused = [
    [21, 1, '购买次数不足'],
    [105, 1, '装备背包空位不足，请先整理或扩充'],
    [103, 4, '购买次数不足'],
    [101, 1000, '请求无法读取'],
  ] as const;
  for (const [id, count, why] of refused) {
    GlobalModel.instance.doGetBuyShop(id, count, 12);
    // `splice(0)` empties `said`, so each refusal is compared alone. Waiting for it before the
    // next request keeps the answers apart.
    await vi.waitFor(() => expect(said.splice(0)).toEqual([why]));
  }
  expect(DataManager.Equips).toHaveLength(pieces);
});
