/*
 * Lets two players trade through the real pages and follows the gold on both sides. Seller and
 * buyer enter the same account name on different game servers, and double taps and a reload try to
 * make the sale count twice. The exact balances show that it doesn't.
 */
import { test } from 'vitest';
import { arrive, enterHome, type Player } from '../../tools/play';
import { openBeside, openGame, tapAll } from './player';

/** Closes the window that the home screen begins with, and goes to the market. */
const visitMarket = (player: Player, ...way: string[]): Promise<void> =>
  tapAll(player, 'BtnClose', '集市', ...way);

async function tapTwice(player: Player, name: string): Promise<void> {
  await player.tap(name);
  // By now the first tap may have closed the window, so this one takes the name just if it is
  // there.
  await player.tapNow(name);
}

test('a player sells a halberd to another one, who taps twice and reloads: it is paid and delivered once', async () => {
  const seller = await openGame();
  const buyer = await openBeside(seller);
  // The account has a grown character on every server.
  await arrive(buyer);
  await tapAll(buyer, 'ChannelButton', '1-10区', '冒险一服');
  await Promise.all([seller, buyer].map(({ page }) => enterHome(page, 'grown001')));

  await visitMarket(seller, 'SellThings', '方天画戟');
  await seller.waitFor('手续费：12元宝');
  await seller.tap('isSj');
  await tapTwice(seller, 'Yes');
  await seller.waitFor('货架 2/4');
  // 5000000 less the fee of 12.
  await seller.waitFor('4999988');

  await visitMarket(buyer, 'Shopping', '赵子龙的城池', '交易');
  await buyer.type('SearchFor', '方天画戟');
  await tapAll(buyer, '搜索', '元宝：150', 'Buy');
  await tapTwice(buyer, 'Yes');
  // The page goes away right after the taps, without waiting for an answer.
  await buyer.page.reload();
  await buyer.page.waitForFunction(() => window.inspect);

  await seller.waitFor('货架 1/4');
  // 4999988 and the price of 150; a second payment would show 5000288.
  await seller.waitFor('5000138');
  await seller.tap('BtnAccounts');
  await seller.waitFor('150');
  // Letters with something to claim come first.
  await tapAll(seller, '确定', 'BtnClose', '邮箱', '全部领取', '点击空白处关闭');
  await seller.waitFor('方天画戟×1已售出，所得150元宝已入账。');

  await enterHome(buyer.page, 'grown001');
  await buyer.waitFor('4999850');
  await visitMarket(buyer, 'SellThings', 'BtnAccounts');
  await buyer.waitFor('-150');
});
