/*
 * Logs a phone in through the screen of a client with a server of its own: a malformed number and
 * a wrong code are refused, the right code lets the player in, and a second login needs no code.
 */
import { afterAll, beforeAll, test, vi } from 'vitest';
import { ModuleManager } from '#managers/ModuleManager';
import { type GameServer, startGameServer, until } from '../gameServer';
import { type Player, startClient } from './client';

let server: GameServer;
let player: Player;
beforeAll(async () => {
  server = await startGameServer();
  player = await startClient(server);
});
afterAll(() => server.close());

/** Whoever runs the server reads the code out. */
const codeSent = (): string | undefined =>
  /\d{6}$/.exec(vi.mocked(console.info).mock.calls.map(String).at(-1) ?? '')?.[0];

test('a phone logs in by a code, and the next time without one', async () => {
  await player.tap('开始游戏');
  await player.type('PhoneNum', '23812345678');
  await player.tap('获取验证码');
  await player.sees('请输入正确的手机号');
  await player.type('PhoneNum', '13812345678');
  await player.tap('获取验证码');
  await player.sees(/\d秒后重发/);

  await player.type('Verification', '000000');
  await player.tap('PhoneLogin');
  await player.sees('验证码错误或已过期');
  // The wrong code before hasn't used up the right one.
  await player.type('Verification', codeSent()!);
  await player.tap('PhoneLogin');
  await player.sees('点击继续');

  ModuleManager.openByClass('Login', undefined, true, false, false);
  await player.tap('开始游戏');
  await player.sees('138****5678');
  await player.tap('PhoneLogin');
  // The login screen has to go first, so that the text below speaks for the second login.
  await until(() => !player.texts().includes('开始游戏'));
  await player.sees('点击继续');
});
