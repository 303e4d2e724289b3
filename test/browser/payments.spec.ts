/*
 * Pays, reloads the page before the payment has arrived, and checks that the goods come once after
 * the next login. The delay is set on the server through payAfter, so the test decides when the
 * payment arrives.
 */
import { expect, test } from 'vitest';
import { drawEvery } from '../../tools/inspected';
import { arrive, enterHome, logIn, type Player } from '../../tools/play';
import { openGame } from './player';

/** Lets payments take so many seconds, also those that are under way. */
const payAfter = (player: Player, seconds: number): Promise<unknown> =>
  player.page.evaluate(
    (value) =>
      fetch('/dev/payments', { method: 'POST', body: new URLSearchParams({ seconds: String(value) }) }),
    seconds,
  );

test('what was paid right before a reload arrives once, after it', async () => {
  const player = await openGame();
  const { page } = player;
  await enterHome(page, 'grown001');
  // An hour is far longer than the test runs, so nothing can arrive before the reload.
  await payAfter(player, 3600);
  await player.tap('充值');
  await player.idle();
  await player.tap('￥6');
  await player.idle();
  await player.tap('确认支付');
  await player.waitFor('支付成功，到账后会通知您');

  await page.reload();
  await page.waitForFunction(() => window.inspect);
  await drawEvery(page, 500);
  await arrive(player);
  await logIn(player, 'grown001');
  // The balance is still the old one; 60 are added below.
  await player.waitFor('5000000');
  await payAfter(player, 0);
  await player.waitFor('充值成功');
  await player.waitFor('x60');
  expect(await player.texts()).toContain('5000060');
  await player.idle();
  await player.tap('点击空白处关闭');
  await player.idle();
  // A second delivery would bring this window back.
  expect(await player.texts()).not.toContain('充值成功');
  expect(player.errors).toEqual([]);
});
