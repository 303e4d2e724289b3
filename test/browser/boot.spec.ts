import { expect, test } from 'vitest';
import { arrive, openLogin } from '../../tools/play';
import { meetAbsentServer, openGame } from './player';

test('the page reaches the login screen although the server is away when code and files are wanted', async () => {
  const { player, server, read } = await meetAbsentServer(['正在重试']);
  const wanted = ['**/code/index*.js', '**/version1.json?*', '**/code/login*.js', '**/JsonLanguage.*.json'];
  const away: string[] = [];
  for (const file of wanted) {
    await player.page.route(
      file,
      async (route) => {
        away.push(file);
        await server.leave();
        await route.continue();
      },
      { times: 1 },
    );
  }
  await player.page.goto(`${server.url}?inspect`);
  await expect.poll(read).toContain('切换账号');
  expect(away.toSorted()).toEqual(wanted.toSorted());
});

test('who has an older version open, of which code is gone, is led to the new one', async () => {
  const player = await openGame();
  const { page } = player;
  await arrive(player);
  await page.route('**/code/createCharacter*.js', (route) => route.fulfill({ status: 404 }));
  const newPage = { status: 200, contentType: 'text/html', body: 'a new version' };
  await page.route(page.url().replace(/\?.*/, ''), (route) => route.fulfill(newPage));
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  await player.tap('已记下');
  await player.waitFor('游戏已更新，请重新进入');
  await player.idle();
  await Promise.all([page.waitForEvent('load'), player.tap('确定')]);
});
