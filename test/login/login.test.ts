/*
 * Plays a client against a game server started for these cases, by taps, typed text and what can
 * be read on the screen: logging in, making a character and coming back after a lost connection.
 * One server and one player are shared, so the cases depend on their order, and a case leaves
 * screen, alerts and connection as the next one needs them. Trouble is made by replacing
 * `host.sendHttp` for a while or by switches on `player.wire`. Timeouts are reached by moving
 * `timer` on instead of waiting.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { FontStage } from '#engine/LoaderFonts';
import { host } from '#engine/host';
import { storage } from '#engine/Storage';
import { secrets } from '#engine/StorageSecrets';
import { timer } from '#engine/Timer';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { CreateCharacterModel } from '#modules/createCharacter/CreateCharacterModel';
import type { LoginModel } from '#modules/login/LoginModel';
import { SocketChatConnection } from '#network/SocketChatConnection';
import { SocketConnection } from '#network/SocketConnection';
import { PlatformManager } from '#platform/PlatformManager';
import { charactersOf } from '../../tools/resources/fonts';
import { type GameServer, startGameServer, until } from '../gameServer';
import { type Player, startClient } from './client';

/**
 * `vi.mock` is moved above the imports, so the function it hands out has to be hoisted as well. It
 * resolves at once unless a case gives it another promise.
 */
const { featuresStarted } = vi.hoisted(() => ({ featuresStarted: vi.fn(() => Promise.resolve()) }));
vi.mock('#controls/boot/features', () => ({ featuresStarted }));

let server: GameServer;
let player: Player;
beforeAll(async () => {
  server = await startGameServer();
  player = await startClient(server);
});
afterAll(() => {
  // The heartbeat stops first, so that it doesn't run on against a closed server.
  GlobalModel.instance.stopHeartbeat();
  return server.close();
});

/**
 * Sends the form and returns without waiting for a verdict; the callers check with `sees` or
 * `until` what came of it.
 */
async function logIn(account: string, password: string): Promise<void> {
  await player.tap('开始游戏');
  await player.tap('BtnAccount');
  await player.type('AccountInput', account);
  await player.type('PasswordInput', password);
  await player.tap('BtnAccountLonin');
}

/** Longer than the client waits for anything on the way in. */
const waitInVain = (): void => timer.update(15_000);

test('a wrong password is refused in words', async () => {
  await logIn('young001', 'sanguo02');
  await player.sees('账号或密码错误');
});

// Each row holds the end of the title, the answer, and what has to pass before the client gives
// up: a rejection shows at once, while the error code needs the clock moved on.
test.for([
  ['can’t be reached', () => Promise.reject(new Error('refused')), () => {}],
  ['answers with a mere error code', () => Promise.resolve('{"s":3}'), waitInVain],
] as const)('a user centre that %s leaves a message and a working button', async ([, answer, wait]) => {
  const working = host.sendHttp;
  const asked = vi.fn(answer);
  host.sendHttp = asked;
  await logIn('young001', 'sanguo01');
  await until(() => asked.mock.calls.length > 0);
  // Lets the client take in the answer before the clock moves.
  await new Promise(setImmediate);
  wait();
  await player.sees('服务器没有响应，请稍后再试');
  expect(player.isWaiting).toBe(false);
  host.sendHttp = working;
  // The refusal in words proves that the button works and the server is reached again, without
  // leaving the login screen.
  await logIn('young001', 'sanguo02');
  await player.sees('账号或密码错误');
});

test('a login waits for no more than the notice that is under way', async () => {
  const { sendHttp } = host;
  let giveUp = (): void => {};
  let answer: (() => void) | undefined;
  const asked: (string | undefined)[] = [];
  host.sendHttp = (call) =>
    new Promise((done, fail) => {
      // Keeps the last word of the path without the query: a call ending in `/notice?a=1` is noted
      // as `notice`.
      asked.push(/\w+(?=\?|$)/.exec(call.url)?.[0]);
      // The notice hangs until `giveUp`, and the login isn't even passed on to the server before
      // `answer`; other calls go straight through.
      if (call.url.includes('/notice?')) giveUp = () => fail(new Error('timeout'));
      else if (call.url.endsWith('normalLogin')) answer = () => done(sendHttp(call));
      else done(sendHttp(call));
    });
  await player.tap('ChannelButton');
  await player.tap('RecomServerBtn');
  await logIn('young001', 'sanguo02');
  // Nine seconds for the notice and nine for the login make 18, more than the 15 of `waitInVain`.
  // The login gets through because its time isn't counted together with that of the notice.
  timer.update(9000);
  giveUp();
  await until(() => answer !== undefined);
  // One notice and one login: the login used the request already under way instead of asking for a
  // second notice.
  expect(asked).toEqual(['notice', 'normalLogin']);
  timer.update(9000);
  answer!();
  await player.sees('账号或密码错误');
  host.sendHttp = sendHttp;
});

test('who is let in while features still load waits for them', async () => {
  const { wire, alerts } = player;
  let arrived = (): void => {};
  // `mockReset` also forgets earlier calls, which would satisfy the `until` below at once.
  featuresStarted.mockReset().mockReturnValueOnce(new Promise((done) => (arrived = done)));
  await logIn('young001', 'sanguo01');
  await until(() => featuresStarted.mock.calls.length > 0);
  const toast = vi.spyOn(speaker, 'toast');
  waitInVain();
  expect(toast).not.toHaveBeenCalled();
  toast.mockRestore();
  // Has to be set before `arrived`: the login then ends at an unreachable server, and the player
  // stays on the login screen for the next case.
  wire.url = 'ws://localhost:1';
  arrived();
  await until(() => alerts.length > 0);
  // Left in the list, this alert would be taken for one of the next case.
  alerts.splice(0);
  wire.url = undefined;
});

// The last number counts the sockets opened until the message appears: a refused connection is
// tried four times in all, one that is cut or silent just once.
test.for([
  ['refuses connections', { url: 'ws://localhost:1' }, 4],
  ['hangs up', { isCut: true }, 1],
  ['stays silent', { isSilent: true }, 1],
] as const)('a game server that %s leaves a message and a working button', async ([, trouble, attempts]) => {
  const { wire, alerts } = player;
  const opened = wire.sockets.length;
  Object.assign(wire, trouble);
  await logIn('young001', 'sanguo01');
  // A refused connection sends nothing, so there the alert ends the wait. A silent server can be
  // timed out only once something has been sent to it.
  await until(() => wire.sent > 0 || alerts.length > 0);
  if (wire.isSilent) waitInVain();
  await until(() => alerts.length > 0);
  expect(alerts.splice(0)).toMatchObject([{ text: '与服务器的连接已断开，请重新连接' }]);
  expect(wire.sockets.length - opened).toBe(attempts);
  expect(player.isWaiting).toBe(false);
  // `sent` has to go back to 0 too, or the next row would take old traffic for its own.
  Object.assign(wire, { url: undefined, isCut: false, isSilent: false, sent: 0 });
  await logIn('young001', 'sanguo02');
  await player.sees('账号或密码错误');
});

test('a game server that stays away leaves the choice of another one', async () => {
  const { wire } = player;
  const opened = wire.sockets.length;
  wire.url = 'ws://localhost:1';
  await logIn('young001', 'sanguo01');
  for (let time = 0; time < 2; time++) await player.confirm();
  // Two rounds of the four attempts counted above: 8 sockets.
  expect(wire.sockets.length - opened).toBe(2 * 4);
  wire.url = undefined;
  await player.tap('ChannelButton');
  await player.tap('RecomServerBtn');
  // Each server has a notice of its own.
  await player.tap('好的');
});

test('a notice keeps players out until the operator takes it back', async () => {
  const { sendHttp } = host;
  let notice = '{"result":1,"content":"维护中","reward":"0#1"}';
  // `notice` is read at each call, so assigning it below changes what the client hears next.
  host.sendHttp = (call) => (call.url.includes('/notice?') ? Promise.resolve(notice) : sendHttp(call));
  await player.tap('ChannelButton');
  await player.tap('RecomServerBtn');
  await player.tap('好的');
  await player.tap('开始游戏');
  await player.sees('维护中');
  await player.tap('好的');
  // This isn't JSON, and the client reports it like a server that gives no answer.
  notice = '<html>';
  await player.tap('开始游戏');
  await player.sees('服务器没有响应，请稍后再试');
  notice = '{"result":0}';
  await player.tap('开始游戏');
  await player.tap('BtnAccount');
  // Closes the login window again, so that the next case can start from the button behind it.
  await player.tap('点击空白处关闭');
  host.sendHttp = sendHttp;
});

test('a closed server leaves the way into another one open, even if that has no notice', async () => {
  const { sendHttp } = host;
  // Puts the client where a closed server leaves it. As the request for a new notice fails,
  // choosing another server has to be enough to get rid of the old one.
  DataManager.Notice = { content: '维护中', reward: '0#1' };
  host.sendHttp = (call) =>
    call.url.includes('/notice?') ? Promise.reject(new Error('timeout')) : sendHttp(call);
  await player.tap('ChannelButton');
  await player.tap('RecomServerBtn');
  await player.tap('开始游戏');
  await player.tap('BtnAccount');
  await player.tap('点击空白处关闭');
  host.sendHttp = sendHttp;
});

test('who has closed the login of a channel can open it again', async () => {
  const channel = GameConfig.LOGIN_PLATFORM;
  GameConfig.LOGIN_PLATFORM = 'tolvina_ad';
  const open = vi.spyOn(PlatformManager.instance, 'Login').mockImplementation(() => {});
  // The second tap comes at the same moment and must not open a second login; three seconds later
  // a tap counts again.
  for (let tap = 0; tap < 2; tap++) await player.tap('开始游戏');
  expect(open).toHaveBeenCalledTimes(1);
  timer.update(3000);
  await player.tap('开始游戏');
  expect(open).toHaveBeenCalledTimes(2);
  // Lets the pause after the last tap run out, so that the first tap of the next case counts.
  timer.update(3000);
  GameConfig.LOGIN_PLATFORM = channel;
});

/** Letters that could be read already and come only with the fonts of later stages. */
async function lettersAhead(...stages: FontStage[]): Promise<string[]> {
  player.texts();
  // `text` and `brush` are checked apart, as a letter may be there in one and still be to come in
  // the other.
  const hands = Object.entries(player.letters) as ['text' | 'brush', Set<string>][];
  const ahead = hands.map(async ([hand, read]) => {
    const letters = await charactersOf(hand);
    const there = stages.map((stage) => letters[stage]).join('');
    // A letter found in any of the given stages is fine. Spaces and control characters are left
    // out, since they sort no higher than ' '.
    return [...read].filter((letter) => !there.includes(letter) && letter > ' ');
  });
  return (await Promise.all(ahead)).flat();
}

test('a guest makes a character and enters the game, also over a lost connection', async () => {
  await player.tap('开始游戏');
  await player.tap('BtnFast');
  expect(await lettersAhead('login')).toEqual([]);
  await player.tap('BtnFastLogin');
  // This device can't keep the password.
  await until(() => player.alerts.length > 0);
  expect(player.alerts[0]!.text).toMatch(/^账号：guest\d+\n密码：\w{6}$/);
  await player.confirm();

  for (let tap = 0; tap < 2; tap++) await player.tap('PlotFrame');
  await player.type('InputNickname', '关 羽');
  await player.tap('确定');
  await player.sees('名字不能包含空格和标点符号');
  await player.type('InputNickname', '关羽');
  for (const nobody of ['0', '123456']) {
    await player.type('InputRecommendNumber', nobody);
    await player.tap('确定');
    await player.sees('推荐人编号不存在');
  }
  await player.type('InputRecommendNumber', '');
  await player.tap('确定');
  for (let tap = 0; tap < 2; tap++) await player.tap('PlotFrame');
  await player.tap('谋士');

  // The connection breaks in the middle of making the character, and the steps below have to go on
  // from there.
  player.wire.sockets.at(-1)!.hangUp();
  await player.confirm();
  await until(() => SocketConnection.instance.isConnected && !player.isWaiting);
  // The server falls silent at the moment when the home screen opens, whose code is there already.
  await ModuleManager.registerModule('HangupThree', (tasks) => speaker.load(tasks));
  GlobalModel.instance.once('EnterGameRequestCompleteEvent', player, () => {
    player.wire.isSilent = true;
    // Whom the tutorial leads would be asked to start again.
    DataManager.userValue.step_point = 0;
  });

  // Somebody takes the name after it was checked.
  const maker = ModuleManager.getModuleByName('CreateCharacter')!.model as CreateCharacterModel;
  // Bound before the spy is set, so it still leads to the real method.
  const create = maker.doCreateCharacter.bind(maker);
  // The first attempt goes out with an empty nickname, whereupon the player is asked for a name
  // again; the second one passes through unchanged.
  vi.spyOn(maker, 'doCreateCharacter').mockImplementationOnce((character) =>
    create({ ...character, nickname: '' }),
  );
  await player.tap('踏入乱世');
  await player.type('InputNickname', '关云长');
  await player.tap('确定');
  await player.tap('踏入乱世');
  await player.tap('跳过剧情');
  await player.sees('主城');
  // The request has to be on its way before its time runs out, and the server may speak again only
  // after that.
  await until(() => player.isWaiting);
  waitInVain();
  player.wire.isSilent = false;
  await player.sees('第1关');
  expect(await lettersAhead('login', 'home')).toEqual([]);
  const { userValue } = DataManager;
  expect(userValue).toMatchObject({ nickname: '关云长', sex: 1, level: 1 });
  expect(DataManager.getHeroByPid(userValue.hpid)?.heroValue?.id).toBe(10412);
  expect(player.isWaiting).toBe(false);
  await until(() => SocketChatConnection.instance.isConnected);
  expect(DataManager.nearChannelJson).toEqual({ 23: 1, defaultServer: 23 });
});

test('a lost connection leads back into the game and changes nothing else', async () => {
  // Emptied first, so that filling it anew on the way back would show.
  DataManager.nearChannelJson = {};
  await comeBack();
  expect([DataManager.nearChannelJson, player.isWaiting]).toEqual([{}, false]);
});

test('a player who reads of the lost connection when it is back already can go on', async () => {
  player.wire.url = 'ws://localhost:1';
  GlobalModel.instance.disAndReConnect();
  await until(() => player.alerts.length > 0);
  player.wire.url = undefined;
  await comeBack();
  // The alert belongs to the attempt that failed; answering it late must not harm the connection
  // made since.
  await player.confirm();
  expect([player.isWaiting, SocketConnection.instance.isConnected]).toEqual([false, true]);
});

/**
 * Listens before it cuts the connection, so the event can't be missed. If the game isn't entered,
 * the promise stays open and the case runs into its time limit.
 */
function comeBack(): Promise<unknown> {
  const { instance } = GlobalModel;
  const isBack = new Promise((done) =>
    instance.once('EnterGameRequestCompleteEvent', {}, done as () => void),
  );
  instance.disAndReConnect();
  return isBack;
}

test('an account that is refused on the way back has to log in anew', async () => {
  const login = ModuleManager.getModuleByName('Login')!;
  // Changes the key in the client alone, so that the login on the way back is turned down.
  Object.assign((login.model as LoginModel).accountValue, { privateKey: 'outdated' });
  GlobalModel.instance.disAndReConnect();
  await until(() => player.alerts.length > 0);
  expect(player.alerts).toMatchObject([{ text: '网络不稳定，请重新进入游戏' }]);
  expect(player.isWaiting).toBe(false);
});

test('passwords lie in the storage only in protected form', () => {
  // Six characters fit the password of the guest, not the eight of 'sanguo01', so this depends on
  // the guest case having run.
  expect(secrets.getItem('VZ_Login_PassWord')).toMatch(/^\w{6}$/);
  expect(storage.getItem('VZ_Login_PassWord')).toBeUndefined();
});
