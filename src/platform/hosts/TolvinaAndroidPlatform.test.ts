/*
 * Tests the Android platform through PlatformManager, with a fake shell that records each market
 * call and answers from a table. Before each test the platform is started with readable device
 * data, which also hands the test the listener for shell events. Records of the shell, the login
 * model, the enter button, toasts and reloads share one list, so a test can check the order of
 * events as well as their content.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { Logger } from '#engine/Logger';
import { sound } from '#engine/Sound';
import { storage } from '#engine/Storage';
import { speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { loadContent } from '../../../test/content';
import { PlatformManager } from '../PlatformManager';
import type { ShellEvent } from './shell';

const device = {
  appid: 'com.tolvina.zuq',
  versionid: '2.1.0',
  apptype: 'android',
  devicetype: 'Pixel',
  deviceversion: '15',
  mac: '02:00:00:00:00:01',
  channelType: 4324,
  platform: 'tolvina_ad',
  platform_id: 'com.tolvina.zuq',
  os: 'android',
  imei: '356938035643809',
  oaid: 'a1b2',
};

/** Answers of the shell by call; one that is missing never comes. */
let answers: Record<string, unknown>;
/** What the shell was asked for, and what the player and the login heard. */
let heard: unknown[][];
/**
 * The listener that the platform gives to the shell; calling it plays an event that the shell
 * reports by itself.
 */
let report: (event: ShellEvent, text?: unknown) => void;

const login = {
  channelData: { serverId: '3', name: '冒险一服' },
  accountValue: { pid: 'sdk7' },
  initPlatformDeviceData: () => heard.push(['device data']),
  channelParameters: () => {},
  doSDKHttpLogin: (...account: string[]) => heard.push(['login', ...account]),
};
/**
 * Only a setter, so each write to isClick becomes a record, even when the value stays the same.
 */
const view = {
  set isClick(ready: boolean) {
    heard.push(['enter button', ready]);
  },
};

beforeAll(loadContent);
beforeEach(async () => {
  heard = [];
  answers = { enterPlatform: JSON.stringify(device) };
  const call = (name: string) => (text: string, answer: (text: unknown) => void) => {
    heard.push([name, text]);
    if (name in answers) answer(answers[name]);
  };
  // The proxy turns whatever market call is asked for into a recording one, so the calls needn't
  // be listed here.
  globalThis.shell = {
    call: () => {},
    market: new Proxy({}, { get: (_, name: string) => call(name) }) as never,
    callStatic: (...texts) => void heard.push(texts),
    listen: (listener) => void (report = listener),
  };
  speakThrough({ toast: (text) => void heard.push(['toast', text]) });
  host.reload = () => void heard.push(['reload']);
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  vi.spyOn(ModuleManager, 'getModelByName').mockReturnValue(login as never);
  vi.spyOn(ModuleManager, 'getViewByName').mockReturnValue(view as never);
  GameConfig.os = 'android';
  // Each test has a new shell, so the platform must start again to register its listener there.
  // The records of that start are then dropped, and heard[0] is the first thing the test itself
  // causes.
  await start();
  heard = [];
});
afterEach(() => void vi.restoreAllMocks());

const start = (): Promise<void> =>
  new Promise((done) => {
    // Registered before Initialize, so the event can't be missed.
    GlobalModel.instance.once('onPlatformInitComplete', undefined, done);
    PlatformManager.instance.Initialize();
  });

test('the start waits for device data that can be read, and keeps no device number', async () => {
  answers['enterPlatform'] = '{"os":';
  const started = start();
  // A second record shows that the start went on after the broken JSON. Only then does the answer
  // become readable, and the start can finish.
  await vi.waitFor(() => expect(heard.length).toBeGreaterThan(1));
  answers['enterPlatform'] = JSON.stringify({ ...device, udid: 'u1' });
  await started;
  expect(PlatformManager.instance).toMatchObject({
    udid: 'u1',
    mac: device.mac,
    channelType: '4324',
    oaid: 'a1b2',
  });
  // The shell sends 15 digits, but what is kept are 64 hexadecimal ones.
  expect(PlatformManager.instance.imei).toMatch(/^[0-9a-f]{64}$/);
  expect(GameConfig).toMatchObject({ os: 'android', Version: '2.1.0', LOGIN_PLATFORM: 'tolvina_ad' });
});

test.each([
  ['no JSON', 'welcome'],
  ['no text', { result: 1, userid: '7', token: 't' }],
  ['a refusal', '{"result":0,"userid":"7","token":"t"}'],
  ['no token', '{"result":1,"userid":"7"}'],
])('a login that brings %s only frees the enter button', (_, answer) => {
  answers['login'] = answer;
  PlatformManager.instance.Login();
  // The full list is compared, so a device data or login record would fail the test: a bad answer
  // must not reach the login model.
  expect(heard).toEqual([
    ['login', 'platform_login'],
    ['enter button', true],
  ]);
});

test('a login at the channel goes on at the user centre', () => {
  answers['login'] = '{"result":1,"account":"liubei","userid":7,"packageId":9,"token":"t"}';
  PlatformManager.instance.Login();
  // The first record is the market call itself. The numeric user id 7 arrives at the login as the
  // text "7".
  expect(heard.slice(1)).toEqual([['device data'], ['login', '7', 'liubei', 't']]);
  expect(GameConfig.channelType).toBe('9');
});

// Each order lists charge, package, activity and name; the last column is the package and activity
// as they end the order number.
test.each([
  ['gold', ['12', '0', '0', ''], { goodsname: '199元宝', count: 199 }, '0_0'],
  [
    'an entry of an activity',
    ['12', '0', '1082', '首充礼包'],
    { goodsname: '首充礼包', count: 199 },
    '0_1082',
  ],
  ['a package', ['12', '1', '0', ''], { goodsname: '小试牛刀礼包', count: 1 }, '1_0'],
  [
    'a month card, whatever else is said',
    ['7', '1', '1082', '首充礼包'],
    { goodsname: '月卡', count: 1 },
    '1_1082',
  ],
])('orders %s', (_, order, goods, end) => {
  const charges = { ...DataManager.getJson('JsonCharge') };
  // In floating point 19.9 * 100 is slightly below 1990, so this price shows that the platform
  // rounds instead of cutting off to 1989.
  charges[12] = { ...charges[1]!, id: 12, price: 19.9, coins_num: 199 };
  DataManager.parseJson([{ name: 'JsonCharge', path: '', data: charges }], undefined, () => {});
  DataManager.userValue.id = 1001;
  const [chargeId, params, pid, extra] = order;
  PlatformManager.instance.Pay(chargeId!, params, pid, extra);
  const sent = JSON.parse(heard[0]![1] as string) as { orderid: string; price: number };
  // Compares the names in sequence, so a changed order of the fields fails too.
  expect(Object.keys(sent)).toEqual(['goodsname', 'count', 'orderid', 'price']);
  expect(sent).toMatchObject({ ...goods, price: chargeId === '12' ? 1990 : 3000 });
  // The time is in milliseconds cut to the whole second, hence the three zeros at its end.
  expect(sent.orderid).toMatch(new RegExp(`^1001_3_\\d+000_${chargeId}_${end}#sdk7$`));
});

// The last column is the first record the action leaves; undefined means that it leaves none.
// "constructor" is a name every plain object inherits, so it checks that only the platform's own
// events are looked up.
test.each([
  ['an unknown charge', () => PlatformManager.instance.Pay('99'), ['toast', '该充值项目不存在']],
  ['an unknown package', () => PlatformManager.instance.Pay('1', '99', '0'), ['toast', '该礼包不存在']],
  ['an order that failed', () => report('order', 'error'), ['toast', 'error 下单失败']],
  ['an order that was taken', () => report('order', '{"result":1,"data":{"a":1}}'), ['authorize', '{"a":1}']],
  ['an order that was refused', () => report('order', '{"result":0,"data":{}}'), undefined],
  ['an order that is no text', () => report('order', { result: 1 }), undefined],
  ['an event that nobody knows', () => report('constructor' as ShellEvent), undefined],
  ['a logout in the shell', () => report('logout'), ['enter button', true]],
  ['too short a text to share', () => PlatformManager.instance.Share('1,2,3'), undefined],
  [
    'a text to share',
    () => PlatformManager.instance.Share('1,2,3,4,5'),
    ['game.map.GameMap', 'startShare', '1', '2', '3', '4'],
  ],
])('acts on %s', (_, act, first) => {
  act();
  expect(heard[0]).toEqual(first);
});

test('the game is silent in the background, and afterwards as the player wants it', () => {
  // Turns off the sounds but not the music, so after the resume the two must differ.
  storage.setItem('setting_sound', '0');
  report('pause');
  expect([sound.musicMuted, sound.soundMuted]).toEqual([true, true]);
  report('resume');
  expect([sound.musicMuted, sound.soundMuted]).toEqual([false, true]);
});
