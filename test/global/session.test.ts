/*
 * Plays a client against a game server in the same process and cuts, silences or doubles its
 * connection to see how it gets back into the game. The tests share one server, one player and one
 * list of sockets and run in order: a test that loses the connection enters again before it ends,
 * and the one with the second device comes last because it leaves the client out. Game time moves
 * through timer.update, so 15 seconds of silence cost no waiting, while answers come over sockets
 * and have to be awaited.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { global } from '#data/addresses/global';
import { writeFrame } from '#data/frame';
import { host, type Socket } from '#engine/host';
import { timer } from '#engine/Timer';
import { type Alert, speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { SocketConnection } from '#network/SocketConnection';
import type { Player } from '#server/core/state';
import { fights } from '#server/fights';
import { startNewPlayer } from '#server/players/newPlayer';
import { loadContent } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { wire } from '../wire';
import { after, enter, enterGame, game } from './player';

let server: GameServer;
let player: Player;
const heard: string[] = [];
const alerts: Alert[] = [];
const reload = vi.fn();

/** All connections that the client has opened. */
const sockets: Socket[] = [];

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await loadContent();
  server = await startGameServer();
  // The original function is taken out before host.openSocket is replaced; calling host.openSocket
  // inside the wrapper would call the wrapper itself without end.
  const { openSocket } = host;
  host.openSocket = (url, reports) => {
    const socket = openSocket(url, reports);
    sockets.push(socket);
    return socket;
  };
  host.reload = reload;
  speakThrough({
    showWaiting: () => void heard.push('waiting'),
    hideWaiting: () => void heard.push('done'),
    alert: (alert) => void alerts.push(alert),
  });
  await server.connect();
  player = await enterGame((created) => startNewPlayer(created, { nickname: '少年', sex: 1, role: 1 }));
});
afterAll(() => {
  game.stopHeartbeat();
  return server.close();
});
beforeEach(() => {
  // Emptied in place, because the handlers given to speakThrough hold these very arrays. The wire
  // is opened again too, in case a test failed while it was silent.
  heard.splice(0);
  alerts.splice(0);
  wire.isSilent = false;
});

/** A request stays unanswered until the client gives the connection up. */
function waitInVain(): void {
  // 15.5 seconds of game time pass over the request; afterwards the callers find isConnected
  // false.
  game.doPlayerTitle();
  timer.update(500);
  timer.update(15_000);
}

// A closed socket reports its end and silence reports nothing, yet both must lead to the same way
// back. at(-1) is the socket opened last, the one in use.
test.for([
  ['ended', (): void => sockets.at(-1)!.close()],
  ['fell silent', (): void => void (wire.isSilent = true)],
] as const)('after the connection %s the game is entered again without a word', async ([, fail]) => {
  // Counted before the failure, so that the difference at the end holds only new sockets: exactly
  // one attempt.
  const opened = sockets.length;
  fail();
  waitInVain();
  expect(heard).toEqual(['waiting']);
  expect(SocketConnection.instance.isConnected).toBe(false);
  // Answers must flow again before the next timer step, or the new connection would meet the same
  // silence.
  wire.isSilent = false;
  await after('EnterGameRequestCompleteEvent', () => timer.update(500));
  expect(heard).toEqual(['waiting', 'done']);
  expect([alerts, game.isReConnect, sockets.length - opened]).toEqual([[], true, 1]);
  await after('playerTitleSuccessEvent', () => game.doPlayerTitle());
  expect(player.session).toBeDefined();
});

test('what is on display is asked for anew when midnight has passed', () => {
  const refresh = vi.spyOn(ModuleManager, 'refresh').mockImplementation(() => {});
  // Only Date is replaced; the sockets still need the real timers.
  vi.useFakeTimers({ toFake: ['Date'] });
  const beat = (hours: number): void => {
    // Hours past 23 run over into the next day: 24 is midnight and 25 is one o'clock on the 24th.
    vi.setSystemTime(new Date(2026, 11, 23, hours));
    game.startHeartbeat();
    game.doHearBeat();
  };
  // The beat at noon makes the 23rd the known day, and what it caused is cleared. Of the beats
  // that follow, only the step from 23 to 24 changes the date, hence one refresh.
  beat(12);
  refresh.mockClear();
  const ask = vi.spyOn(game, 'request');
  for (const hours of [23, 24, 25]) beat(hours);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(ask).toHaveBeenCalledWith(global.getPuList);
  ask.mockRestore();
  vi.useRealTimers();
  refresh.mockRestore();
});

test('a fight whose record was lost with the connection is offered again', async () => {
  // Silenced before the fight starts, so that no news of it reaches the client. The key comes back
  // later as the content of the event.
  wire.isSilent = true;
  const enemy = { nickname: '山贼', heroes: [{ id: 10412, level: 1 }] };
  const key = fights.start(player, { battleType: 3, enemy, decided: () => '' });
  waitInVain();
  wire.isSilent = false;
  expect(await after('RecoverBattleReadyTips', () => timer.update(500))).toEqual([key]);
});

test('an idle game notices by itself that the connection is lost, or that nobody answers', async () => {
  wire.isSilent = true;
  // The first beat stays unanswered, and by the second the client has given the connection up. No
  // request of the player is needed.
  game.doHearBeat();
  game.doHearBeat();
  expect(SocketConnection.instance.isConnected).toBe(false);
  wire.isSilent = false;
  await after('EnterGameRequestCompleteEvent', () => timer.update(500));
  game.doHearBeat();
  expect(SocketConnection.instance.isConnected).toBe(true);

  // Here the server hangs up. The end has to travel over the socket, so it is awaited before the
  // next beat.
  player.session!.close();
  await until(() => !SocketConnection.instance.isConnected);
  game.doHearBeat();
  await after('EnterGameRequestCompleteEvent', () => timer.update(500));
  expect(SocketConnection.instance.isConnected).toBe(true);
});

test.for(['before', 'after'])(
  'whoever asks %s the connection is lost is soon back in the game',
  async (when) => {
    // No waiting bar belongs to this request.
    const ask = (): void => game.request(global.getPuList);
    wire.isSilent = true;
    // Asked before, the request is pending when the connection ends; asked after, it finds no
    // connection at all. The single pair of 'waiting' and 'done' must come out either way.
    if (when === 'before') ask();
    player.session!.close();
    await until(() => !SocketConnection.instance.isConnected);
    if (when === 'after') ask();
    wire.isSilent = false;
    timer.update(500);
    await after('EnterGameRequestCompleteEvent', () => timer.update(500));
    expect([heard, SocketConnection.instance.isConnected]).toEqual([['waiting', 'done'], true]);
  },
);

test('silence while the player enters leads to another try', async () => {
  wire.isSilent = true;
  // Here the request that enters the game is itself the one left without an answer.
  game.DoInitializeData();
  timer.update(15_000);
  wire.isSilent = false;
  await after('EnterGameRequestCompleteEvent', () => timer.update(500));
});

test('in a battle or a tutorial the player is asked to start again', async () => {
  const { userValue } = DataManager;
  userValue.step_point = 10401;
  // Only isGuiding is given; the handlers from beforeAll stay in force, as the alert recorded next
  // shows.
  speakThrough({ isGuiding: () => true });
  waitInVain();
  expect(alerts).toMatchObject([{ text: '网络不稳定，请重新进入游戏' }]);
  // Another minute brings no connection: the client waits for the player's answer to the alert,
  // which done(true) gives.
  timer.update(60_000);
  expect(SocketConnection.instance.isConnected).toBe(false);
  alerts[0]!.done!(true);
  expect(reload).toHaveBeenCalledTimes(1);

  userValue.step_point = 0;
  speakThrough({ isGuiding: () => false });
  await after('EnterGameRequestCompleteEvent', () => game.reEnterGame());
  // Stands for a running battle, whichever model is asked for. It is restored before the client
  // enters again.
  const model = vi.spyOn(ModuleManager, 'getModelByName').mockReturnValue({ isBattle: true } as never);
  waitInVain();
  model.mockRestore();
  expect(alerts).toHaveLength(2);
  await after('EnterGameRequestCompleteEvent', () => game.reEnterGame());
});

test('who comes back after 30 seconds starts at the login again, once', () => {
  reload.mockClear();
  vi.useFakeTimers({ toFake: ['Date'] });
  const awayFor = (seconds: number): void => {
    game.OnApplicationPause(true);
    // A paused timer must not move, so an update of a second leaves now unchanged. The clock is
    // then put forward before the game resumes, which makes the absence as long as asked.
    const { now } = timer;
    timer.update(1000);
    expect(timer.now).toBe(now);
    vi.setSystemTime(Date.now() + seconds * 1000);
    game.OnApplicationPause(false);
  };
  // Before isLogin is set, even a minute away has no effect. After that 29 seconds are too few and
  // 30 are enough, and the hour that follows must not reload a second time.
  awayFor(60);
  game.isLogin = true;
  awayFor(29);
  expect(reload).toHaveBeenCalledTimes(0);
  awayFor(30);
  awayFor(3600);
  expect(reload).toHaveBeenCalledTimes(1);
  // What the new page has left of it.
  expect(host.tabStorage.getItem('returned_to_login')).toBe('1');
  vi.useRealTimers();
});

test('a second device ends the game on the first, which stays out', async () => {
  const other = new WebSocket(`ws://localhost:${server.port}`);
  // Sends the same entering frame as the first client, so the server sees one account on two
  // devices.
  other.on('open', () => other.send(writeFrame({ ...enter, sn: 1, time: 0, body: new Uint8Array() })));
  await until(() => alerts.length > 0);
  expect(alerts).toMatchObject([{ title: '登录提示', text: '您的账号已在其他设备登录' }]);
  const opened = sockets.length;
  // Neither a request nor another minute may open a socket, or the two devices would keep throwing
  // each other out.
  waitInVain();
  timer.update(60_000);
  expect([sockets.length, SocketConnection.instance.isConnected]).toEqual([opened, false]);
  // Nothing covers what the player reads.
  expect(heard).toEqual(['waiting', 'done']);
  other.close();
});
