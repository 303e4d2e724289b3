/*
 * Runs the page's sockets, requests and downloads against a real server on this machine. One HTTP
 * server serves both sides: some paths misbehave on purpose, all others echo method, content type
 * and body, and the socket server attached to it echoes messages. The tests share both, from the
 * first hook to the last.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { type SocketReports, Unreachable } from '../host';
import { files } from './files';
import { sendHttp } from './HttpRequest';
import { openWebSocket } from './WebSocketClient';

let server: Server;
let sockets: WebSocketServer;
let address: string;

beforeAll(async () => {
  // openWebSocket looks up the global name when it is called, so the stub has to be in place
  // before the first connection.
  vi.stubGlobal('WebSocket', WebSocket);
  server = createServer(async (request, answer) => {
    // Leaves the request open without an answer, so that only the time limit of the caller can end
    // it.
    if (request.url === '/silent') return;
    // Sends headers and four bytes but never ends the answer, so the reader waits for more.
    if (request.url === '/half') return void answer.write('half');
    if (request.url === '/refused') answer.statusCode = 500;
    const body = (await request.toArray()).join('');
    answer.end(`${request.method} ${request.headers['content-type'] ?? 'none'} ${body}`);
  });
  sockets = new WebSocketServer({ server });
  sockets.on('connection', (socket) => {
    socket.on('message', (message: Buffer) =>
      message.toString() === 'bye' ? socket.close() : socket.send(message),
    );
  });
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  address = `localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  sockets.close();
  // The silent and half answers may still hold connections open, and close alone would wait for
  // them.
  server.closeAllConnections();
  server.close();
});

function connect(url: string) {
  const heard: string[] = [];
  const reports: SocketReports = {
    opened: () => heard.push('opened'),
    received: (message) => heard.push(new TextDecoder().decode(message)),
    failed: () => heard.push('failed'),
    closed: () => heard.push('closed'),
  };
  const socket = openWebSocket(url, reports);
  const send = (text: string) => socket.send(new TextEncoder().encode(text));
  // Compares the whole list, so a missing, doubled or misplaced report fails as well.
  const hears = (...expected: string[]) => vi.waitFor(() => expect(heard).toEqual(expected));
  return { socket, send, heard, hears };
}

test('a socket carries bytes both ways and reports that the server closed it', async () => {
  const { send, hears } = connect(`ws://${address}`);
  await hears('opened');
  send('你好');
  await hears('opened', '你好');
  send('bye');
  await hears('opened', '你好', 'closed');
});

test('a socket that was given up reports nothing more', async () => {
  const early = connect(`ws://${address}`);
  // Closed while still connecting: neither the failure nor the close that follows may be reported.
  early.socket.close();
  const open = connect(`ws://${address}`);
  await open.hears('opened');
  open.send('late');
  open.socket.close();
  await vi.waitFor(() => expect(sockets.clients.size).toBe(0));
  expect([early.heard, open.heard]).toEqual([[], ['opened']]);
});

// The first address fails later, through the socket's events; the second makes the constructor
// throw. Both have to give the same two reports in the same order.
test.each(['ws://localhost:1', 'not an address'])('connecting to %s fails and closes', async (url) => {
  await connect(url).hears('failed', 'closed');
});

test('a request gives the text of the answer, or fails on a refusal and when the time is up', async () => {
  const send = (path: string, body?: string, timeout = 30_000) =>
    sendHttp({
      url: `http://${address}${path}`,
      method: body ? 'post' : 'get',
      timeout,
      ...(body && { body }),
    });
  expect(await send('/?a=1')).toBe('GET none ');
  expect(await send('/', 'a=%26')).toBe('POST application/x-www-form-urlencoded;charset=UTF-8 a=%26');
  await expect(send('/refused')).rejects.toThrow('500');
  await expect(send('/silent', undefined, 200)).rejects.toThrow(/time/i);
});

test('a file arrives whole; one that stops half-way is given up as if the server were away', async () => {
  const { fetchFile } = files;
  expect(new TextDecoder().decode(await fetchFile(`http://${address}/`))).toBe('GET none ');
  // Only these two are faked, because the real connection needs the rest of the clock and event
  // loop.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const fetching = vi.spyOn(globalThis, 'fetch');
  const failure = fetchFile(`http://${address}/half`).catch((error: unknown) => error);
  // Waits for the headers, so that the time runs out while the body is read and not during fetch.
  await fetching.mock.results[0]!.value;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await failure).toBeInstanceOf(Unreachable);
  vi.useRealTimers();
});
