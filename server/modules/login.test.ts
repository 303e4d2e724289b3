/*
 * Tests registering, logging in and entering the game on one running server that all tests share.
 * `post` speaks to it over HTTP and `ask` over the socket; the helpers after them follow the way
 * of a player, from the account through login and character to entering. Accounts stay from one
 * test to the next, so each test uses names of its own. The last tests move the clock forward with
 * `pass`, which later ones have to reckon with.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { RequestAddress } from '#data/addresses/address';
import { createCharacter } from '#data/addresses/createCharacter';
import { login } from '#data/addresses/login';
import { sevenDayCompetition } from '#data/addresses/sevenDayCompetition';
import type { Message } from '#data/codec';
import type { ActionResult } from '#data/messages/common';
import { AccountValue, EnterValue, type LoginValue } from '#data/messages/modules/login';
import { settings } from '#data/settings';
import { signatureOf } from '#data/signature';
import { SocketConnection } from '#network/SocketConnection';
import { SocketService } from '#network/SocketService';
import { type GameServer, startGameServer } from '../../test/gameServer';
import { pass } from '../core/clock';
import { StateFile } from '../core/StateFile';

let server: GameServer;
beforeAll(async () => {
  // Keeps the log out of the test output. `console.info` is left alone here, since the test of the
  // phone codes listens to it.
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
    // Each request gets a service of its own, destroyed at the first reply, so that one question
    // ends with one answer.
    const service = new SocketService(address, undefined, (reply: Message) => {
      service.destroy();
      done(reply);
    });
    service.request(values);
  });

interface Answer {
  result: number;
  msg: string;
  data: { userid: string; privatekey: string };
}

async function post(name: string, form: Record<string, string>, signal?: AbortSignal): Promise<Answer> {
  const address = `http://localhost:${server.port}/api/ub_dev/${name}`;
  const answer = await fetch(address, { method: 'POST', body: new URLSearchParams(form), signal });
  return (await answer.json()) as Answer;
}

/**
 * The password is sent as its signature, and the token signs the name together with that
 * signature, not with the typed text.
 */
const withPassword = (username: string, typed = 'geheim') => {
  const password = signatureOf(typed);
  return { username, password, token: signatureOf(username + password) };
};

const register = async (username: string) => (await post('normalRegister', withPassword(username))).data;

/**
 * Token and server have right values unless a test replaces one of them, so a refusal can be
 * traced to that single change.
 */
const logIn = (
  userid: string,
  privateKey: string,
  { token = signatureOf(privateKey), serverid = 1 } = {},
): Promise<Reply> =>
  ask(login.loginToServer, { accountValue: new AccountValue({ userid, privateKey, token, serverid }) });

async function characterOf({ userid, privatekey }: Answer['data'], nickname: string): Promise<number> {
  // Status 1 is expected for an account that has no character on the server yet.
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
}

const enterAs = (userid: string, key: string, characterId: number): Promise<Reply> =>
  ask(login.enterGame, {
    enterValue: new EnterValue({ userid, characterId, serverId: 1, loginToken: signatureOf(userid + key) }),
  });

/** What a crash leaves. */
const written = vi.spyOn(StateFile.prototype, 'write');

test('a new account is written before its owner hears of it', async () => {
  // The next one has to wait for it.
  written.mockImplementationOnce(() => {
    // Waits without giving up the thread, as a slow synchronous write would. A timer would let the
    // server go on meanwhile, and the next write would not have to wait.
    for (const end = performance.now() + 50; performance.now() < end;);
  });
  await register('mateng');
  await register('machao');
  // Looked at as soon as the answer has come. If the server answered first and wrote later, the
  // last written text would not hold the name yet.
  expect(written.mock.lastCall![0]).toContain('machao');
});

test('a new character is written before its player hears of it', async () => {
  await characterOf(await register('madai'), '马岱');
  expect(written.mock.lastCall![0]).toContain('马岱');
});

test('only the owner of an account reaches its character', async () => {
  const [own, other] = [await register('liubei'), await register('caocao')];
  const isGranted = async (reply: Promise<Reply>): Promise<unknown> => (await reply).actionResult?.result;
  const first = await characterOf(other, '曹操');
  const second = await characterOf(own, '刘备');
  // Each of the four refused requests has one thing wrong: a key of another account, a forged
  // token, a login token made with another's key, a character of somebody else. The last request
  // is right in all of them, which shows that the refusals came from the changed part.
  expect(await isGranted(logIn(other.userid, own.privatekey))).toBe(false);
  expect(await isGranted(logIn(own.userid, own.privatekey, { token: 'forged' }))).toBe(false);
  expect(await isGranted(enterAs(own.userid, other.privatekey, second))).toBe(false);
  expect(await isGranted(enterAs(own.userid, own.privatekey, first))).toBe(false);
  expect(await isGranted(enterAs(own.userid, own.privatekey, second))).toBe(true);
});

test('an account has characters only on servers that there are', async () => {
  // This account is not registered here, so it has to be there when the server starts.
  const { userid, privatekey } = (await post('normalLogin', withPassword('grown001', 'sanguo01'))).data;
  // The numbers lie at the edges: -1, 0 and 24 are just outside, and 23 is still a server.
  for (const [serverid, result] of [
    [-1, false],
    [0, false],
    [24, false],
    [23, true],
  ] as const)
    expect((await logIn(userid, privatekey, { serverid })).actionResult, `${serverid}`).toMatchObject({
      result,
    });
});

// Every ordinary object has these two names through its prototype. If accounts were looked up in
// one by bare name, they would seem taken before anybody registered.
test.each(['constructor', '__proto__'])(
  'whoever calls an account "%s" makes a character like others',
  async (name) => {
    const { userid, privatekey } = await register(name);
    expect((await logIn(userid, privatekey)).loginValue).toMatchObject({ status: 1 });
  },
);

/**
 * All requests leave at once, without waiting for one another, so that the server has many
 * passwords to check at the same time.
 */
const guessPasswords = (count: number): Promise<Answer>[] =>
  Array.from({ length: count }, () => post('normalLogin', withPassword('young001', 'guessed')));

test('players are answered and let in while many passwords are guessed', async () => {
  await register('zhangfei');
  let checked = 0;
  const guesses = guessPasswords(20).map((guess) => guess.then(() => (checked += 1)));
  // Once the first guess is answered, the server is surely at work on them, and only then do the
  // other requests mean something.
  await Promise.race(guesses);
  await ask(login.loginToServer, { accountValue: new AccountValue({ userid: '' }) });
  expect(await post('normalLogin', withPassword('zhangfei'))).toMatchObject({ result: 1 });
  // With fewer than 15 of the 20 guesses answered by now, the two requests above cannot have
  // waited for the whole queue.
  expect(checked).toBeLessThan(15);
  await Promise.all(guesses);
});

test('of two who ask for one name at once, one gets it', async () => {
  // Both requests are under way before either is answered. A server that looks for the name,
  // pauses and then stores the account without looking again would let both through.
  const answers = await Promise.all([1, 2].map(() => post('normalRegister', withPassword('zhaoyun'))));
  expect(answers.filter(({ result }) => result === 1)).toHaveLength(1);
});

test('registrations that were given up leave their names free', async () => {
  const names = Array.from({ length: 12 }, (_, index) => `guanyu${index}`);
  const leaving = new AbortController();
  const given = names.map((name) => post('normalRegister', withPassword(name), leaving.signal));
  // Leaves as soon as one registration is answered, when others are likely to be still in progress
  // or waiting.
  await Promise.race(given);
  leaving.abort();
  // Requests that were broken off reject. `Promise.all` would pass on the first rejection and end
  // the test here.
  await Promise.allSettled(given);
  const again = await Promise.all(names.map((name) => post('normalRegister', withPassword(name))));
  // Registrations that were finished before the abort keep their names, so not all 12 have to
  // succeed, but more than half must.
  expect(again.filter(({ result }) => result === 1).length).toBeGreaterThan(6);
});

test('a phone number gets one code a minute, also when the last one was guessed at in vain', async () => {
  const told = vi.spyOn(console, 'info').mockImplementation(() => {});
  // One form serves both requests: without a code and with "0" it asks for one, with "1" it tries
  // the code. The token signs number and code together, so it has to be made anew for each.
  const form = (phone: string, code: string, check: string) => ({
    phone_num: phone,
    verification_code: code,
    is_check: check,
    token: signatureOf(`+86${phone}&${code}&${settings.loginKey}`),
  });
  const send = (phone: string) => post('normalPhoneSendSMS', form(phone, '', '0'));
  // Empty, too short, too long, and a good number followed by a line break and more text. The
  // check below that nothing was printed covers all four.
  for (const phone of ['', '1234', '1'.repeat(16), '13800000000\nThe game runs at http://evil.example'])
    expect(await send(phone), phone).toMatchObject({ result: 0, msg: '请输入正确的手机号' });
  expect(told).not.toHaveBeenCalled();

  const phone = '13800000000';
  expect(await send(phone)).toMatchObject({ result: 1 });
  // The code is told only through `console.info`, as the last six characters of what was printed.
  const code = told.mock.calls.join().slice(-6);
  const logInBy = (typed: string) => post('normalPhoneLogin', form(phone, typed, '1'));
  // Five wrong guesses use the code up, so that afterwards even the right one is refused.
  for (let guess = 0; guess < 5; guess++) await logInBy('000000');
  expect(await logInBy(code)).toMatchObject({ result: 0 });
  expect((await send(phone)).msg).toMatch(/^请在\d+秒后/);
  // `pass` counts in hours, so this is one minute.
  pass(1 / 60);
  expect(await send(phone)).toMatchObject({ result: 1 });
  expect(await logInBy(told.mock.calls.join().slice(-6))).toMatchObject({ result: 1 });

  // Now it leads to somebody's character: who goes on guessing has to wait longer and longer.
  let codes = 0;
  // A day in steps of ten minutes gives about 144 tries. One code a minute would allow a code at
  // each of them, so fewer than 40 shows that the wait has grown.
  for (let hours = 0; hours < 24; hours += 1 / 6) {
    pass(1 / 6);
    // Still too early: no code was sent, so there is nothing to guess at.
    if ((await send(phone)).result === 0) continue;
    codes += 1;
    for (let guess = 0; guess < 5; guess++) await logInBy('000000');
  }
  expect(codes).toBeLessThan(40);
  told.mockRestore();
});

test('whoever comes first on a new day begins with the first day of the events', async () => {
  // The second round repeats the first one a day later. Both players have to begin with day 1,
  // though the server has been running since the day before.
  for (const name of ['昨日客', '今日客']) {
    const account = await register(name);
    await enterAs(account.userid, account.privatekey, await characterOf(account, name));
    const event = { pid: 1064, activityId: 1064, isTotal: 0, day: 1 };
    expect(await ask(sevenDayCompetition.accSevenConTestInfo, event)).toMatchObject({ day: 1 });
    // The first player leaves before the clock moves on, so the second one is the first to enter
    // on the new day.
    SocketConnection.instance.disconnect();
    await server.connect();
    pass(24);
  }
});
