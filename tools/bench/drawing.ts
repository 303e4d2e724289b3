import { launchBrowser } from '../browser';
import { openInspected, viewport } from '../inspected';
import { builtSite } from './builtSite';
import type { Figure } from './figure';

const FRAMES = 30;

/** What the graphics card gets to do while a screen with a popup stands still. */
export default async function measureDrawing(): Promise<Figure[]> {
  const site = await builtSite();
  const browser = await launchBrowser();
  const { page, close } = await openInspected(await browser.newContext({ viewport }), site, 'examples');
  await page.evaluate(() => window.inspect!.open('Screen with popup'));
  await page.evaluate(() => window.inspect!.idle());
  const { drawCalls, uploads } = await page.evaluate(async (frames) => {
    const { screen, step } = window.inspect!;
    const before = screen.renderer.stats.uploads;
    for (let i = 0; i < frames; i++) {
      screen.stage.invalidate();
      await step(1000 / 60);
    }
    const { drawCalls: calls, uploads: after } = screen.renderer.stats;
    return { drawCalls: calls, uploads: after - before };
  }, FRAMES);
  await close();
  await browser.close();
  return [
    { name: 'draw calls of a full screen with a popup', value: drawCalls, unit: 'calls', budget: 10 },
    { name: 'texture uploads in a still frame', value: uploads / FRAMES, unit: 'uploads', budget: 0 },
  ];
}
