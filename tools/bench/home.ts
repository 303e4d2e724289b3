import type { Page } from 'playwright-core';
import { launchBrowser } from '../browser';
import { coarseWindow, openInspected } from '../inspected';
import { enterHome, hurry } from '../play';
import { builtSite } from './builtSite';
import type { Figure } from './figure';

const ROUNDS = 20;
const MB = 1_000_000;

/** What stays in the memory of a player's device when features were used. */
export default async function measureHome(): Promise<Figure[]> {
  const browser = await launchBrowser();
  const context = await browser.newContext(coarseWindow);
  const { page, close } = await openInspected(context, await builtSite('inspected'), 'game');
  await enterHome(page, 'grown001');
  await hurry(page);

  // What the first battle loads stays for the next ones.
  await fight(page);
  const before = await heapOf(page);
  for (let round = 0; round < ROUNDS; round++) await fight(page);
  const growth = (await heapOf(page)) - before;
  await close();
  await browser.close();
  return [
    {
      name: `heap left by opening and closing battles ${ROUNDS} times`,
      value: growth,
      unit: 'MB',
      budget: 2,
    },
  ];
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
