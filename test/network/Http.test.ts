/*
 * Runs HttpService against a real local server and checks what its listeners hear. The services
 * write to one shared list, heard, which is emptied before each test, so the order of its entries
 * is the order of the answers. GameConfig.usercenterHost must hold the server's port before a
 * request goes out, which beforeAll sees to. Where a test needs an answer of its own choosing, it
 * replaces host.sendHttp and puts the old function back at the end.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { host, type HttpCall } from '#engine/host';
import { GameConfig } from '#managers/GameConfig';
import { route } from '#server/core/http';
import { type GameServer, startGameServer, until } from '../gameServer';
import { Http } from '#network/Http';
import { HttpService } from '#network/HttpService';

for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});

const heard: unknown[] = [];
const listener = {
  hear: (answer: unknown): void => void heard.push(answer),
  fail: (): never => {
    throw new Error('Nobody expected this.');
  },
};
const echo = new HttpService({ name: 'echo', domain: 'api/echo' }, listener, listener.hear);
const notice = new HttpService({ name: 'notice', domain: 'notice', method: 'get' }, listener, listener.hear);
const broken = new HttpService({ name: 'broken', domain: 'api/echo' }, listener, listener.fail);

route('post', '/api/echo', ['text', 'missing'], (parameters, caller) => ({
  ...parameters,
  origin: caller.origin,
}));
route('get', '/notice', ['serverid'], ({ serverid }) => ({ serverid }));

let server: GameServer;
beforeAll(async () => {
  server = await startGameServer();
  GameConfig.usercenterHost = `localhost:${server.port}`;
});
afterAll(() => server.close());
beforeEach(() => void heard.splice(0));

test('parameters reach the server as they are, and answers come in order', async () => {
  const text = 'a&b=c+d 50% 将军🐎';
  // The listener of this first request throws on its answer. Three more answers are still expected
  // behind it, so a throwing listener must not stop the queue.
  broken.request({ text });
  echo.request({ text });
  notice.request({ serverid: 3 });
  // The answer to these 100,000 characters is expected to be 'echo', the name of the service,
  // which is also what a listener hears when the answer is no JSON or doesn't come at all.
  echo.request({ text: 'x'.repeat(100_000) });
  await until(() => heard.length === 3);
  expect(heard).toEqual([
    { text, missing: '', origin: `http://${GameConfig.usercenterHost}` },
    { serverid: '3' },
    'echo',
  ]);
});

test.for<[string, string | Error, unknown[]]>([
  ['an object', '{"s":0,"result":1}', [{ s: 0, result: 1 }]],
  ['an error code', '{"s":3}', []],
  ['the word "error"', 'error', []],
  ['no JSON', '<html>', ['echo']],
  ['no answer at all', new Error('timeout'), ['echo']],
])('an answer that is %s lets the next request go', async ([, answer, expected]) => {
  const calls: HttpCall[] = [];
  const { sendHttp } = host;
  // The first call gets the answer of the case and later calls get '{}', so the final {} in heard
  // shows that the second request was answered.
  host.sendHttp = async (call) => {
    calls.push(call);
    if (answer instanceof Error && calls.length === 1) throw answer;
    return calls.length === 1 ? String(answer) : '{}';
  };
  echo.request();
  notice.request();
  // The second request is held back until the first has ended, so a single call has gone out by
  // now.
  expect(calls).toHaveLength(1);
  await until(() => heard.length > expected.length);
  expect(heard).toEqual([...expected, {}]);
  expect(calls[1]?.url).toBe(`http://${GameConfig.usercenterHost}/notice?`);
  host.sendHttp = sendHttp;
});

test('nothing comes of a cancelled request, and the next one goes', async () => {
  echo.request({ text: 'under way' });
  echo.request({ text: 'waiting' });
  // Both requests of echo are dropped, the one under way as well as the waiting one, and notice
  // must not be held up by either.
  Http.cancel('echo');
  notice.request({ serverid: 4 });
  await until(() => heard.length > 0);
  expect(heard).toEqual([{ serverid: '4' }]);
});
