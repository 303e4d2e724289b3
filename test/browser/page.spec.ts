/*
 * Runs small scripts against the engine's sources in a real browser. One Vite server and one
 * browser serve the whole file, while run makes a new context for each call, so storage and the
 * permission to play sound start afresh. Scripts report through `log` into `heard`, which lives in
 * the test and therefore survives a reload of the page.
 */
import type { AddressInfo } from 'node:net';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createServer, type ViteDevServer } from 'vite';
import { launchBrowser } from '../../tools/browser';
import { root } from '../../tools/resources/project';

let vite: ViteDevServer;
let browser: Browser;
beforeAll(async () => {
  // Port 0 lets the system choose a free one. Without watching and hot updates, an edited source
  // can't reload a page in the middle of a test.
  vite = await createServer({ root, logLevel: 'error', server: { port: 0, watch: null, hmr: false } });
  await vite.listen();
  browser = await launchBrowser();
});
afterAll(async () => {
  await browser.close();
  await vite.close();
});

/** Opens a page that runs only this script; `log` in it tells the test what happened. */
async function run(script: string): Promise<{ page: Page; heard: string[] }> {
  const { port } = vite.httpServer!.address() as AddressInfo;
  const page = await (await browser.newContext()).newPage();
  const heard: string[] = [];
  // This has to come before the page is opened, because the script may log as soon as it runs.
  await page.exposeFunction('log', (text: unknown) => heard.push(String(text)));
  // Just the document itself is answered here; its imports go on to Vite.
  await page.route('**/script.html', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<body style="height: 100vh"><script type="module">
        import { installPage } from '/src/engine/page/index.ts';
        await installPage();
        ${script}
      </script>`,
    }),
  );
  await page.goto(`http://localhost:${port}/script.html`);
  return { page, heard };
}

test('music that was started too early begins with the first tap, and so do sounds', async () => {
  // The script builds two seconds of silence: 16000 samples of 8 bits at 8000 per second, each
  // 128, the middle of the range. 0x10001 fills two fields of 16 bits at once, format 1 and one
  // channel.
  const { page, heard } = await run(`
    import { sound } from '/src/engine/Sound.ts';
    import { host } from '/src/engine/host.ts';
    const samples = 16000;
    const wav = new Uint8Array(44 + samples).fill(128);
    wav.set(new TextEncoder().encode('RIFF____WAVEfmt '));
    new Uint32Array(wav.buffer, 4, 1)[0] = 36 + samples;
    new Uint32Array(wav.buffer, 16, 4).set([16, 0x10001, 8000, 8000]);
    new Uint16Array(wav.buffer, 32, 2).set([1, 8]);
    wav.set(new TextEncoder().encode('data'), 36);
    new Uint32Array(wav.buffer, 40, 1)[0] = samples;

    HTMLMediaElement.prototype.play = new Proxy(HTMLMediaElement.prototype.play, {
      apply(play, element) {
        const playing = play.call(element);
        playing.then(() => log('music'), () => log('refused'));
        return playing;
      },
    });
    AudioBufferSourceNode.prototype.start = () => log('sound');
    // A busy machine may take longer than sounds wait for.
    performance.now = () => 0;
    sound.playMusic(URL.createObjectURL(new Blob([wav])));
    host.playSound(wav.buffer);
    // Two buttons, one in the other, sound as one.
    for (const button of [1, 2]) addEventListener('pointerdown', () => host.playSound(wav.buffer));
  `);
  await expect.poll(() => heard).toEqual(['refused']);
  await page.mouse.click(50, 50);
  // Sorted, since music and sound may start in either order. Three calls of playSound, one before
  // the tap and two during it, come to one start.
  await expect.poll(() => heard.toSorted()).toEqual(['music', 'refused', 'sound']);
});

test('a screen on which nothing really moves rests until it is touched', async () => {
  // The replaced requestAnimationFrame keeps the latest callback, and the loop calls it by hand 60
  // times, 1/60 s apart, so that a second passes without waiting.
  const { heard } = await run(`
    import { Screen } from '/src/engine/page/Screen.ts';
    import { Stage } from '/src/engine/Stage.ts';
    import { Tween } from '/src/engine/Tween.ts';
    let frame;
    globalThis.requestAnimationFrame = (next) => void (frame = next);
    const stage = new Stage(640, 1136);
    await new Screen({ stage, background: '#000000' }).ready;
    let time = performance.now();
    const framesOfASecond = () => {
      let frames = 0;
      stage.addEventListener('frame', stage, () => (frames += 1));
      for (let turn = 0; turn < 60; turn++) frame((time += 1000 / 60));
      stage.removeEventListeners();
      return frames;
    };
    dispatchEvent(new PointerEvent('pointermove', { isPrimary: true }));
    log(framesOfASecond());
    time += 10_000;
    log(framesOfASecond());
    Tween.to(stage, { alpha: 0 }, 5000);
    log(framesOfASecond());
  `);
  // Just touched, the stage has a frame on all 60 turns; ten seconds later on 20, one turn in
  // three. The tween lasts 5000 ms, longer than the measured second, and brings back 60.
  await expect.poll(() => heard).toEqual(['60', '20', '60']);
});

test('secrets can be read again after the page was reloaded', async () => {
  const { page, heard } = await run(`
    import { secrets } from '/src/engine/StorageSecrets.ts';
    log(secrets.getItem('password'));
    secrets.setItem('password', 'hunter2');
    await secrets.stored;
    log('stored');
  `);
  await expect.poll(() => heard).toEqual(['undefined', 'stored']);
  await page.reload();
  // The script runs again from its start, so its first line now reads what the earlier run stored.
  await expect.poll(() => heard).toEqual(['undefined', 'stored', 'hunter2', 'stored']);
});
