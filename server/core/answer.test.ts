/*
 * Puts requests through `answer` without a network and checks what they leave in players' records.
 * `enter` gives a new player a session over a stub socket, which has to happen before `ask` can
 * encode a request, answer it for that session and decode the reply. The session's own receiving
 * is bypassed, and with it the saving and red dots around a request.
 */
import { addresses } from '#data/addresses';
import type { RequestAddress } from '#data/addresses/address';
import { battle } from '#data/addresses/battle';
import { global } from '#data/addresses/global';
import type { Field, Message, MessageClass, Values } from '#data/codec';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import type { WebSocket } from 'ws';
import { randomOf } from '../fight/random';
import { openGame } from '../game';
import { startGrownPlayer } from '../players/grownPlayer';
import { answer } from './answer';
import { handlerOf } from './handlers';
import { profileOf } from './profile';
import { Session } from './Session';
import { type Player, World } from './state';

const folder = mkdtempSync(join(tmpdir(), 'answer-'));
const world = new World();
/**
 * `on` drops its listeners, so no message, pong or close arrives; zero `bufferedAmount` keeps
 * `#send` from terminating the socket.
 */
const socket = { on() {}, send() {}, close() {}, bufferedAmount: 0 } as unknown as WebSocket;

beforeAll(() => openGame(join(folder, 'none.json')));
afterAll(() => rmSync(folder, { recursive: true }));

function enter(): Player {
  const player = world.addPlayer();
  startGrownPlayer(player);
  new Session(socket, world).enter(player);
  return player;
}

function ask<Request extends Message, Reply extends Message>(
  player: Player,
  { dest, cmd, request, reply }: RequestAddress<Request, Reply>,
  values: Values<Request>,
): Reply {
  // Encoding makes the values take the same form as on the wire. A refusal doesn't throw here: it
  // returns as a reply whose result is false.
  const body = new request(values).encode();
  return reply.decode(answer({ dest, cmd, sn: 1, time: 0, body }, player.session!));
}

/** Numbers and texts in a player's records that no request may bring about. */
const nonsense = (value: unknown, path = ''): string[] => {
  // -1 hides an entry.
  const lowest = path.startsWith('/profile/ext_icon/') ? -1 : 0;
  // NaN and Infinity fail this range, too. A gold of -5 would be listed as `/profile/gold: -5`.
  if (typeof value === 'number') return value >= lowest && value < 2 ** 31 ? [] : [`${path}: ${value}`];
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([name, inner]) => nonsense(inner, `${path}/${name}`));
};

test('odd requests break nothing, and take nothing from other players', () => {
  // `answer` catches what a handler throws and still replies, so a breakdown is looked for in the
  // console.
  const failed = vi.spyOn(console, 'error');
  const [player, other] = [enter(), enter()];
  const random = randomOf(1);
  const pick = <Value>(from: readonly Value[]): Value => from[Math.floor(random() * from.length)]!;

  const own = [101, 102, 103, 150, 200, 300, 400];
  const numbers = [0, 1, 2, 3, 4, 5, 6, 12, 99, -1, 2 ** 31 - 1, -(2 ** 31), other.id, 12071, 30101, 661_001];
  const texts = ['', '0', '12', '-1', '0.5', 'NaN', '1e308', 'constructor', '101,1.5|102,9', '1#102,103'];
  // Fits the value to the field's kind and goes down into nested messages; a type that contained
  // itself would never end. Repeated fields get two values, picked separately.
  const valueOf = ({ kind, type }: Field): unknown =>
    kind === 'message'
      ? oddOf(type!)
      : kind === 'string'
        ? pick(texts)
        : pick(random() < 0.5 ? own : numbers);
  const oddOf = (type: MessageClass): Message =>
    new type(
      Object.fromEntries(
        type.fields.map((field) => [
          field.member,
          field.label === 'repeated' ? [valueOf(field), valueOf(field)] : valueOf(field),
        ]),
      ),
    );

  // Addresses without a handler give undefined here and drop out, as do entry requests, which
  // expect a session instead of a player.
  const requests = Object.values(addresses)
    .flatMap((table): object[] => Object.values(table))
    .filter((address): address is RequestAddress => 'request' in address)
    .filter(({ dest, cmd }) => handlerOf(dest, cmd)?.isEntry === false);
  // The one thing that anybody may leave with others.
  ask(player, global.getFriendAdd, { characterId: other.id });
  // A deep copy, which later changes to the records can't reach. What the friend request left is
  // already in it.
  const before = JSON.parse(JSON.stringify(other.records)) as { contacts?: object; profile: object };
  // Anybody may ask for friendship, and raid what others build.
  Object.assign(before.contacts ?? {}, { applications: expect.any(Array) as unknown });
  // These matchers replace the copied values: the content may differ, but the entry must be there.
  Object.assign(before, { altars: expect.any(Object) as unknown, veins: expect.any(Object) as unknown });
  // Red dots also tell what others have done for the guild, and so does what it has built on this day.
  Object.assign(before.profile, { ext_icon: expect.any(Array) as unknown });
  Object.assign(before, { constructionReached: expect.any(Object) as unknown });
  for (let round = 0; round < 40; round++)
    for (const address of requests) ask(player, address, oddOf(address.request));
  expect(failed.mock.calls).toEqual([]);
  expect(nonsense(player.records)).toEqual([]);
  // Compares only what the copy holds; entries that were added since don't count.
  expect(other.records).toMatchObject(before);
});

test.each<[string, (player: Player) => unknown]>([
  ['a guard who is fought', (player) => ask(player, global.mapFight, { mapPid: 102 })],
  ['a package that is sold once', (player) => buy(player, '12', 30, 1067)],
  [
    "a level's gift",
    (player) => {
      ask(player, global.getUpgradeGift, {});
      buy(player, '12', 330_302);
    },
  ],
])('%s pays once, however often it is asked for', (_what, act) => {
  // Heroes earn by the second meanwhile.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const gainAfter = (times: number): number[] => {
    const player = enter();
    const { silver, gold } = profileOf(player);
    for (let time = 0; time < times; time++) act(player);
    ask(player, battle.skipBattle, {});
    return [profileOf(player).silver - silver, profileOf(player).gold - gold];
  };
  // Without this, an act that pays nothing would pass the next check with zeros on both sides.
  expect(gainAfter(1)).not.toEqual([0, 0]);
  expect(gainAfter(3)).toEqual(gainAfter(1));
});

const buy = (player: Player, chargeId: string, params: number, pid = 0): unknown =>
  ask(player, global.recharge, { chargeId, money: 30, params, pid });

test('who enters with another character leaves the first one', () => {
  const [first, second] = [enter(), enter()];
  const connection = first.session!;
  // This closes the older session of `second`, which clears `second.session` before this
  // connection is put there.
  connection.enter(second);
  expect([first.session, second.session, connection.player]).toEqual([undefined, connection, second]);
});
