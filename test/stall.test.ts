/*
 * Takes a new seller from opening a shop through unpaid upkeep to a sale and a further shelf, in
 * one long test whose sums build on each other. The server's profile is changed directly where
 * time or money has to pass, and the client is then awaited until it shows the same.
 */
import { expect, test, vi } from 'vitest';
import { amount, inGold } from '#content/items';
import { TransactionSellPopup } from '#features/market/TransactionSellPopup';
import { DataManager as data } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { pass } from '#server/core/clock';
import { profileOf, pushValues } from '#server/core/profile';
import { startNewPlayer } from '#server/players/newPlayer';
import { give } from '#server/rewards';
import { startFeature } from './feature';
import { stopClock } from './global/player';

// Heroes earn by the second meanwhile.
stopClock();
const { player, said, screen, see, tapAll } = await startFeature((novice) => {
  startNewPlayer(novice, { nickname: '小店主', sex: 1, role: 1 });
  // Opening the shop takes all of this silver, which is why nothing is left after the double tap
  // on paying.
  Object.assign(profileOf(novice), { silver: 3_000_000, gold: 100 });
  give(novice, amount('item', 12186, 2));
});

/** After the income until now. */
function setSilver(silver: number): void {
  give(player, inGold(0));
  profileOf(player).silver = silver;
  pushValues(player, 'silver');
}
const hear = (text: string): Promise<void> =>
  vi.waitFor(() => {
    screen.pass(20);
    expect(said).toContain(text);
  });

test('a new seller opens a shop first, and pays what is owed for it before selling on', async () => {
  TransactionSellPopup.Show();
  await see('军械令');
  tapAll('军械令');
  await see('手续费：7元宝');
  tapAll('Yes');
  screen.tap('支付', 2);
  await hear('店铺已开启，可以上架商品了');
  expect(data.userValue.silver).toBe(0);

  // A day's upkeep is 30,000, and without silver it stays owed: 30,000 after one day, 60,000 after
  // two. The silver then given is 10,000 more than the debt, which is what must remain after
  // paying.
  const owe = async (arrears: number): Promise<void> => {
    pass(24);
    setSilver(0);
    GlobalModel.instance.dispatchEvent('askAgain');
    await vi.waitFor(() => expect(data.businessInfo!.arrearsNum).toBe(arrears));
    setSilver(arrears + 10_000);
    await vi.waitFor(() => expect(data.userValue.silver).toBe(arrears + 10_000));
    screen.pass(600);
  };
  await owe(30_000);
  tapAll('Yes');
  await see('店铺拖欠维护资金3万银币，缴清后才能上架商品。是否现在支付？');
  // A day passes while the player thinks.
  await owe(60_000);
  // The question still names the old sum, so this tap pays nothing and asks again with the new
  // one.
  tapAll('支付');
  await see('店铺拖欠维护资金6万银币，缴清后才能上架商品。是否现在支付？');
  tapAll('支付');
  await hear('维护资金已缴清');
  expect(data.userValue.silver).toBe(10_000);

  tapAll('NumAdd', 'isSj', 'Yes');
  await see('货架 1/4');
  // Two pieces are offered now, and their fee is 13 gold.
  expect(data.userValue.gold).toBe(100 - 13);
  pass(1);
  give(player, inGold(1));
  await see('货架 0/4');
  // One gold was given just now, and 160 came from the sale.
  expect(data.userValue.gold).toBe(100 - 13 + 1 + 160);

  // The answer to an earlier purchase, lost with the connection, comes while the question stands.
  tapAll('增加货架');
  await see('是否花费50元宝增加一个货架？');
  // This buys the shelf for 50 behind the open question. Confirming must then not spend the next
  // price of 100 unasked, but put a new question.
  GlobalModel.instance.doOpenGz();
  await see('货架 0/5');
  tapAll('确定');
  await see('是否花费100元宝增加一个货架？');
  expect(data.userValue.gold).toBe(100 - 13 + 1 + 160 - 50);
});
