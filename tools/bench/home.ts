import type { Page } from 'playwright-core';
import { launchBrowser } from '../browser';
import { coarseWindow, openInspected } from '../inspected';
import { enterHome, hurry } from '../play';
import { builtSite } from './builtSite';
import type { Figure } from './figure';
import { sizeOf } from './sizeOf';

const ROUNDS = 20;
const MB = 1_000_000;

/** What a player's device fetches up to the home screen, and what stays in its memory when features were used. */
export default async function measureHome(): Promise<Figure[]> {
  const browser = await launchBrowser();
  const context = await browser.newContext(coarseWindow);
  const fetched: string[] = [];
  context.on('request', (request) => {
    if (request.method() === 'GET') fetched.push(request.url());
  });
  const { page, close } = await openInspected(context, await builtSite(), 'game');
  // The first blow of the idle fight brings the last pictures.
  await Promise.all([
    page.waitForRequest(/animation\/130001.*webp/),
    enterHome(page, 'grown001').then(() => hurry(page)),
  ]);
  await page.evaluate(() => window.inspect!.idle());
  const loaded = await sizeOf(fetched);

  // What the first battle loads stays for the next ones.
  await fight(page);
  const before = await heapOf(page);
  for (let round = 0; round < ROUNDS; round++) await fight(page);
  const growth = (await heapOf(page)) - before;
  await close();
  await browser.close();
  return [
    { name: 'everything up to the home screen', value: loaded, unit: 'KiB', budget: 5000 },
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
