import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { startServer } from '#server/main';
import { launchBrowser } from '../browser';
import { coarseWindow, openInspected } from '../inspected';
import { arrive, logIn, Player } from '../play';
import { builtSite } from './builtSite';
import type { Figure } from './figure';
import { sizeOf } from './sizeOf';

/** What the texts of all other screens are asked for after: the login screen stands. */
const LOGIN_STANDS = /lang\/cn\/later/;

/** Work that is always the same: whatever keeps the machine busy slows it as much as the game. */
const REFERENCE = `data:text/html,<script>
  const rows = Array.from({ length: 20000 }, (_, i) => ({ id: i, name: 'row' + ((i * 7919) % 10007) }));
  for (let round = 0; round < 10; round++)
    JSON.parse(JSON.stringify(rows)).sort((a, b) => (a.name < b.name ? -1 : 1));
</script>`;

/** How often the work is measured; the least of each counts. */
const VISITS = 3;

/** The way into the game, counted instead of timed: what is fetched, and the work of the page's main thread. */
export default async function measureStart(): Promise<Figure[]> {
  const folder = mkdtempSync(join(tmpdir(), 'start-'));
  const site = await builtSite('production');
  const server = await startServer({ ...site, port: 0, stateFile: join(folder, 'state.json') });
  const browser = await launchBrowser();

  const [work, reference]: [number[], number[]] = [[], []];
  for (let visit = 0; visit < VISITS; visit++) {
    const context = await browser.newContext(coarseWindow);
    reference.push(await workOf(await context.newPage(), (page) => page.goto(REFERENCE)));
    work.push(await workOf(await context.newPage(), (page) => toLogin(page, server.url)));
    await context.close();
  }

  const context = await browser.newContext(coarseWindow);
  const page = await context.newPage();
  const fetched = gets(page);
  await toLogin(page, server.url);
  const first = fetched.slice(
    0,
    fetched.findIndex((address) => LOGIN_STANDS.test(address)),
  );
  // While the player reads, everything comes that the home screen needs.
  await page.waitForLoadState('networkidle');
  const again = await trafficOf(await context.newPage(), (second) => toLogin(second, server.url));

  const known = new Set(fetched.map(pathOf));
  const home = await homePictures(await browser.newContext(coarseWindow));
  const later = home.filter((path) => !known.has(path)).map((path) => new URL(path, server.url).href);
  const figures = [
    { name: 'requests up to the login screen', value: first.length, unit: 'requests', budget: 40 },
    { name: 'fetched up to the login screen', value: await sizeOf(first), unit: 'kB', budget: 500 },
    {
      name: 'fetched up to the home screen',
      value: await sizeOf([...fetched, ...later]),
      unit: 'kB',
      budget: 1400,
    },
    { name: 'fetched up to the login screen on a second visit', value: again, unit: 'kB', budget: 30 },
    {
      name: 'work up to the login screen',
      value: Math.min(...work) / Math.min(...reference),
      unit: 'references',
      budget: 2,
    },
  ];
  await browser.close();
  await server.close();
  rmSync(folder, { recursive: true });
  return figures;
}

const toLogin = (page: Page, url: string): Promise<unknown> =>
  Promise.all([page.waitForRequest(LOGIN_STANDS), page.goto(url)]);

const pathOf = (address: string): string => new URL(address).pathname;

/** Addresses of what the page fetches from now on. Nobody waits for music, which plays as it comes. */
function gets(page: Page): string[] {
  const addresses: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'GET' && request.resourceType() !== 'media') addresses.push(request.url());
  });
  return addresses;
}

/** Which resources have been asked for when a player has logged in and sees the whole home screen. */
async function homePictures(context: BrowserContext): Promise<string[]> {
  const { page, close } = await openInspected(context, await builtSite('inspected'), 'game');
  const fetched = gets(page);
  const player = new Player(page);
  await arrive(player);
  await logIn(player, 'young001');
  await player.waitFor('挑战');
  await player.idle();
  await close();
  return fetched.map(pathOf).filter((path) => path.startsWith('/res/'));
}

/** Processor time of the page's main thread, in seconds. */
async function workOf(page: Page, act: (page: Page) => Promise<unknown>): Promise<number> {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send('Performance.enable', { timeDomain: 'threadTicks' });
  await act(page);
  const { metrics } = await inspector.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'TaskDuration')!.value;
}

/** What comes over the line, in kB; files that the browser still has don't. */
async function trafficOf(page: Page, act: (page: Page) => Promise<unknown>): Promise<number> {
  const inspector = await page.context().newCDPSession(page);
  await inspector.send('Network.enable');
  let bytes = 0;
  inspector.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  await act(page);
  return bytes / 1000;
}
