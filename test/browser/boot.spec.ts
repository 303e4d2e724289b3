/*
 * Opens the built game in a real browser and checks how the page copes with bad conditions: an
 * absent server, code or files that a newer version has replaced, a page in a folder, and browsers
 * that lack features. Routes change what the page receives, and init scripts change the browser
 * before the page's own code runs. As an init script acts only on the next load, those tests open
 * the game normally first and then reload.
 */
import { expect, test } from 'vitest';
import { arrive, logIn, openLogin } from '../../tools/play';
import { meetAbsentServer, openGame } from './player';

test('the page reaches the login screen although the server is away when code and files are wanted', async () => {
  const { player, server, read } = await meetAbsentServer(['正在重试']);
  const wanted = ['**/code/index*.js', '**/version1.json?*', '**/code/login*.js', '**/JsonLanguage.*.json'];
  const away: string[] = [];
  for (const file of wanted) {
    // Each route works once, so the server leaves at the first request for a file and the repeated
    // one goes through untouched.
    await player.page.route(
      file,
      async (route) => {
        away.push(file);
        await server.leave();
        await route.continue();
      },
      { times: 1 },
    );
  }
  await player.page.goto(`${server.url}?inspect`);
  await expect.poll(read).toContain('切换账号');
  // Sorted, because the order in which the files are asked for does not matter, only that each was
  // held up exactly once.
  expect(away.toSorted()).toEqual(wanted.toSorted());
});

test('who has an older version open, of which code is gone, is led to the new one', async () => {
  const player = await openGame();
  const { page } = player;
  await arrive(player);
  // The code for making a character is loaded only when it is needed, so its absence shows up in
  // the middle of play, after the login.
  await page.route('**/code/createCharacter*.js', (route) => route.fulfill({ status: 404 }));
  const newPage = { status: 200, contentType: 'text/html', body: 'a new version' };
  // The query is cut off, so this answers the plain address of the page, which the game is
  // expected to open after the notice.
  await page.route(page.url().replace(/\?.*/, ''), (route) => route.fulfill(newPage));
  await openLogin(player, 'BtnFast');
  await player.tap('BtnFastLogin');
  await player.tap('已记下');
  await player.waitFor('游戏已更新，请重新进入');
  // The wait is set up together with the tap; begun afterwards, it could miss the load.
  await Promise.all([page.waitForEvent('load'), player.tap('确定')]);
});

test.each([
  ['code that has gone from the server', /code\/index\./],
  ['files of an older version', /version1\.json\?/],
])('a browser that kept a page with %s opens the newest one', async (_, named) => {
  const { page } = await openGame();
  // The browser records how the page was opened: "navigate" for an address, "reload" when the page
  // has loaded itself again.
  const visit = () =>
    page.evaluate(() => performance.getEntriesByType('navigation').map((entry) => entry.toJSON().type));
  const html = await (await page.request.get(page.url())).text();
  await page.goto(page.url());
  await page.waitForFunction(() => window.inspect);
  expect(await visit()).toEqual(['navigate']);
  // Puts a 0 behind the matched part, so "version1.json?" becomes "version1.json?0" and the page
  // names a file that the current version does not have.
  const kept = { contentType: 'text/html', body: html.replace(named, '$&0') };
  // Only the first visit gets the old page. If the reload got it too, the page would never reach
  // the newest version.
  await page.route(page.url(), (route) => route.fulfill(kept), { times: 1 });
  await page.goto(page.url());
  // While the page reloads, evaluate can fail because its context is gone; the empty list makes
  // the poll try again.
  await expect.poll(() => visit().catch(() => [])).toEqual(['reload']);
  await page.waitForFunction(() => window.inspect);
});

test('a page in a folder fetches each file once, from its own folder', async () => {
  const player = await openGame();
  const { page } = player;
  const root = page.url().replace(/\?.*/, '');
  const folder = `${root}folder/`;
  const fetched: string[] = [];
  // The server knows only the root, so each request below the folder is answered with the file
  // from the same place in the root.
  await page.route(`${folder}**`, async (route) =>
    route.fulfill({ response: await route.fetch({ url: route.request().url().replace(folder, root) }) }),
  );
  page.on('request', (request) => {
    if (request.url().includes('/res/')) fetched.push(request.url());
  });
  await page.goto(`${folder}?inspect`);
  await arrive(player);
  // An address outside the folder would mean that the page builds absolute paths.
  expect(fetched.filter((address) => !address.startsWith(folder))).toEqual([]);
  // The set drops duplicates, so the sizes differ as soon as one resource is fetched twice.
  expect(new Set(fetched).size).toBe(fetched.length);
});

test.each([
  ['that has no import maps', () => (HTMLScriptElement.supports = () => false)],
  [
    'without WebGL 2',
    () => {
      const { getContext } = HTMLCanvasElement.prototype;
      HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, kind: string) {
        // Other kinds of context still work, so only WebGL 2 seems to be missing.
        return kind === 'webgl2' ? null : getContext.call(this, kind);
      } as typeof getContext;
    },
  ],
  [
    'whose graphics card refuses the program',
    () => {
      const { shaderSource } = WebGL2RenderingContext.prototype;
      WebGL2RenderingContext.prototype.shaderSource = function (shader) {
        // The text is no valid shader, so compiling fails although the context itself could be
        // had.
        shaderSource.call(this, shader, 'refused');
      };
    },
  ],
])('a browser %s says that it can not show the game', async (_, hinder) => {
  const { page } = await openGame();
  await page.addInitScript(hinder);
  // Waits only until the new document has begun, since the start is not expected to complete here.
  await page.reload({ waitUntil: 'commit' });
  // The message is drawn by a style rule and not as text in the page, so the computed content has
  // to be read. The body stands in while the notice does not exist.
  const words = () =>
    page.evaluate(
      () => getComputedStyle(document.querySelector('#notice') ?? document.body, '::before').content,
    );
  await expect.poll(words).toContain('无法显示本游戏');
});

test('a browser that lacks what came after import maps reaches the home screen', async () => {
  const player = await openGame();
  await player.page.addInitScript(() => {
    const later: [owner: object, names: string[]][] = [
      [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
      [String.prototype, ['at', 'isWellFormed', 'toWellFormed']],
      [Object, ['hasOwn', 'groupBy']],
      [Map, ['groupBy']],
      [Promise, ['withResolvers', 'try']],
      [AbortSignal, ['any', 'timeout']],
      [Crypto.prototype, ['randomUUID']],
      [globalThis, ['structuredClone', 'Iterator']],
    ];
    // Deleting leaves the browser as if it had never had these, so the page must bring its own
    // replacements or do without.
    for (const [owner, names] of later) for (const name of names) Reflect.deleteProperty(owner, name);
  });
  await player.page.reload();
  await arrive(player);
  await logIn(player, 'young001');
  await player.waitFor('挑战');
  expect(player.errors).toEqual([]);
});
