/*
 * Measures what the renderer does per frame in a real browser and returns it as figures with
 * budgets. One page of the examples serves both measurements: a still popup screen first, then a
 * battle. The loops run inside the page and read the renderer's own stats after each step or at
 * the end.
 */
import type { Page } from 'playwright-core';
import { launchBrowser } from '../browser';
import { openInspected, viewport } from '../inspected';
import { builtSite } from './builtSite';
import type { Figure } from './figure';

const FRAMES = 30;
const BATTLE_FRAMES = 250;

/** What the graphics card gets to do while a screen with a popup stands still. */
export default async function measureDrawing(): Promise<Figure[]> {
  const site = await builtSite('inspected');
  const browser = await launchBrowser();
  const { page, close } = await openInspected(await browser.newContext({ viewport }), site, 'examples');
  await page.evaluate(() => window.inspect!.open('Screen with popup'));
  // Waits before the counter is read, so that uploads caused by opening the screen don't count
  // against the still frames.
  await page.evaluate(() => window.inspect!.idle());
  const { drawCalls, uploads } = await page.evaluate(async (frames) => {
    const { screen, step } = window.inspect!;
    // Uploads add up from frame to frame, so the earlier count is taken off; draw calls are read
    // as they stand after the last step.
    const before = screen.renderer.stats.uploads;
    for (let i = 0; i < frames; i++) {
      screen.stage.invalidate();
      await step(1000 / 60);
    }
    const { drawCalls: calls, uploads: after } = screen.renderer.stats;
    return { drawCalls: calls, uploads: after - before };
  }, FRAMES);
  const fighting = await mostInBattle(page);
  await close();
  await browser.close();
  return [
    { name: 'draw calls of a full screen with a popup', value: drawCalls, unit: 'calls', budget: 2 },
    { name: 'draw calls of a battle of twelve', value: fighting, unit: 'calls', budget: 2 },
    { name: 'texture uploads in a still frame', value: uploads / FRAMES, unit: 'uploads', budget: 0 },
  ];
}

/** The most draw calls of a frame in the first rounds of a battle, in which all kinds of skills are used. */
async function mostInBattle(page: Page): Promise<number> {
  await page.evaluate(() => window.inspect!.open('Battle at speed 3'));
  return page.evaluate(async (frames) => {
    const { screen, step } = window.inspect!;
    let most = 0;
    for (let i = 0; i < frames; i++) {
      // Over 250 frames the stage is moved on by 250 × 80 = 20,000, on top of what the steps do.
      screen.stage.update(80);
      await step(1000 / 60);
      most = Math.max(most, screen.renderer.stats.drawCalls);
    }
    return most;
  }, BATTLE_FRAMES);
}
