import { expect, test } from 'vitest';
import { meetAbsentServer } from './player';

test('the page reaches the login screen although the server is away when code and files are wanted', async () => {
  const { player, server, read } = await meetAbsentServer(['正在重试']);
  const wanted = ['**/code/index*.js', '**/version1.json', '**/code/LoginModule*.js', '**/JsonLanguage.*.json'];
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
  await expect.poll(read, { timeout: 20_000 }).toContain('切换账号');
  expect(away.toSorted()).toEqual(wanted.toSorted());
});
