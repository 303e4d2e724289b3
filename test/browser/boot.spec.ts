import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, inject, onTestFinished, test } from 'vitest';
import { launchBrowser } from '../../tools/browser';
import { viewport } from '../../tools/inspected';
import { startAbsentServer } from '../absentServer';

test('the page reaches the login screen although the server is away when code and files are wanted', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'boot-'));
  const browser = await launchBrowser();
  const page = await (await browser.newContext({ viewport })).newPage();
  const read = () =>
    page.evaluate(() => [document.body.innerText, ...(window.inspect?.texts() ?? [])].join('|'));
  const server = await startAbsentServer(
    { ...inject('site'), stateFile: join(folder, 'state.json') },
    async () => (await read()).includes('正在重试'),
  );
  onTestFinished(async () => {
    await browser.close();
    await server.close();
    rmSync(folder, { recursive: true });
  });

  const wanted = ['**/code/index*.js', '**/version1.json', '**/code/LoginModule*.js', '**/JsonHero.*.json'];
  const away: string[] = [];
  for (const file of wanted) {
    await page.route(
      file,
      async (route) => {
        away.push(file);
        await server.leave();
        await route.continue();
      },
      { times: 1 },
    );
  }
  await page.goto(`${server.url}?inspect`);
  await expect.poll(read, { timeout: 20_000 }).toContain('切换账号');
  expect(away.toSorted()).toEqual(wanted.toSorted());
});
