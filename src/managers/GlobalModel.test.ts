/*
 * Feeds hand-built server messages to the handlers of GlobalModel.instance and checks what they
 * leave in DataManager and GameConfig, which events they raise and what the player is told. The
 * handlers are called directly, so initialize and a connection are not needed, but the content
 * tables must be loaded first. Model and records are shared by all tests, so each one sets the
 * fields it relies on before it calls a handler.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ActionResult } from '#data/messages/common';
import { HeroTeamInfo, HeroTeamInfoResponse } from '#data/messages/hero';
import { UserLocationResponse } from '#data/messages/location';
import { EventValue, MapNearInfoNewRequest, MapNearInfoNewResponse } from '#data/messages/map';
import { ActivityInfoResponse, ActivityValue } from '#data/messages/pulist';
import { PushFamilyApplyResponse } from '#data/messages/push';
import { speakThrough } from '#framework/speaker';
import { loadContent } from '../../test/content';
import { platform } from './apis/platform';
import { DataManager } from './DataManager';
import { GameConfig } from './GameConfig';
import { GlobalModel } from './GlobalModel';

const game = GlobalModel.instance;
const granted = new ActionResult({ result: true, msg: '' });
const { userValue } = DataManager;

/**
 * Replaced by a new array after each test; the toast callback looks the variable up on every call,
 * so it fills the current one.
 */
let said: string[] = [];
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await loadContent();
  speakThrough({ toast: (text) => void said.push(text) });
});
afterEach(() => {
  said = [];
  GameConfig.isPay = true;
});

// Each row holds the message, the guild id before it, the expected notice, and the guild id and
// place after it; the place before is always 3. An approval for somebody already in guild 5, an
// appointment to the place already held and an unknown type change nothing and say nothing.
test.for([
  [{ type: 0, familyName: '桃园' }, 0, '军团桃园拒绝了您的申请', [0, 3]],
  [{ type: 1, familyName: '桃园', familyId: 7 }, 0, '军团桃园同意了您的申请', [7, 3]],
  [{ type: 1, familyName: '桃园', familyId: 7 }, 5, undefined, [5, 3]],
  [{ type: 2, familyName: '桃园' }, 5, '您已离开军团桃园', [0, 3]],
  [{ type: 3, place: 2 }, 5, '您已被升职为副团长', [5, 2]],
  [{ type: 3, place: 1, familyPlaceName: '团长' }, 5, '您已被任命为团长', [5, 1]],
  [{ type: 3, place: 3 }, 5, undefined, [5, 3]],
  [{ type: 4 }, 5, '您已成为新的团长', [5, 1]],
  [{ type: 5 }, 5, '军团已解散', [0, 3]],
  [{ type: 9 }, 5, undefined, [5, 3]],
] as const)('guild change %j of a member of %i says "%s"', ([change, guild, notice, expected]) => {
  const heard = vi.fn();
  // The spy serves as both the listener's owner and its handler. The event is expected even from
  // messages that change nothing.
  game.once('unionPushEvent', heard, heard);
  Object.assign(userValue, { family_id: guild, family_place: 3 });
  game.pushFamilyApp(new PushFamilyApplyResponse(change));
  expect(said).toEqual(notice ? [notice] : []);
  expect([userValue.family_id, userValue.family_place]).toEqual(expected);
  expect(heard).toHaveBeenCalledTimes(1);
});

test('the activity list lights known red dots, and hides paid offers while payments are off', () => {
  const list = (): ActivityInfoResponse =>
    new ActivityInfoResponse({
      actionResult: granted,
      showLable: '1,1|3,0|4,1|99,1|2',
      values: [1016, 1065, 1004].map((activityId) => new ActivityValue({ activityId })),
    });
  userValue.ext_icon = [0, 0, -1, -1, -2];
  GameConfig.isPay = false;
  game.getPuListCallback(list());
  expect(userValue.ext_icon).toEqual([0, 1, -1, -1, -2]);
  expect(DataManager.PuList?.map(({ activityId }) => activityId)).toEqual([1065]);
  // A single change must not light a dot that stands at -1 either.
  game.redChange(2, 1);
  expect(userValue.ext_icon[2]).toBe(-1);
  GameConfig.isPay = true;
  game.getPuListCallback(list());
  // The same message now takes index 3 from -1 to 0, because payments are on.
  expect(userValue.ext_icon).toEqual([0, 1, -1, 0, -2]);
  expect(DataManager.PuList).toHaveLength(3);
});

test('behind the open teams the next one is shown locked, up to eight', () => {
  const teams = (count: number): HeroTeamInfo[] =>
    Array.from({ length: count }, (_, index) => new HeroTeamInfo({ pid: index + 1, team: index + 1 }));
  // Two teams arrive and three are open, so four entries result: the two, an empty third and the
  // locked fourth, the last two with pid 0.
  game.getTeamCallback(new HeroTeamInfoResponse({ curTeam: 2, maxTeam: 3, teams: teams(2) }));
  const [first] = DataManager.HeroTeams;
  expect(DataManager.HeroTeams.map(({ teamInfo, selected }) => [teamInfo?.pid, selected])).toEqual([
    [1, false],
    [2, true],
    [0, false],
    [0, false],
  ]);
  // The largest 32-bit integer as the limit shows that the list stops at eight instead of growing
  // with maxTeam.
  game.getTeamCallback(new HeroTeamInfoResponse({ curTeam: 1, maxTeam: 2 ** 31 - 1, teams: teams(8) }));
  expect(DataManager.HeroTeams).toHaveLength(8);
  // The same object, not an equal copy: a later answer updates the existing entry, so references
  // to it stay valid.
  expect(DataManager.HeroTeams[0]).toBe(first);
  expect(DataManager.getCurHeroTeam()).toBe(first);
});

test('a marker keeps its record when it moves to another part of the map', () => {
  const removed: number[][] = [];
  const listener = {};
  game.addEventListener('RemoveMapNearInfo', listener, (ids) => removed.push(ids));
  const near = (reqtype: number, ...ids: number[]): void =>
    game.mapNearInfoSingleCallback(
      new MapNearInfoNewResponse({ actionResult: granted, events: ids.map((id) => new EventValue({ id })) }),
      new MapNearInfoNewRequest({ reqtype }),
    );
  // Part 1 lists 11 and 12, then part 2 claims 11, then part 1 comes back empty. That last answer
  // reports both ids as removed from part 1, yet 11 lives on under part 2 with its old record.
  near(1, 11, 12);
  const marker = DataManager.getMapMarkerByKey(11, 1);
  near(2, 11);
  near(1);
  expect(DataManager.getMapMarkerByKey(11, 2)).toBe(marker);
  expect(DataManager.MapMarkers.get(1)?.size).toBe(0);
  expect(removed).toEqual([[11, 12]]);
  // The model outlives the test, so the listener has to be taken off again.
  game.removeEventListeners('RemoveMapNearInfo');
});

test('the areas of a position are taken over only when all are told', () => {
  const locate = (adcode: string): void =>
    game.getGeolocationCallBack(
      new UserLocationResponse({ actionResult: granted, lat: '34.5', lng: '108.5', adcode, addesc: '' }),
    );
  locate('156,61,6101,610100');
  // With three codes instead of four, the whole string is still taken over as adCode, but adCode1
  // keeps 61 from the position before.
  locate('156,62,6201');
  expect(GameConfig.geoLocationPos).toMatchObject({ lat: 34.5, adCode: '156,62,6201', adCode1: '61' });
});

test('purchases go to the platform where it takes the money, once for a double tap', () => {
  const pay = vi.spyOn(platform, 'Pay').mockImplementation(() => {});
  GameConfig.LOGIN_PLATFORM = 'kvt_web';
  GameConfig.isPay = false;
  // Refused with a notice while payments are off; this attempt doesn't count as the first tap,
  // since the next call still reaches the platform.
  game.doRecharge(1, 6, 0);
  expect(said).toEqual(['充值已关闭']);
  GameConfig.isPay = true;
  game.doRecharge(1, 6, 0);
  game.doRecharge(1, 6, 0);
  expect(pay.mock.calls).toEqual([['1', '0', '0', '']]);
  GameConfig.LOGIN_PLATFORM = 'temp_pc';
});
