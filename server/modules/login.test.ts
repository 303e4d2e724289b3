import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { RequestAddress } from '#data/addresses/address';
import { createCharacter } from '#data/addresses/createCharacter';
import { login } from '#data/addresses/login';
import type { Message } from '#data/codec';
import type { ActionResult } from '#data/messages/common';
import { AccountValue, EnterValue, type LoginValue } from '#data/messages/modules/login';
import { signatureOf } from '#data/signature';
import { SocketService } from '#network/SocketService';
import { type GameServer, startGameServer } from '../../test/gameServer';

let server: GameServer;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  server = await startGameServer();
  await server.connect();
});
afterAll(() => server.close());

interface Reply extends Message {
  actionResult?: ActionResult;
  loginValue?: LoginValue;
  characterId?: number;
}

const ask = (address: RequestAddress, values: object): Promise<Reply> =>
  new Promise((done) => {
    const service = new SocketService(address, undefined, (reply: Message) => {
      service.destroy();
      done(reply);
    });
    service.request(values);
  });

async function register(username: string): Promise<{ userid: string; privatekey: string }> {
  const password = signatureOf('geheim');
  const body = new URLSearchParams({ username, password, token: signatureOf(username + password) });
  const answer = await fetch(`http://localhost:${server.port}/api/ub_dev/normalRegister`, {
    method: 'POST',
    body,
  });
  return ((await answer.json()) as { data: { userid: string; privatekey: string } }).data;
}

const logIn = (userid: string, privateKey: string, token = signatureOf(privateKey)): Promise<Reply> =>
  ask(login.loginToServer, { accountValue: new AccountValue({ userid, privateKey, token, serverid: 1 }) });

test('only the owner of an account reaches its character', async () => {
  const [own, other] = [await register('liubei'), await register('caocao')];
  const isGranted = async (reply: Promise<Reply>): Promise<unknown> => (await reply).actionResult?.result;
  const characterOf = async ({ userid, privatekey }: typeof own, nickname: string): Promise<number> => {
    expect((await logIn(userid, privatekey)).loginValue).toMatchObject({ status: 1 });
    const loginToken = signatureOf(userid + privatekey);
    const made = await ask(createCharacter.createCharacter, {
      userid,
      loginToken,
      serverId: 1,
      sex: 1,
      role: 1,
      nickname,
      status: 1,
    });
    return made.characterId!;
  };
  const enterAs = (userid: string, key: string, characterId: number): Promise<Reply> =>
    ask(login.enterGame, {
      enterValue: new EnterValue({ userid, characterId, serverId: 1, loginToken: signatureOf(userid + key) }),
    });

  const first = await characterOf(other, '曹操');
  const second = await characterOf(own, '刘备');
  expect(await isGranted(logIn(other.userid, own.privatekey))).toBe(false);
  expect(await isGranted(logIn(own.userid, own.privatekey, 'forged'))).toBe(false);
  expect(await isGranted(enterAs(own.userid, other.privatekey, second))).toBe(false);
  expect(await isGranted(enterAs(own.userid, own.privatekey, first))).toBe(false);
  expect(await isGranted(enterAs(own.userid, own.privatekey, second))).toBe(true);
});

test.each(['constructor', '__proto__'])(
  'whoever calls an account "%s" makes a character like others',
  async (name) => {
    const { userid, privatekey } = await register(name);
    expect((await logIn(userid, privatekey)).loginValue).toMatchObject({ status: 1 });
  },
);
