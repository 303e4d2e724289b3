/*
 * Puts a text panel on the page and rewrites it once a second: frames and uploads as the
 * difference from the previous reading, draw calls as they stand.
 */
import type { Screen } from './Screen';

/** Shows in the upper left corner what the last second has cost. */
export function showPerformance(screen: Screen): void {
  const panel = document.createElement('pre');
  panel.style.cssText =
    'position:fixed;top:0;left:0;z-index:1;margin:0;padding:4px 8px;background:#000a;color:#8fd6ae;font:14px/1.4 monospace;pointer-events:none';
  document.body.append(panel);
  // A copy keeps the earlier numbers even if the renderer counts on in the same object.
  let before = { ...screen.renderer.stats };
  setInterval(() => {
    const { frames, drawCalls, uploads } = screen.renderer.stats;
    panel.textContent = `${frames - before.frames} frames\n${drawCalls} draw calls\n${uploads - before.uploads} uploads`;
    before = { ...screen.renderer.stats };
  }, 1000);
}
