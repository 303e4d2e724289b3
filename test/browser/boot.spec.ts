import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, inject, onTestFinished, test } from 'vitest';
import { startServer } from '#server/main';
import { launchBrowser } from '../../tools/browser';
import { viewport } from '../../tools/inspected';
import { resourceFolder } from '../../tools/resources/project';

test('the page reaches the login screen although the server is away when code and files are wanted', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'boot-'));
  const options = { page: inject('page'), resources: resourceFolder, stateFile: join(folder, 'state.json') };
  let server = await startServer({ ...options, port: 0 });
  const browser = await launchBrowser();
  onTestFinished(async () => {
    await browser.close();
    await server.close();
    rmSync(folder, { recursive: true });
  });
  const page = await (await browser.newContext({ viewport })).newPage();
  const read = () =>
    page.evaluate(() => [document.body.innerText, ...(window.inspect?.texts() ?? [])].join('|'));

  const away = ['**/code/index*.js', '**/version1.json', '**/code/LoginModule*.js', '**/JsonHero.*.json'];
  const met: string[] = [];
  for (const files of away) {
    await page.route(
      files,
      async (route) => {
        met.push(files);
        await server.close();
        await route.continue();
        await expect.poll(read, { timeout: 5000 }).toContain('正在重试');
        server = await startServer({ ...options, port: server.port });
      },
      { times: 1 },
    );
  }
  await page.goto(`${server.url}?inspect`);
  await expect.poll(read, { timeout: 20_000 }).toContain('开始游戏');
  expect(met).toEqual(away);
});
