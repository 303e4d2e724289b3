import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { startServer } from '#server/main';
import type { Site } from './page';

/** The size that screens are designed for. */
export const viewport = { width: 640, height: 1136 };
/** A window for players who only read and tap: drawing by software is most of what they cost. */
export const coarseWindow = { viewport, deviceScaleFactor: 0.25 };

interface InspectedPage {
  page: Page;
  close(): Promise<void>;
}

/** Opens the game, or a page for examples, with `window.inspect`; on a server and with players' data of its own. */
export async function openInspected(
  context: BrowserContext,
  site: Site,
  what: 'game' | 'examples',
): Promise<InspectedPage> {
  const folder = mkdtempSync(join(tmpdir(), 'game-'));
  const server = await startServer({ ...site, port: 0, stateFile: join(folder, 'state.json') });
  const close = async (): Promise<void> => {
    await context.close();
    await server.close();
    rmSync(folder, { recursive: true, force: true });
  };
  try {
    const page = await context.newPage();
    await page.goto(`${server.url}?inspect=${what}`);
    await page.waitForFunction(() => window.inspect);
    if (what === 'game') await drawEvery(page, 500);
    return { page, close };
  } catch (error) {
    await close();
    throw error;
  }
}

/** Lets the game draw seldom, which spares most of what it costs without a graphics card; 0 draws every frame. */
export const drawEvery = (page: Page, ms: number): Promise<void> =>
  page.evaluate((pause) => {
    const { renderer } = window.inspect!.screen;
    Reflect.deleteProperty(renderer, 'render');
    if (!pause) return;
    const draw = renderer.render.bind(renderer);
    let last = 0;
    renderer.render = () => {
      if (performance.now() - last < pause) return;
      draw();
      last = performance.now();
    };
  }, ms);
