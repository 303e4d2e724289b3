/*
 * Checks what the engine really draws and how it takes input, using examples opened in a browser.
 * Drawing is judged by single pixels of a screenshot or by comparing whole screenshots, and input
 * by real mouse and keyboard events. Counters of the renderer tell whether anything was drawn at
 * all.
 */
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { openExample } from './player';

test('everything is drawn where and as it should be', async () => {
  const player = await openExample('Screen drawing');
  // Each point lies well inside the area it stands for or just beside its edge. The first: 60 % of
  // white is 153, and 153 / 17 gives the 9 of #999.
  const expected: [what: string, x: number, y: number, color: string][] = [
    ['black that lets 60 % of the white through', 40, 40, '#999'],
    ['edge of a stretched picture', 82, 50, '#00f'],
    ['its middle', 100, 50, '#f00'],
    ['beside the edge of a small one', 503, 25, '#f00'],
    ['left half of a mirrored picture', 205, 30, '#fff'],
    ['its right half', 215, 30, '#0f0'],
    ['upper half of a picture turned to the right', 250, 35, '#0f0'],
    ['its lower half', 250, 45, '#fff'],
    ['red behind the filter of its container', 300, 40, '#666'],
    ['the higher of two nodes', 370, 40, '#f00'],
    ['the lower one beside it, more than opaque', 390, 40, '#00f'],
    ['left of a scrolled panel', 10, 130, '#fff'],
    ['its second row, scrolled to the top', 30, 110, '#0f0'],
    ['a panel inside of it', 100, 150, '#ff0'],
    ['beyond the inner panel', 180, 150, '#00f'],
    ['below the inner panel', 100, 185, '#000'],
    ['below the outer panel', 100, 225, '#fff'],
    ['middle of the first letter', 465, 132, '#f00'],
    ['middle of the second letter', 515, 132, '#f00'],
    ['beside the letters', 435, 132, '#fff'],
  ];
  const look = async () => {
    const color = await colorsOf(player.page);
    // Description and place are carried over, so a failed comparison names the drawing that went
    // wrong.
    return expected.map(([what, x, y]) => [what, x, y, color(x, y)]);
  };
  expect(await look()).toEqual(expected);

  // New letters are painted beside the old ones and over nothing else, also when other pictures were drawn last.
  await player.page.evaluate(async () => {
    const { screen, step } = window.inspect!;
    const nodes = screen.stage.children.flatMap((node) => [node, ...node.children]);
    const letters = nodes.flatMap((node) => [node, ...node.children]).find((node) => 'text' in node)!;
    // As first child the letters are drawn before their siblings. The step that follows lets this
    // order take effect before the text changes.
    letters.parent!.addChildAt(letters, 0);
    await step(1);
    Object.assign(letters, { text: '中中' });
    await step(1);
  });
  expect(await look()).toEqual(expected);
});

test('a still screen costs nothing and comes back when the graphics card was lost', async () => {
  const player = await openExample('Screen with popup');
  const { page } = player;
  const stats = () => page.evaluate(() => ({ ...window.inspect!.screen.renderer.stats }));
  const before = await stats();
  const picture = await page.screenshot();
  // Taking the screenshot must not have caused a frame or an upload, as the counters are compared
  // whole.
  expect(await stats()).toEqual(before);

  await page.evaluate(() => {
    const { canvas } = window.inspect!.screen;
    const card = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    card.loseContext();
    // The lost event arrives later, so listening after loseContext is early enough. WebGL refuses
    // to restore a context until that event has been handled, hence the timeout.
    canvas.addEventListener('webglcontextlost', () => setTimeout(() => card.restoreContext()));
  });
  await expect.poll(async () => (await stats()).frames).toBeGreaterThan(before.frames);
  // The pictures are decoded anew.
  await expect.poll(async () => picture.equals(await page.screenshot())).toBe(true);
});

test('taps find their node in a window of any size', async () => {
  const player = await openExample('Screen controls');
  let taps = 0;
  // The second and the last two have other proportions than the stage of 640 × 1136, so bars
  // remain at the sides or above and below.
  for (const [width, height] of [
    [640, 1136],
    [400, 568],
    [1000, 300],
    [300, 900],
  ] as const) {
    await player.page.setViewportSize({ width, height });
    await player.page.evaluate(() => window.inspect!.idle());
    // The stage is fitted in whole and centred. At 1000 × 300 the scale is 300 / 1136, about
    // 0.264, which leaves 415 pixels at the left and none at the top; the click lands near (445,
    // 59).
    const scale = Math.min(width / 640, height / 1136);
    const [left, top] = [(width - 640 * scale) / 2, (height - 1136 * scale) / 2];
    await player.page.mouse.click(left + 110 * scale, top + 225 * scale);
    taps += 1;
    // The example shows a running count, so a tap that missed or counted double would fail here.
    await player.waitFor(`${taps}`);
  }
});

test('a field takes what it allows, also from an input method', async () => {
  const player = await openExample('Screen controls');
  const { page } = player;
  const typed = () => page.evaluate(() => (document.activeElement as HTMLInputElement).value);
  const keyboard = await page.context().newCDPSession(page);

  await page.mouse.click(200, 420);
  await page.keyboard.type('a1b');
  expect(await typed()).toBe('ab');
  // A composition under way may hold what the field refuses, here an apostrophe and a digit. Both
  // ends of the selection are 7, the length of the text, which puts the cursor behind it.
  await keyboard.send('Input.imeSetComposition', { text: "ni'hao1", selectionStart: 7, selectionEnd: 7 });
  expect(await typed(), 'what is being composed stays as it is').toBe("abni'hao1");
  await keyboard.send('Input.insertText', { text: '你好呀' });
  // The rules apply once the text is committed: of five characters, four remain.
  expect(await typed()).toBe('ab你好');
  await page.keyboard.press('Enter');
  await player.waitFor('ab你好');
  // Enter has taken the focus from the field, and what has it now has no value.
  expect(await typed()).toBeUndefined();
});

/** Reads the page's colours as "#rgb". */
async function colorsOf(page: Page): Promise<(x: number, y: number) => string> {
  const { data, info } = await sharp(await page.screenshot())
    .removeAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  return (x, y) => {
    // Without alpha a pixel takes three bytes, row after row.
    const at = (y * info.width + x) * 3;
    // Dividing by 17 maps 0 to 255 onto one hex digit, 255 to f. Rounding forgives a difference of
    // up to 8 in a channel.
    return `#${Array.from(data.subarray(at, at + 3), (part) => Math.round(part / 17).toString(16)).join('')}`;
  };
}
