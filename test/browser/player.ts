/*
 * Opens windows for the browser tests and wraps their pages in a Player, through which tests tap
 * and read. The windows are contexts of one browser, so players side by side share neither cookies
 * nor storage. What a test opens is closed when that test finishes, and the browser when the file
 * is done.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, BrowserContext } from 'playwright-core';
import { afterAll, expect, inject, onTestFinished } from 'vitest';
import { launchBrowser } from '../../tools/browser';
import { coarseWindow, drawEvery, openInspected, viewport } from '../../tools/inspected';
import { Player } from '../../tools/play';
import { startAbsentServer } from '../absentServer';

/**
 * The promise is kept rather than the browser, so calls that overlap share one launch. It stays
 * undefined if no window was opened, and then there is nothing to close.
 */
let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close());

const openWindow = async (look: Partial<typeof coarseWindow>): Promise<BrowserContext> =>
  (await (browser ??= launchBrowser())).newContext(look);

/** Opens the game; page and server end with the test. */
export const openGame = (): Promise<Player> => open('game', coarseWindow);

/** Shows an example of a component as sharp as players see it. */
export async function openExample(name: string): Promise<Player> {
  const player = await open('examples', { viewport });
  const isThere = await player.page.evaluate((wanted) => window.inspect!.open(wanted), name);
  expect(isThere, `There is no example "${name}"`).toBe(true);
  await player.idle();
  return player;
}

/** Somebody else on the server where this player is. */
export async function openBeside({ page }: Player): Promise<Player> {
  const context = await openWindow(coarseWindow);
  // Just the context is closed here; the server belongs to the player who was there first.
  onTestFinished(() => context.close());
  const other = new Player(await context.newPage());
  await other.page.goto(page.url());
  await other.page.waitForFunction(() => window.inspect);
  await drawEvery(other.page, 500);
  return other;
}

export async function tapAll(player: Player, ...texts: string[]): Promise<void> {
  for (const text of texts) {
    await player.tap(text);
    // Waiting after each tap lets the next text be looked for on a screen that has settled.
    await player.idle();
  }
}

async function open(what: 'game' | 'examples', look: Partial<typeof coarseWindow>): Promise<Player> {
  const context = await openWindow(look);
  const errors: string[] = [];
  // Player holds this same array, so errors thrown later still show up in its `errors`.
  context.on('weberror', (problem) => errors.push(problem.error().stack ?? problem.error().message));
  const { page, close } = await openInspected(context, inject('site'), what);
  onTestFinished(close);
  return new Player(page, errors);
}

/** An empty window, and a server that stays away each time until one of these texts can be read there. */
export async function meetAbsentServer(notices: readonly string[]) {
  const folder = mkdtempSync(join(tmpdir(), 'game-'));
  const context = await openWindow(coarseWindow);
  const page = await context.newPage();
  // Notices may stand in the document or be drawn by the game. While the page loads there is no
  // `inspect` yet, and the document's text alone has to do.
  const read = (): Promise<string> =>
    page.evaluate(() => [document.body.innerText, ...(window.inspect?.texts() ?? [])].join('|'));
  const server = await startAbsentServer(
    { ...inject('site'), stateFile: join(folder, 'state.json') },
    async () => {
      const shown = await read();
      return notices.some((notice) => shown.includes(notice));
    },
  );
  // The page goes first, then the server, and last the folder with the server's state file.
  onTestFinished(async () => {
    await context.close();
    await server.close();
    rmSync(folder, { recursive: true });
  });
  return { player: new Player(page), server, read };
}
