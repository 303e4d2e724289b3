/*
 * Runs the whole server on a free port over a temporary folder and checks from outside what it
 * answers to HTTP requests and web sockets. The tests share that one server and its files, so what
 * one of them changes stays for those after it. Two helpers send the requests: one gives back
 * status and headers, the other status and text under chosen headers.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get, request } from 'node:http';
import { connect } from 'node:net';
import { networkInterfaces, tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import type { ServerList } from '#data/ServerList';
import { startServer, type LocalServer } from './main';

const folder = mkdtempSync(join(tmpdir(), 'server-'));
/**
 * Set only in `beforeAll`, so the tables of `test.each`, which are built earlier, can't use its
 * port.
 */
let server: LocalServer;
beforeAll(async () => {
  for (const name of ['page', 'res', 'res-private']) mkdirSync(join(folder, name));
  writeFileSync(join(folder, 'page/index.html'), 'page');
  writeFileSync(join(folder, 'res/Common.1a2b3c4d.webp'), 'picture');
  writeFileSync(join(folder, 'res/version1.json'), '{}');
  // Its folder's name begins like that of the served "res", so comparing mere beginnings of paths
  // would let it out.
  writeFileSync(join(folder, 'res-private/secret.txt'), 'secret');
  server = await startServer({
    port: 0,
    page: join(folder, 'page'),
    resources: join(folder, 'res'),
    stateFile: join(folder, 'state.json'),
  });
});
afterAll(async () => {
  // The state file lies in the folder, so the server has to end before the folder goes.
  await server.close();
  rmSync(folder, { recursive: true });
});

/** Without the tidying that fetch does to addresses. */
const answerTo = (path: string): Promise<unknown[]> =>
  new Promise((done, failed) => {
    get({ port: server.port, path }, (response) => {
      // The body isn't needed, but unread it would hold up the connection.
      response.resume();
      const { 'content-type': type, 'cache-control': cache } = response.headers;
      // Without the missing headers a refusal is just its status, such as [404].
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
  // The file must still be unchanged here; the next line then rewrites it, and the same etag has
  // to bring the full text.
  expect((await again(page.headers.get('etag')!)).status).toBe(304);
  writeFileSync(join(folder, 'page/index.html'), 'new page');
  expect(await (await again(page.headers.get('etag')!)).text()).toBe('new page');
});

// The paths fail in different ways. Reading the address already resolves "..", even as "%2e%2e",
// so "/%2e%2e/state.json" becomes "/state.json", which the page's folder lacks. "%2f" survives
// until decoding, so "../res-private/secret.txt" reaches the lookup in the resources. "%zz" can't
// be decoded at all, hence 400.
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

/**
 * `address` is where the connection goes, while a `host` among the headers is only what the
 * request claims.
 */
const asking = (path: string, headers: Record<string, string>, address = '127.0.0.1') =>
  new Promise<{ status?: number; text: string }>((done, failed) => {
    const method = path.startsWith('/dev/') ? 'POST' : 'GET';
    request({ port: server.port, host: address, path, method, headers }, (response) => {
      let text = '';
      response.on('data', (part: Buffer) => (text += part.toString()));
      response.on('end', () => done({ status: response.statusCode, text }));
    })
      .on('error', failed)
      .end();
  });

// Port 8080 is not the one the server listens on: an origin is held against the Host header.
// Agreement alone isn't enough, as the case with the same foreign name in both shows.
test.each([
  ['this machine', { host: 'localhost:8080' }, 200],
  ['a page of this server', { host: '127.0.0.1:8080', origin: 'http://127.0.0.1:8080' }, 200],
  ['a page of another place', { host: 'localhost:8080', origin: 'https://evil.example' }, 403],
  ['a page without a place', { host: 'localhost:8080', origin: 'null' }, 403],
  ['a picture on a page of another place', { host: 'localhost:8080', 'sec-fetch-site': 'cross-site' }, 403],
  ['another server here', { host: 'localhost:8080', origin: 'http://localhost:3000' }, 403],
  ['a page whose name leads here', { host: 'evil.example:8080', origin: 'http://evil.example:8080' }, 403],
  ['a proxy that tells the name', { host: 'game.example' }, 403],
  ['a proxy that tells the scheme', { host: 'localhost:8080', 'x-forwarded-proto': 'https' }, 403],
  ['a proxy that tells for whom', { host: 'localhost:8080', forwarded: 'for=192.0.2.1' }, 403],
])('whether time passes when %s asks for it', async (_who, headers, status) => {
  expect((await asking('/dev/pass', headers)).status).toBe(status);
  // So does what the page's development server can do on this machine.
  expect((await asking('/__open-in-editor', headers)).status).toBe(status === 200 ? 404 : 403);
});

/**
 * Undefined on a machine without a network, where the next test is skipped.
 */
const elsewhere = Object.values(networkInterfaces())
  .flatMap((addresses) => addresses ?? [])
  .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
test.skipIf(!elsewhere)('who comes from the network lets no time pass, whatever the name', async () => {
  expect((await asking('/dev/pass', { host: 'localhost' }, elsewhere)).status).toBe(403);
});

// Without a port in the Host header the scheme decides: 80 for http, 443 for https. The port that
// the server really listens on must not show up.
test.each([
  [{ host: 'localhost:8080' }, 'http://localhost:8080', 8080],
  [{ host: 'game.example' }, 'http://game.example', 80],
  [{ host: 'game.example', 'x-forwarded-proto': 'https' }, 'https://game.example', 443],
  [{ host: 'game.example:8443', 'x-forwarded-proto': 'https' }, 'https://game.example:8443', 8443],
])('the server list leads back to where it was asked for: %o', async (headers, origin, port) => {
  const { text } = await asking('/serverlist/channel', headers);
  const { dataset } = JSON.parse(text) as { dataset: Required<ServerList['dataset']> };
  expect([dataset.datapath, dataset.prehost]).toEqual([`${origin}/res`, origin]);
  const { hostname } = new URL(origin);
  expect(dataset.data[0]).toMatchObject({ host: hostname, port, chatport: port, ucport: port });
});

test('a web socket that breaks off before it is open ends nothing', async () => {
  const broken = connect(server.port);
  const upgrade = 'GET / HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n';
  // Waits until the request is written out, or the reset could come before the server has anything
  // to upgrade.
  await new Promise((sent) => broken.write(upgrade, sent));
  // A reset, unlike a normal end, raises an error on the server's socket, and one that nobody
  // listens for would end the process.
  broken.resetAndDestroy();
  expect(await answerTo('/')).toContain(200);
});

test('new code of the game takes over the players, and ends the connections that the old one had', async () => {
  const socket = new WebSocket(`ws://localhost:${server.port}`);
  await new Promise((opened) => socket.once('open', opened));
  // Listens before the renewal, since the connection is cut during it and the event would
  // otherwise be missed.
  const closed = new Promise((done) => socket.once('close', done));
  await server.renewGame();
  await closed;
  // The game's own routes answer this path and the page's folder has no such file, so 200 shows
  // that the game is open again.
  expect(await answerTo('/notice/notice')).toContain(200);
});
