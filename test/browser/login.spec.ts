/*
 * Takes a browser through several ways into the game: as a new guest, by the saved account, after
 * a wrong password, and after the server was away. The tests end with isInGame, which waits for a
 * cookie and then removes it.
 */
import { expect, test } from 'vitest';
import { arrive, logIn, openLogin, type Player } from '../../tools/play';
import { beginAsGuest } from './guest';
import { meetAbsentServer, openGame } from './player';

/** The page notes the server that it has entered. */
async function isInGame(player: Player): Promise<void> {
  await expect.poll(() => player.page.evaluate(() => document.cookie)).toContain('defaultServer');
  // A cookie left from an earlier entry would satisfy the next call at once, and entering again
  // after the reload would prove nothing.
  await player.page.context().clearCookies();
}

test('a new guest makes a character, and after a reload the saved account enters with it', async () => {
  const player = await openGame();
  await arrive(player);
  await beginAsGuest(player);
  await isInGame(player);

  await player.page.reload();
  await arrive(player);
  await openLogin(player, 'BtnAccount');
  await player.tap('BtnAccountLonin');
  await isInGame(player);
  expect(player.errors).toEqual([]);
});

test('a wrong password is told and can be mended', async () => {
  const player = await openGame();
  await arrive(player);
  await logIn(player, 'grown001', 'sanguo02');
  await player.waitFor('账号或密码错误');
  await openLogin(player, 'BtnAccount');
  // The password alone is typed again, so the form has to keep the account name.
  await player.type('PasswordInput', 'sanguo01');
  await player.tap('BtnAccountLonin');
  await isInGame(player);
});

test('whoever finds the server away can go on as soon as it is back', async () => {
  const messages = ['服务器没有响应，请稍后再试', '与服务器的连接已断开，请重新连接'];
  const { player, server } = await meetAbsentServer(messages);
  await player.page.goto(`${server.url}?inspect`);
  await arrive(player);

  await server.leave();
  await logIn(player, 'young001');
  await player.waitFor(messages[0]!);
  await server.isBack();
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  await player.tap('已记下');
  await player.waitFor('点击继续');

  // This second absence meets a player who is already past the login, hence the other message.
  await server.leave();
  await player.waitFor(messages[1]!);
  await server.isBack();
  await player.tap('确定');
  await player.idle();
  for (let tap = 0; tap < 2; tap++) await player.tap('PlotFrame');
  await player.tap('确定');
  for (let tap = 0; tap < 2; tap++) await player.tap('PlotFrame');
  await player.tap('踏入乱世');
  await isInGame(player);
});
