/*
 * Checks openNativeMap against a fake shell: what the game tells it about markers, and how it
 * takes the touches that come back. The fake records calls in told and keeps the callback of the
 * opening call in touch, so a test can play the player's part. The markers lie in area 1 of
 * DataManager, and touches that fit one of them arrive in touches as id and button.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { LocationData, MapMarkerData } from '#data/markers';
import { EventValue } from '#data/messages/map';
import { OtherTownInfoResponse, SiegeInfo } from '#data/messages/town';
import { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { loadContent } from '../../../test/content';
import { openNativeMap } from './NativeMap';

const latlng = '34.27,108.95';
const own = new EventValue({ id: 0, type: 0, pid: 1001, name: '刘玄德', latlng });
const hero = new EventValue({ id: 101, type: 1001, pid: 7, level: 3, name: '典韦', desc: 'catch', latlng });
const event = new EventValue({ id: 103, type: 3001, pid: 8, level: 2, name: '行囊', latlng });
const boss = new EventValue({ id: 104, type: 6050, pid: 9, level: 2, name: '力士', latlng });
const town = new EventValue({ id: 105, type: 7001, pid: 10, level: 5, name: '子龙', latlng });

/** What the shell was told: a method and its texts. */
let told: string[][];
/** What the player has done in the shell's map. */
let touches: unknown[][];
let touch: (text: unknown) => void;

beforeAll(async () => {
  await loadContent();
  // The player stands 0.01 degrees south of the markers, about 1112 metres, which is the distance
  // expected for the boss.
  GameConfig.geoLocationPos = Object.assign(new LocationData(), { lat: 34.26, lng: 108.95 });
  for (const info of [hero, event, boss, town])
    DataManager.addMapMarker(Object.assign(new MapMarkerData(), { info }), 1);
});
beforeEach(() => {
  // Fresh for each test, so at(-1) finds a call of that test.
  [told, touches] = [[], []];
  globalThis.shell = {
    call(_class: string, method: string, _text: string, heard: (text: unknown) => void) {
      told.push([method]);
      touch = heard;
      // Answers at once, so that openNativeMap can finish without a real shell.
      heard('{"result":true}');
    },
    callStatic: (_class: string, ...texts: string[]) => void told.push(texts),
  } as never;
});
afterAll(() => {
  globalThis.shell = undefined;
  GameConfig.os = 'pc';
});

const open = (os: string) => {
  // Set before opening, since the names of the shell's methods differ by system: compare
  // Map_addMarker with Map_reviseMarker::.
  GameConfig.os = os;
  return openNativeMap(new Node(), (marker, button) => touches.push([marker.id, button]));
};
/**
 * An empty text becomes undefined, because JSON.parse would throw on it.
 */
const parsed = (text = ''): unknown => (text ? JSON.parse(text) : undefined);

test.each([
  ['the player', own, { name: '我', border: 'pohead_1', key: '31-1001' }, undefined],
  [
    'a beaten hero',
    hero,
    { border: 'pohead_3', key: 101, lat: '34.27' },
    { btnFight: '招降', btnFight2: '' },
  ],
  ['an event', event, { border: 'pohead_2' }, { btnFight: '查看', descLabel: '去看看里面有什么' }],
  [
    'a boss',
    boss,
    { name: 'BOSS力士', border: 'pohead_7' },
    { btnFight: '进攻', distanceNum: '距离：1112m' },
  ],
  [
    'a town',
    town,
    { name: '子龙的城池', border: 'pohead_1' },
    {
      btnFight: '掠夺',
      btnFight2: '交易',
      distanceDesc: '攻城伤害：112',
      bool: true,
      rewListName: ['银币x???', '', '', ''],
      info: expect.objectContaining({ level: 1, desc: '' }),
    },
  ],
])("the shell's map shows %s", async (_, marker, look, content) => {
  const map = await open('android');
  map.put(marker, [34.27, 108.95]);
  const [method, looks, says] = told.at(-1)!;
  expect(method).toBe('Map_addMarker');
  expect(parsed(looks)).toMatchObject(look);
  // Without expected content, as for the player, the text has to be empty or missing; otherwise
  // the listed fields suffice.
  expect(parsed(says)).toEqual(content && expect.objectContaining(content));
});

test('a town shows the attack on it as soon as that is known', async () => {
  const map = await open('ios');
  map.put(town, [34.27, 108.95]);
  const siegeInfo = new SiegeInfo({ remainTime: 60 });
  // Stored before the event, which carries just pid and type. The siege stays in DataManager for
  // later tests.
  DataManager.SetOtherTownInfo(town.pid, town.type, new OtherTownInfoResponse({ siegeInfo }));
  GlobalModel.instance.dispatchEvent('GetTownInfoEvent', [town.pid, town.type]);
  const [method, , says] = told.at(-1)!;
  // On iOS the method is named like an Objective-C selector, with a colon for each argument.
  expect(method).toBe('Map_reviseMarker::');
  expect(parsed(says)).toEqual(expect.arrayContaining(['战斗中', 'fight', town.id]));
});

test.each([
  ['an opened window', '{"key":101,"type":1001,"pid":7}', [[101, undefined]]],
  ['its button', '{"key":101,"type":1001,"pid":7,"button":1}', [[101, 'fight']]],
  ['the market of a town', '{"key":105,"type":7001,"pid":10,"button":2}', [[105, 'trade']]],
  ['a marker that has gone', '{"key":999,"button":1}', []],
  ['a marker that is another one now', '{"key":101,"type":1001,"pid":8,"button":1}', []],
  ['code', 'alert(1)', []],
])('the game answers %s', async (_, text, expected) => {
  await open('android');
  touch(text);
  // Ignored texts leave touches empty: 999 is no stored marker, and 101 belongs to pid 7, not 8.
  // Button 1 comes through as a fight, 2 as a trade, and an opened window without a button.
  expect(touches).toEqual(expected);
});
