/*
 * Plays the map and the Kyushu world with one grown player: winning heroes over, attacking towns,
 * and scouting and raiding targets. Client and server data can both be read here, so a case can
 * compare what the screen says with what the server has counted. The cases build on each other, as
 * the attack begun in one is reported by letter in the next. Fights are decided the moment they
 * start, and `goOn` then plays the part of the battle screen that has ended.
 */
import { expect, test, vi } from 'vitest';
import { global } from '#data/addresses/global';
import { DataManager as data } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { heroesOf } from '#server/belongings/heroes';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { fights } from '#server/fights';
import { mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from './feature';
import { wire } from './wire';
import { showPopup } from '#controls/popups';

const { loseAnswer, player, said, screen, see, tapAll } = await startFeature(startGrownPlayer, 'Battle');
// Fights are won as soon as they begin, and the player has seen them when `goOn` runs.
const start = vi.spyOn(fights, 'start').mockImplementation((_player, order) => order.decided(true));
async function goOn(): Promise<void> {
  // An event without a listener would be lost, so this waits until the client is ready for the end
  // of the battle.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
}
/** Fights a hero of the map, up to where things can be thrown. */
async function beat(name: string): Promise<void> {
  tapAll(name, '单挑');
  await see('出战');
  tapAll('出战');
  await see('战斗中');
  await goOn();
  await see('招降');
  tapAll('招降');
  await see('投掷');
}

test('a hero of the map is beaten, then won over with what the player throws', async () => {
  await showPopup('MapPopup');
  await see('点选地图上的目标，看看能做什么');
  await beat('程远志');

  const ropes = (): number => data.getCatchItemById(17001)!.num;
  const [before, heroes] = [ropes(), data.Heros.length];
  // 0.99 makes the throw fail and 0 makes it succeed. Both throws use up a rope, hence `before -
  // 2` below, but just one hero is gained.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  tapAll('投掷');
  await see('招降失败');
  vi.mocked(Math.random).mockReturnValue(0);
  tapAll('投掷');
  await see('招降成功！');
  vi.mocked(Math.random).mockRestore();
  expect([ropes(), data.Heros.length]).toEqual([before - 2, heroes + 1]);
  // The map comes back by itself, without the hero.
  screen.pass(6000);
  await see('点选地图上的目标，看看能做什么');
  expect(screen.texts()).not.toContain('程远志');
});

test('the map tells who was won over when the answer to a throw is lost', async () => {
  tapAll('山林');
  await see('张宝');
  await beat('张宝');
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const { heroes } = heroesOf(player);
  const before = heroes.length;
  // The player talks with the hero first.
  await loseAnswer(
    () => tapAll('交谈', 'GuideBox', 'GuideBox', 'GuideBox'),
    () => heroes.length > before,
  );
  vi.mocked(Math.random).mockRestore();
  await see('招降成功！');
  await see('点选地图上的目标，看看能做什么');
  expect(screen.texts()).not.toContain('张宝');
  // Leaves the map at the region with the towns, where the next case begins.
  tapAll('近郊');
  await see('赵子龙的城池');
});

test('a town is attacked once at a time, and says how long that takes', async () => {
  tapAll('赵子龙的城池');
  await see('掠夺');
  tapAll('掠夺');
  await see('攻城提示');
  tapAll('确定');
  await see('战斗中');
  const asked = start.mock.calls.length;
  tapAll('战斗中');
  expect(start.mock.calls.length).toBe(asked);

  tapAll('行商的城池');
  await see('掠夺');
  tapAll('掠夺');
  await see('已出兵攻打行商的城池，还需00:30:00');
  tapAll('确定');
});

test('a letter tells what came of an attack on a town when it is over: who was sent decides', async () => {
  // Returns the letter about the attack now under way. 0.6 hours are 36 minutes, longer than the
  // 30 that an attack takes. Letters are counted before, so an older report can't pass for the new
  // one, and the newest stands first.
  const letter = async (): Promise<string> => {
    const reports = (): string[] =>
      mailsOf(player).flatMap(({ title, text }) => (title === '攻城战报' ? [text] : []));
    const { length } = reports();
    pass(0.6);
    await vi.waitFor(() => expect(reports().length).toBeGreaterThan(length));
    return reports()[0]!;
  };
  expect(await letter()).toContain('大获全胜');
  expect(profileOf(player).fsiege).toBeGreaterThan(0);

  // Sending the weakest hero alone turns the victory above into a defeat; if several share the
  // lowest level, the first is taken.
  const { pid: weakest } = heroesOf(player).heroes.reduce((a, b) => (b.level < a.level ? b : a));
  GlobalModel.instance.doTwonSiege(505, 7001, `${weakest},1`, 505);
  const { until } = player.records['sieges'] as { until: Record<number, number> };
  // The server has to know of the attack before `letter` moves its clock, or the time would pass
  // without it.
  await vi.waitFor(() => expect(until).toHaveProperty('505'));
  expect(await letter()).toContain('失利');
});

test('a target of the Kyushu world is scouted, then raided', async () => {
  await showPopup('WorldFalsePopup');
  await see('侦察次数：10/10');
  // What stands there until the answer comes belongs to another region.
  wire.isHeld = true;
  for (const name of ['item1', '刷新']) {
    screen.tap(name);
    screen.pass(100);
  }
  expect(screen.texts()).not.toContain('确定');
  wire.release();
  await vi.waitFor(() => expect(GlobalModel.instance.isAsking(global.kyushuInfo)).toBe(false));
  tapAll('侦察');
  await see('侦察次数：9/10');
  pass(1);
  // `pass` moves the clock of the server; this moves `Date`, by ten minutes, until `useRealTimers`
  // puts it back.
  vi.setSystemTime(Date.now() + 600_000);
  await see('探险');
  vi.useRealTimers();
  tapAll('探险', '进攻');
  await goOn();
  // Whole texts are compared, so the line '侦察次数：…' isn't counted among the five.
  await vi.waitFor(() => expect(screen.texts().filter((text) => text === '侦察')).toHaveLength(5));
  expect(said).toEqual([]);
});
