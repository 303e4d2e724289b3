/*
 * Lets two devices enter with the same character and checks that the first is told, disconnected
 * and replaced. The first device is the client's own SocketConnection, and the second is a bare
 * WebSocket, because the client has a single shared connection. What the first one hears goes into
 * one list, whose order is the result of the test.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Empty, named, request } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import { writeFrame } from '#data/frame';
import { ActionResult } from '#data/messages/common';
import { SocketConnection } from '#network/SocketConnection';
import { SocketService } from '#network/SocketService';
import { handle, handleEntry } from '#server/core/handlers';
import type { Player } from '#server/core/state';
import { type GameServer, startGameServer, until } from '../gameServer';

const { enter, purse } = named({
  enter: request(9200, 1, Empty, ActionResult),
  purse: request(9200, 2, Empty, ActionResult),
});
let player: Player | undefined;
// The player is created on the first entry and used again on the second, which makes the second
// device take over the same character.
handleEntry(enter, (_request, session) => session.enter((player ??= session.world.addPlayer())));
handle(purse, (_request, owner) => ({ gold: owner.id }));

let server: GameServer;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  server = await startGameServer();
});
afterAll(() => server.close());

test('a character is asked for only by the device that entered last', async () => {
  const heard: string[] = [];
  const hear = ({ result, msg, gold }: ActionResult): unknown => heard.push(`${result} ${gold ?? msg}`);
  const [entering, asking] = [enter, purse].map((address) => new SocketService(address, heard, hear));
  new SocketService(global.pushOtherDeviceLogin, heard, hear);
  SocketConnection.instance.once('close', heard, () => heard.push('closed'));

  await server.connect();
  // The same question is asked before and after entering. The first is refused with a request to
  // log in, and the other gets the id of the player as gold.
  for (const service of [asking, entering, asking]) service!.request();
  await until(() => heard.length === 3);

  const other = new WebSocket(`ws://localhost:${server.port}`);
  other.on('open', () => other.send(writeFrame({ ...enter, sn: 1, time: 0, body: new Uint8Array() })));
  await until(() => heard.includes('closed'));
  expect(heard).toEqual([
    'false 请先登录',
    'true ',
    `true ${player?.id}`,
    'true 您的账号已在其他设备登录',
    'closed',
  ]);
  // The end of the first connection must not clear the session, which by now belongs to the second
  // device. Closing that one does.
  expect(player?.session).toBeDefined();
  other.close();
  await until(() => player?.session === undefined);
});
