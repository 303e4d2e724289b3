import type { Page } from 'playwright-core';
import { launchBrowser } from '../browser';
import { coarseWindow, openInspected } from '../inspected';
import { enterHome, hurry, Player } from '../play';
import { builtSite } from './builtSite';
import type { Figure } from './figure';

const ROUNDS = 20;
const MB = 1_000_000;
const windows = ['阵容', '主城', '行囊', '历练', '战场', '军团', '商铺', '豪礼'];
/** By then the server has told what a window shows. */
const ANSWERED = 100;

/** What stays in the memory of a player's device when features were used. */
export default async function measureHome(): Promise<Figure[]> {
  const browser = await launchBrowser();
  const context = await browser.newContext(coarseWindow);
  const { page, close } = await openInspected(context, await builtSite('inspected'), 'game');
  await enterHome(page, 'grown001');
  await hurry(page);

  // What the first battle and the first windows load stays for the next ones.
  await visitAll(page);
  const before = await heapOf(page);
  for (let round = 0; round < ROUNDS; round++) await visitAll(page);
  const growth = (await heapOf(page)) - before;
  await close();
  await browser.close();
  return [
    {
      name: `heap left by opening and closing battles and all main windows ${ROUNDS} times`,
      value: growth,
      unit: 'MB',
      budget: 3,
    },
  ];
}

async function visitAll(page: Page): Promise<void> {
  await fight(page);
  const player = new Player(page);
  for (const window of windows) {
    await player.tap(window);
    await page.waitForTimeout(ANSWERED);
    // A second tap on its entry closes it.
    await player.tap(window);
  }
}

/** Opens a battle, skips it and leaves it by its result. */
async function fight(page: Page): Promise<void> {
  await page.evaluate(() =>
    fetch('/dev/battle', { method: 'POST', body: new URLSearchParams({ type: '3', heroes: '6' }) }),
  );
  for (const button of ['BtnSkip', 'Confirm'])
    await page.waitForFunction((name) => window.inspect!.tap(name), button);
  await page.waitForFunction(() => window.inspect!.texts().includes('挑战'));
}

/** In MB, without what only waits to be cleared, and what the browser keeps of the log. */
async function heapOf(page: Page): Promise<number> {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send('Runtime.discardConsoleEntries');
  await inspector.send('HeapProfiler.collectGarbage');
  const { usedSize } = await inspector.send('Runtime.getHeapUsage');
  await inspector.detach();
  return usedSize / MB;
}
