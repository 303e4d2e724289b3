/*
 * Plays the shop through its screen, with a grown player and a started game. Both tests share that
 * game and its model and depend on their order: the second goes on from the refreshes that the
 * first has used.
 */
import { expect, test, vi } from 'vitest';
import { inGold } from '#content/items';
import { CommodityInfo } from '#data/messages/modules/mysteriousShop';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import type { MysteriousShopModel } from './MysteriousShopModel';

const game = await startFeature(startGrownPlayer, 'MysteriousShop');
const { said, see, tapAll, screen } = game;
const model = ModuleManager.getModelByName('MysteriousShop') as unknown as MysteriousShopModel;

test('goods are bought once, and others come for free until gold is asked for', async () => {
  game.open('MysteriousShop');
  await see('免费刷新 5/5');
  tapAll('珍宝');
  await vi.waitFor(() => expect(model.shopType).toBe(3));
  // Longer than the 400 milliseconds for which new goods keep the refresh button closed.
  screen.pass(600);

  // Taps by name go to the last place.
  const price = Number(model.MysteryShopInfos!.commodityInfo[7]!.price!.split(',')[2]);
  // The gold before the purchase; the later checks subtract the price from it, and then the 50 of
  // the paid refresh.
  const { gold } = DataManager.userValue;
  tapAll('Content', '购买');
  await see('获得以下物品');
  tapAll('beside');
  expect(DataManager.userValue.gold).toBe(gold - price);
  tapAll('Content');
  await see('您已经购买过该商品');
  // Goes past the view, which would have stopped at its own message, so the refusal has to come in
  // answer to the request.
  model.doBuyMysterious(3, 8);
  await vi.waitFor(() => expect(said.splice(0)).toEqual(['您已经购买过该商品']));

  for (const label of ['免费刷新 4/5', '免费刷新 3/5', '免费刷新 2/5', '免费刷新 1/5']) {
    tapAll('BtnBuy');
    await see(label);
  }
  // Whoever taps twice doesn't pay for what the first tap had for free.
  screen.tap('BtnBuy');
  await vi.waitFor(() => expect(model.MysteryShopInfos!.refreshNumFree).toBe(0));
  // Comes right after the last free refresh, while the guard is closed. The label may change to
  // the price, but the gold must stay the same.
  screen.tap('BtnBuy');
  await see('50元宝刷新');
  expect(screen.texts()).not.toContain('已购');
  expect(DataManager.userValue.gold).toBe(gold - price);
  tapAll('BtnBuy');
  await see('6/20');
  expect(DataManager.userValue.gold).toBe(gold - price - 50);

  // Other goods come while the player thinks about the old ones.
  tapAll('Content');
  const { commodityInfo: places } = model.MysteryShopInfos!;
  // Another price at the same place is enough for the view to ask again instead of buying.
  places[7] = new CommodityInfo({ placeId: 8, price: inGold(7) });
  tapAll('购买');
  expect(screen.texts()).toContain('是否花费7元宝购买该商品');
  tapAll('取消');

  pass(2);
  // The hasty tap must not use up the free refresh that has come back: the count stays at 6, and
  // the next test reaches 7 with one refresh.
  game.openHastily('MysteriousShop', 'BtnBuy');
  await see('免费刷新 1/5');
});

test('refreshes end with the daily limit, and what is bought goes to the place that was asked for', async () => {
  model.doMysteriousShopRefresh(3);
  await see('7/20');
  for (let count = 8; count <= 20; count += 1) {
    tapAll('BtnBuy');
    await see(`${count}/20`);
  }
  tapAll('BtnBuy');
  await see('今日刷新已达上限');

  // The shop is changed before the purchase is answered, and no place of shop 1 may be marked as
  // bought.
  model.doBuyMysterious(3, 2);
  model.doMysteriousShop(1);
  await vi.waitFor(() => expect(model.shopType).toBe(1));
  await see('获得以下物品');
  expect(model.MysteryShopInfos!.commodityInfo.map(({ isBuy }) => isBuy)).not.toContain(1);
});
