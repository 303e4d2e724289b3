/*
 * Drives a Stall model over a real connection to a local server and checks the order of answers,
 * the handling of purchases, the waiting bar and the life of the socket. The server's handlers
 * write to asked and the client's to heard, and both lists start empty in each test, behind a
 * fresh connection. Client time is moved by hand with timer.update, while real replies arrive only
 * when a test awaits. Many tests end with settle, which waits until the replies to earlier
 * requests are in.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { named, push, request } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import { ActionResult } from '#data/messages/common';
import { AccountValue, loginToServerRequest } from '#data/messages/modules/login';
import { ShopBuyRequest, ShopBuyResponse } from '#data/messages/shop';
import { host, type SocketReports } from '#engine/host';
import { timer } from '#engine/Timer';
import { Model } from '#framework/Model';
import { speakThrough } from '#framework/speaker';
import { handleEntry, refuse } from '#server/core/handlers';
import { type GameServer, startGameServer, until } from '../gameServer';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { Response } from '#network/Response';
import { SocketConnection } from '#network/SocketConnection';
import { SocketManager } from '#network/SocketManager';

/**
 * No handler is set here for unknown and closed, and the server answers such requests with a
 * refusal. look and greet are marked bar: false, so settle, which uses look, can run in the middle
 * of the tests of the waiting bar.
 */
const stall = named({
  buy: request(7000, 1, ShopBuyRequest, ShopBuyResponse, { costs: true }),
  look: request(7000, 2, ShopBuyRequest, ShopBuyResponse, { bar: false }),
  greet: request(7000, 3, loginToServerRequest, ActionResult, { bar: false }),
  gold: push(7000, 4, ActionResult),
  unknown: request(7000, 5, ShopBuyRequest, ActionResult),
  closed: request(7000, 6, ShopBuyRequest, ActionResult),
  alarm: push(7000, 7, ActionResult),
});

/** What the server was asked, and what the client heard, in order. */
let asked: string[] = [];
let heard: string[] = [];
for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});

// A request is noted before it can be refused, so asked counts refusals too. The push meant to
// follow the reply is ordered first and still arrives last: for num 3 the client hears 'gold 97',
// 'bought 2: 3', 'gold 1'.
handleEntry(stall.buy, ({ id, num }, session) => {
  asked.push(`buy ${id}`);
  if (num > 9) refuse('太多了');
  session.pushAfterReply(stall.gold, { gold: 1 });
  session.push(stall.gold, { gold: 100 - num });
  return { bnum: num };
});
// The handler returns nothing, and the client still gets its reply, which settle relies on.
handleEntry(stall.look, ({ id }) => void asked.push(`look ${id}`));
handleEntry(stall.greet, () => {
  throw new Error('The server is out of tea.');
});

class Stall extends Model {
  override initialize(): void {
    // The third argument is called in place of onBuy when a reply to this address can't be
    // decoded.
    this.register(stall.buy, this.onBuy, this.onUnreadable);
    this.register(stall.look, this.onLook);
    this.register(stall.gold, this.onGold);
    this.register(stall.greet, this.onResult);
    this.register(stall.unknown, this.onResult);
    this.register(global.heartbeat, this.onHeartbeat);
  }
  onBuy({ actionResult, bnum }: ShopBuyResponse, bought?: ShopBuyRequest): void {
    heard.push(`bought ${bought?.id}: ${actionResult?.result ? bnum : actionResult?.msg}`);
    // The entry is written before the throw, so a test can see that the reply arrived and also
    // what happens after a handler has failed.
    if (bought?.id === 13) throw new Error('Nobody expected this.');
  }
  onUnreadable(): void {
    heard.push('unreadable');
  }
  onLook(_reply: ShopBuyResponse, seen?: ShopBuyRequest): void {
    heard.push(`saw ${seen?.id}`);
  }
  onGold({ gold }: ActionResult): void {
    heard.push(`gold ${gold}`);
  }
  onResult({ result, msg }: ActionResult): void {
    heard.push(`${result} ${msg}`);
  }
  onHeartbeat(answer: unknown): void {
    heard.push(`heartbeat ${String(answer)}`);
  }
}

let server: GameServer;
const model = new Stall();
const connection = SocketConnection.instance;

beforeAll(async () => {
  server = await startGameServer();
  model.initialize();
});
afterAll(() => server.close());

beforeEach(async () => {
  // A new connection also frees purchases that an earlier test left unanswered. The lists are
  // replaced only once it stands, so they hold nothing from before.
  connection.disconnect();
  await server.connect();
  asked = [];
  heard = [];
});

/** All that was sent before has been answered when this comes back. */
async function settle(): Promise<void> {
  // Replies come in the order of the requests, so once 'saw 0' is the last entry, the replies to
  // what was sent earlier are in. Its own traces are then taken off both lists, which is why no
  // test may use id 0 with look for itself.
  model.request(stall.look, { id: 0, type: 0, num: 0 });
  await until(() => heard.at(-1) === 'saw 0');
  heard.pop();
  asked.pop();
}

test('a reply comes with its request, behind what it pushes and ahead of what follows it', async () => {
  model.request(stall.look, { id: 1, type: 0, num: 0 });
  model.request(stall.buy, { id: 2, num: 3, type: 0 });
  await settle();
  expect(heard).toEqual(['saw 1', 'gold 97', 'bought 2: 3', 'gold 1']);
});

test('every request is answered, refusals with a reason', async () => {
  model.request(stall.buy, { id: 1, num: 10, type: 0 });
  model.request(stall.greet, { accountValue: new AccountValue() });
  model.request(stall.unknown, { id: 0, type: 0, num: 0 });
  model.request(global.heartbeat);
  await settle();
  // A refusal, a handler that throws and a missing handler each lead to an answer with result
  // false, and the client isn't left waiting.
  expect(heard).toEqual([
    'bought 1: 太多了',
    'false 服务器出错 greet (7000-3)',
    'false 服务器没有处理请求 7000-5',
    'heartbeat 1',
  ]);
});

// Each case ends the block on an equal purchase in another way. Of three equal requests the second
// is dropped, because the first is still open, and the third goes out after the block has ended,
// so the server is asked twice.
test.for([
  ['its reply', (): unknown => settle()],
  ['a new connection', async () => (connection.disconnect(), server.connect())],
  ['15 seconds', (): void => timer.update(15_000)],
] as const)('a purchase is sent once until %s allows it again', async ([, free]) => {
  const purchase = { id: 1, type: 0, num: 1 };
  model.request(stall.buy, purchase);
  model.request(stall.buy, purchase);
  await free();
  model.request(stall.buy, purchase);
  // Twice, for one that waits behind the other.
  await settle();
  await settle();
  expect(asked.filter((request) => request === 'buy 1')).toHaveLength(2);
});

test('what waited behind a purchase without an answer is forgotten with it', async () => {
  for (const id of [1, 2]) model.request(stall.buy, { id, type: 0, num: 1 });
  // Nothing is awaited since the requests, so no real reply can come in before the time-out.
  // Purchase 2, which waited behind purchase 1, is dropped with it and isn't sent late, and
  // purchase 3 finds the way free.
  timer.update(15_000);
  expect(model.isAsking(stall.buy)).toBe(false);
  model.request(stall.buy, { id: 3, type: 0, num: 1 });
  await settle();
  await settle();
  expect(asked).toEqual(['buy 1', 'buy 3']);
});

test('an answer that cannot be read ends its request, too', async () => {
  const purchase = { id: 1, type: 0, num: 1 };
  model.request(stall.buy, purchase);
  const numberInPlaceOfTheResult = Uint8Array.of(0x08, 0x01);
  // SocketManager.sn still holds the number of the request just made, so this response is taken
  // for its reply. No await stands in between, so it comes ahead of the real one.
  SocketManager.callback(
    new Response({ ...stall.buy, sn: SocketManager.sn, time: 0, body: numberInPlaceOfTheResult }),
  );
  expect(heard).toEqual(['unreadable']);
  model.request(stall.buy, purchase);
  await settle();
  expect(asked).toEqual(['buy 1', 'buy 1']);
});

test.for([
  ['a fraction', stall.buy, { id: 1, type: 0, num: 0.5 }],
  ['no number', stall.look, { id: Number.NaN, type: 0, num: 0 }],
  ['nothing in place of a text', stall.greet, { accountValue: {} }],
] as const)('a request with %s fails where it is made, and nothing else', async ([, address, values]) => {
  // The error must reach the caller before anything is sent. After settle both lists are still
  // empty, so the server wasn't asked and no handler was called.
  expect(() => model.request(address.name, values)).toThrow();
  timer.update(500);
  await settle();
  expect([asked, heard]).toEqual([[], []]);
});

test('another purchase waits for the answer to the first', async () => {
  // Purchases that differ are queued, not dropped: each goes out after the answer to the one
  // before, so the three arrive in their order.
  for (const id of [1, 2, 3]) model.request(stall.buy, { id, type: 0, num: 1 });
  await until(() => heard.includes('bought 3: 1'));
  expect(heard.filter((line) => line.startsWith('bought'))).toEqual([
    'bought 1: 1',
    'bought 2: 1',
    'bought 3: 1',
  ]);
  expect(asked).toEqual(['buy 1', 'buy 2', 'buy 3']);
});

describe('the waiting bar', () => {
  beforeAll(() =>
    speakThrough({
      showWaiting: () => void heard.push('waiting'),
      hideWaiting: () => void heard.push('done'),
      reconnect: () => void heard.push('reconnect'),
    }),
  );
  // A bar that is still showing, or about to, would otherwise reach into the next test.
  afterEach(() => LoadServiceBar.instance.Hide());

  test('comes half a second after the last request, and gives up 15 seconds later', () => {
    model.request(stall.unknown, { id: 1, type: 0, num: 0 });
    // The second request, at 300 ms, starts the half second anew, so the bar comes at 800 ms and
    // not at 500. The 15 seconds then count from the moment it shows.
    timer.update(300);
    model.request(stall.unknown, { id: 2, type: 0, num: 0 });
    timer.update(499);
    expect(heard).toEqual([]);
    timer.update(1);
    expect(heard).toEqual(['waiting']);
    timer.update(14_999);
    expect(heard).toEqual(['waiting']);
    timer.update(1);
    expect(heard).toEqual(['waiting', 'reconnect']);
  });

  test('gives up at once over a lost connection', () => {
    connection.disconnect();
    model.request(stall.buy, { id: 1, type: 0, num: 0 });
    // The bar still takes its half second to come, but with no connection it asks for a new one at
    // once and doesn't wait 15 seconds.
    timer.update(500);
    expect(heard).toEqual(['waiting', 'reconnect']);
  });

  test('goes with the first answer, though its handler throws', async () => {
    model.request(stall.buy, { id: 13, type: 0, num: 0 });
    timer.update(500);
    await settle();
    // Time for the bar to give up passes here, and no 'reconnect' may follow, as the bar was
    // hidden. 'done' stands between the reply and 'gold 1', so hiding it doesn't wait for the push
    // that comes after the reply.
    timer.update(15_000);
    expect(heard).toEqual(['waiting', 'gold 100', 'bought 13: 0', 'done', 'gold 1']);
  });

  test('goes with the first of two answers, but the player waits for the other and what it brings along', async () => {
    const { instance } = LoadServiceBar;
    const numbers = [1, 2].map((id) => {
      model.request(stall.unknown, { id, type: 0, num: 0 });
      // The number has to be read straight after each request, since the next request replaces it.
      return SocketManager.sn;
    });
    // The replies are handed in directly. After the first, isAwaiting stays true past 500 ms
    // because the second request is open. After the second it stays true for 499 ms more, which
    // leaves room for what the reply brings along, and ends with the next millisecond.
    const awaited = numbers.map((sn) => {
      SocketManager.callback(new Response({ ...stall.unknown, sn, time: 0, body: new Uint8Array() }));
      timer.update(499);
      const before = instance.isAwaiting;
      timer.update(1);
      return [before, instance.isAwaiting];
    });
    expect(awaited).toEqual([
      [true, true],
      [true, false],
    ]);
    // The server's real replies to these numbers are still to come, and they shouldn't run into
    // the next test.
    await settle();
  });

  const wish = { id: 1, type: 0, num: 0 };
  // The first case hands in a push, which carries the number 0, and so runs the handler registered
  // below. The second asks quietly and passes the same function for both outcomes.
  test.for([
    [
      'a push',
      () => SocketManager.callback(new Response({ ...stall.alarm, sn: 0, time: 0, body: new Uint8Array() })),
    ],
    [
      'what was asked quietly',
      (ask: () => void) =>
        LoadServiceBar.instance.quietly(() => model.askServer(stall.closed, wish, ask, ask)),
    ],
  ] as const)('stays away from what follows from %s', async ([, begin]) => {
    // An ordinary request made inside the handler, with a full second passing there, would
    // normally bring the bar. It must stay away here, because no action of the player led to the
    // request.
    const ask = vi.fn(() => {
      model.request(stall.unknown, wish);
      timer.update(1000);
    });
    model.register(stall.alarm, ask);
    begin(ask);
    timer.update(1000);
    await until(() => ask.mock.calls.length > 0);
    expect(heard).not.toContain('waiting');
    await settle();
  });

  test('stays for the player while what was asked quietly is answered', async () => {
    const answered = vi.fn();
    LoadServiceBar.instance.quietly(() => model.askServer(stall.closed, wish, answered, answered));
    model.request(stall.unknown, wish);
    const { sn } = SocketManager;
    // The ordinary request was made last and holds the current number, so the quiet one before it
    // has sn - 1. Its answer must not take away the wait of the other, and the bar comes 500 ms
    // later as usual.
    SocketManager.callback(new Response({ ...stall.closed, sn: sn - 1, time: 0, body: new Uint8Array() }));
    expect(answered).toHaveBeenCalled();
    timer.update(500);
    expect(heard).toEqual(['waiting']);
    await settle();
  });

  test('comes late for what was asked quietly, and finds the connection lost', () => {
    const ask = (): void => LoadServiceBar.instance.quietly(() => model.request(stall.unknown, wish));
    ask();
    timer.update(3000);
    // Some screens look again every few seconds.
    ask();
    // A quiet request brings the bar after 5 seconds, counted from the first one: 3000 + 1999 =
    // 4999 ms is too early, and one more millisecond shows it. Asking again at 3000 ms doesn't
    // start the wait anew, nor does asking at 5000 ms put off the 'reconnect' 15 seconds later.
    timer.update(1999);
    expect(heard).toEqual([]);
    timer.update(1);
    ask();
    timer.update(15_000);
    expect(heard).toEqual(['waiting', 'reconnect']);
  });

  test('waits for whoever showed it without a time-out', () => {
    // With false the bar has no time-out, so 20 seconds bring no 'reconnect' and it stays until
    // Hide.
    LoadServiceBar.instance.Show(false);
    timer.update(20_000);
    LoadServiceBar.instance.Hide();
    expect(heard).toEqual(['waiting', 'done']);
  });
});

test('only the current socket is listened to, and its end is reported once', async () => {
  const opened: SocketReports[] = [];
  const { openSocket } = host;
  // The reports of each socket are kept, so that the test can raise events on a socket that has
  // already been replaced.
  host.openSocket = (url, reports) => {
    opened.push(reports);
    return openSocket(url, reports);
  };
  for (const event of ['connect', 'close', 'error']) {
    connection.addEventListener(event, event, () => heard.push(event));
  }
  // This disconnect isn't reported: the first entry expected in heard is 'connect'. The second
  // connect then replaces the first socket while it is still opening.
  connection.disconnect();
  connection.connect();
  connection.connect();
  await until(() => connection.isConnected);
  const [dropped, current] = opened;
  // Events of the replaced socket must neither change isConnected nor reach the listeners, even
  // when it claims to have opened, failed and closed.
  dropped!.opened();
  dropped!.failed();
  dropped!.closed();
  expect(connection.isConnected).toBe(true);
  current!.closed();
  // A second end of the same socket adds no second 'close'.
  current!.closed();
  expect(connection.isConnected).toBe(false);
  expect(heard).toEqual(['connect', 'close']);

  // This attempt is expected to fail, and a failure is reported as one 'error' without a 'close'
  // behind it.
  connection.connect('localhost', 1);
  await until(() => heard.length > 2);
  expect(heard.slice(2)).toEqual(['error']);
  connection.removeEventListeners();
  host.openSocket = openSocket;
});

test('numbers start again at 1 before they leave 31 bits', () => {
  // The next number is 2,147,483,646. The one after it would be 2^31 - 1, and 1 is given in its
  // place, so 0, the number used for pushes, is skipped.
  SocketManager.sn = 2_147_483_645;
  expect([SocketManager.buildSN(), SocketManager.buildSN()]).toEqual([2_147_483_646, 1]);
});
