import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, inject, onTestFinished, test } from 'vitest';
import { launchBrowser } from '../../tools/browser';
import { viewport } from '../../tools/inspected';
import { startAbsentServer } from '../absentServer';
import { beginAsGuest } from './guest';
import { openGame, Player } from './player';

/** Closes the notice that greets the player. */
async function arrive(player: Player): Promise<void> {
  await player.waitFor('游戏公告');
  await player.idle();
  await player.tap('好的');
}

async function openLogin(player: Player, tab: 'BtnAccount' | 'BtnFast'): Promise<void> {
  await player.tap('开始游戏');
  await player.idle();
  await player.tap(tab);
  await player.idle();
}

async function logIn(player: Player, account: string, password: string): Promise<void> {
  await openLogin(player, 'BtnAccount');
  await player.type('AccountInput', account);
  await player.type('PasswordInput', password);
  await player.tap('BtnAccountLonin');
}

/** The page notes the server that it has entered. */
async function isInGame(player: Player): Promise<void> {
  await expect.poll(() => player.page.evaluate(() => document.cookie)).toContain('defaultServer');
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
  await logIn(player, 'grown001', 'sanguo01');
  await isInGame(player);
});

test('whoever finds the server away can go on as soon as it is back', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'login-'));
  const browser = await launchBrowser();
  const page = await (await browser.newContext({ viewport })).newPage();
  const player = new Player(page, []);
  const messages = ['服务器没有响应，请稍后再试', '与服务器的连接已断开，请重新连接'];
  const server = await startAbsentServer(
    { ...inject('site'), stateFile: join(folder, 'state.json') },
    async () => (await player.texts()).some((text) => messages.includes(text)),
  );
  onTestFinished(async () => {
    await browser.close();
    await server.close();
    rmSync(folder, { recursive: true });
  });
  await page.goto(`${server.url}?inspect`);
  await arrive(player);

  await server.leave();
  await logIn(player, 'young001', 'sanguo01');
  await player.waitFor(messages[0]!);
  await server.isBack();
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  await player.waitFor('点击继续');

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
