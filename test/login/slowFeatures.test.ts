/*
 * Logs in while the features a login waits for are held back, and checks that nobody reads of a
 * silent server meanwhile. The mock and the case share `features`: `isAwaited` tells that the wait
 * has begun, `arrived` ends it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { timer } from '#engine/Timer';
import { GlobalModel } from '#managers/GlobalModel';
import { SocketConnection } from '#network/SocketConnection';
import { type GameServer, startGameServer, until } from '../gameServer';
import { type Player, startClient } from './client';

const features = vi.hoisted(() => ({ arrived: (): void => {}, isAwaited: false }));
vi.mock('#controls/boot/features', () => ({
  featuresStarted: () =>
    new Promise<void>((done) => Object.assign(features, { arrived: done, isAwaited: true })),
}));

let server: GameServer;
let player: Player;
beforeAll(async () => {
  server = await startGameServer();
  player = await startClient(server);
});
afterAll(() => {
  GlobalModel.instance.stopHeartbeat();
  return server.close();
});

test('who is let in while features still load reads of no silent server', async () => {
  await player.tap('开始游戏');
  await player.tap('BtnAccount');
  await player.type('AccountInput', 'young001');
  await player.type('PasswordInput', 'sanguo01');
  await player.tap('BtnAccountLonin');
  await until(() => features.isAwaited);
  timer.update(15_000);
  // Gives a message set off by the clock several turns to reach the screen.
  for (let time = 0; time < 20; time++) await new Promise(setImmediate);
  // Taken before `arrived` but checked last, so the login is completed even if the check fails.
  const texts = player.texts();
  features.arrived();
  await until(() => SocketConnection.instance.isConnected);
  expect(texts).not.toContain('服务器没有响应，请稍后再试');
});
