/*
 * Plays the map requests of one grown player against a local server: reporting a position, finding
 * things, catching a hero, attacking a town and exploring the Kyushu world. Each step sends a
 * request through the shared game model and waits for the event that its answer raises, then reads
 * the client's data. The tests build on each other, since the markers loaded in the second are
 * used by the next two.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { LocationData } from '#data/markers';
import { type Alert, speakThrough } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager as data } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { fights } from '#server/fights';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { loadContent } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { after, enterGame, game, stopClock } from './player';

let server: GameServer;
const alerts: Alert[] = [];
const received = vi.fn();

beforeAll(async () => {
  // Keeps the output quiet and also records it; the first test reads these calls back.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  stopClock();
  await loadContent();
  speakThrough({ alert: (alert) => void alerts.push(alert), rewards: received, hideMap: () => true });
  server = await startGameServer();
  await server.connect();
  await enterGame(startGrownPlayer);
});
afterAll(() => server.close());

/**
 * The first marker of this type in the list that doMapNearInfo(1) fills; undefined once none is
 * left.
 */
const nearby = (type: number) =>
  [...data.MapMarkers.get(1)!.values()].find(({ info }) => info!.type === type)?.info;

test("a reported position is signed with the account's key, and the log shows neither", async () => {
  data.userValue.privateKey = 'the-account-key';
  game.geoPosition = Object.assign(new LocationData(), { lat: 34.5, lng: 108.5 });
  await after('UpdateGeolocationPos', () => game.doGetGeolocation());
  expect(GameConfig.geoLocationPos).toMatchObject({ lat: 34.5, lng: 108.5 });
  const logged = vi.mocked(console.log).mock.calls.flat().join();
  // Proves that the request was logged at all, without which the two checks below would pass on an
  // empty log.
  expect(logged).toContain('token = ******');
  expect(logged).not.toContain('the-account-key');
  // The signature is made from id, key, latitude and longitude joined without separators, so the
  // same text is signed here to look for the result.
  expect(logged).not.toContain(EncodeHelper.SignKey(`${data.userValue.id}the-account-key34.5108.5`));
});

test('what lies near the player is found once', async () => {
  await after('UpdateGeolocationPos', () => game.doGetGeolocation());
  await after('UpdateMapNearInfo', () => game.doMapNearInfo(1));
  const { id, pid, latlng } = nearby(3001)!;
  const [gone] = await after('RemoveMapNearInfo', () => game.doCheckMapEvent(id, pid, latlng!));
  expect(gone).toEqual([id]);
  expect(received).toHaveBeenCalledTimes(1);
});

test('a hero who was beaten can be caught', async () => {
  const { id, pid, otherId } = nearby(1001)!;
  // Every fight is won at once, without being fought.
  const start = vi.spyOn(fights, 'start').mockImplementation((_player, order) => order.decided(true));
  game.doCatchFightMonster('101,1', id, pid);
  // The client starts to listen for the end of the battle only some time after the request; an
  // event dispatched earlier would go unheard.
  await until(() => game.hasEventListener('battleFinish'));
  await after('UpdateMapNearInfo', () => game.dispatchEvent('battleFinish', [true]));
  expect(nearby(1001)!.desc).toBe('catch');
  const owned = (): number => data.Heros.filter(({ heroValue }) => heroValue!.id === otherId).length;
  const [before, ropes] = [owned(), data.getCatchItemById(17001)!.num];

  // The first draw fails the attempt and the second lets it succeed. Any other draw in between
  // would use up one of the two values.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.99).mockReturnValueOnce(0);
  const attempts = [
    await after('CatchMonsterInfo', () => game.doCatchMonster(pid, 17001, id)),
    await after('CatchMonsterInfo', () => game.doCatchMonster(pid, 17001, id)),
  ];
  expect(attempts).toEqual([[0], [1]]);
  // One hero is gained, but the failed attempt costs a rope as well, so two are gone.
  expect([owned(), data.getCatchItemById(17001)!.num]).toEqual([before + 1, ropes - 2]);
  start.mockRestore();
});

test('an attack on a town counts at once as the server counts it', async () => {
  const { id, pid, type } = nearby(7001)!;
  await after('GetTownInfoEvent', () => game.doTownInfo(pid, type));
  const shown = () => data.GetOtherTownInfo(pid, type)!.siegeInfo!;
  // The numbers are taken out before the attack, because the client's record may change in place.
  const { remainSiegeNum, fightingNum } = shown();
  game.doTwonSiege(pid, type, '101,1', id);
  await until(() => alerts.length > 0);
  expect(alerts[0]!.text).toContain(data.GetOtherTownInfo(pid, type)!.role!.nickname);
  // Counted by the client already while the alert is open; after it is confirmed, the fresh answer
  // must give the same numbers, not count the attack twice.
  expect(shown()).toMatchObject({ remainSiegeNum: remainSiegeNum - 1, fightingNum: fightingNum + 1 });
  await after('GetTownInfoEvent', () => alerts[0]!.done!(true));
  expect(shown()).toMatchObject({ remainSiegeNum: remainSiegeNum - 1, fightingNum: fightingNum + 1 });

  // Set in the client's marker only, so that the update that follows has something to clear.
  nearby(7001)!.desc = 'fight';
  await after('UpdateMapNearInfo', () => game.doTwonSiege(pid, type, '101,1', id));
  expect(nearby(7001)!.desc).toBe('');
});

test('the Kyushu world shows what the server would tell anew', async () => {
  const ask = () => after('JiuzhouKyushuInfoEvent', () => game.doJiuzhouKyushuInfo(1));
  const check = async (): Promise<void> => {
    // Without a copy, an answer written into the same object would be compared with itself.
    const shown = structuredClone(game.kyushuGetInfo!);
    await ask();
    expect(shown).toEqual(structuredClone(game.kyushuGetInfo!));
  };
  // The first answer has to be there before check can copy it.
  await ask();
  await after('JiuzhouKyushuDetectEvent', () => game.duJiuzhouKyushuDetect(1, 2));
  expect(game.kyushuGetInfo!.kyushuDetectValue[1]).toMatchObject({ detectState: 1 });
  await check();
  await after('JiuzhouKyushuRefreshEvent', () => game.doJiuzhouKyushuRefresh(1));
  await check();
  await after('JiuzhouKyushuBuyEvent', () => game.doJiuzhouKyushuBuy());
  await check();
});
