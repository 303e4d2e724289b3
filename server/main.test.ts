import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { startServer, type LocalServer } from './main';

const folder = mkdtempSync(join(tmpdir(), 'server-'));
let server: LocalServer;
beforeAll(async () => {
  for (const name of ['page', 'res', 'res-private']) mkdirSync(join(folder, name));
  writeFileSync(join(folder, 'page/index.html'), 'page');
  writeFileSync(join(folder, 'res/Common.1a2b3c4d.webp'), 'picture');
  writeFileSync(join(folder, 'res/version1.json'), '{}');
  writeFileSync(join(folder, 'res-private/secret.txt'), 'secret');
  server = await startServer({
    port: 0,
    page: join(folder, 'page'),
    resources: join(folder, 'res'),
    stateFile: join(folder, 'state.json'),
  });
});
afterAll(async () => {
  await server.close();
  rmSync(folder, { recursive: true });
});

/** Without the tidying that fetch does to addresses. */
const answerTo = (path: string): Promise<unknown[]> =>
  new Promise((done, failed) => {
    get({ port: server.port, path }, (response) => {
      response.resume();
      const { 'content-type': type, 'cache-control': cache } = response.headers;
      done([response.statusCode, type, cache].filter((value) => value !== undefined));
    }).on('error', failed);
  });

test('page and resources come with their type, and versioned ones for good', async () => {
  expect(await answerTo('/?inspect')).toEqual([200, 'text/html; charset=utf-8', 'no-cache']);
  expect(await answerTo('/res/version1.json')).toEqual([200, 'application/json; charset=utf-8', 'no-cache']);
  expect(await answerTo('/res/Common.1a2b3c4d.webp')).toEqual([
    200,
    'image/webp',
    'public, max-age=31536000, immutable',
  ]);
});

test('what may change is sent again only when it has', async () => {
  const page = await fetch(server.url);
  const again = (etag: string) => fetch(server.url, { headers: { 'if-none-match': etag } });
  expect((await again(page.headers.get('etag')!)).status).toBe(304);
  writeFileSync(join(folder, 'page/index.html'), 'new page');
  expect(await (await again(page.headers.get('etag')!)).text()).toBe('new page');
});

test.each([
  ['/res/../res-private/secret.txt', 404],
  ['/res/..%2fres-private%2fsecret.txt', 404],
  ['/%2e%2e/state.json', 404],
  ['/res/', 404],
  ['/res/version1.json%00.png', 404],
  ['/res/%zz', 400],
])('nothing outside its folders is served: %s', async (path, status) => {
  expect(await answerTo(path)).toEqual([status]);
});

test('a web socket that breaks off before it is open ends nothing', async () => {
  const broken = connect(server.port);
  const upgrade = 'GET / HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n';
  await new Promise((sent) => broken.write(upgrade, sent));
  broken.resetAndDestroy();
  expect(await answerTo('/')).toContain(200);
});

test('new code of the game takes over the players, and ends the connections that the old one had', async () => {
  const socket = new WebSocket(`ws://localhost:${server.port}`);
  await new Promise((opened) => socket.once('open', opened));
  const closed = new Promise((done) => socket.once('close', done));
  await server.renewGame();
  await closed;
  expect(await answerTo('/notice/notice')).toContain(200);
});
