/*
 * Checks the map view on a real stage, driven by hand through stage.update instead of a clock. One
 * test plays about an hour and compares peaks of nodes, timers and tweens as well as the heap;
 * another changes a hero's life in mid-fight; the last feeds gainsOf with different incomes. The
 * game's content is loaded once before them, as heroes and resources are looked up in its tables.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeAll, expect, test, vi } from 'vitest';
import type { BattleBodyRender } from '#controls/fight/BattleBodyRender';
import { HeroInfo, HeroValue } from '#data/messages/hero';
import { HangupFloorInfoResponse, HangupHeroValue, HangupValue } from '#data/messages/modules/hangupThree';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../../../test/content';
import { gainsOf } from './gains';
import { HangupThreeMapView } from './HangupThreeMapView';

const MINUTE = 60_000;

beforeAll(loadContent);

/** The memory in use, without what is only waiting to be cleared. */
function heap(): number {
  // Only a context that is made after the flag is set gets a global gc, hence the new context;
  // this one already exists without it.
  setFlagsFromString('--expose-gc');
  (runInNewContext('gc') as () => void)();
  return process.memoryUsage().heapUsed;
}

/**
 * The sum starts at 1 for the node itself, so a node with two childless children counts 3.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

test('an hour of fights leaves memory, nodes and timers as they were', async () => {
  const atlas = { image: 'effect.png', scale: 1, frames: { '1.png': { x: 0, y: 0, w: 9, h: 9 } } };
  // Pictures and atlases are answered from memory, so effects can load without files or a network.
  host.fetchFile = async () => new TextEncoder().encode(JSON.stringify(atlas)).buffer;
  host.decodePicture = async () => ({ width: 9, height: 9 }) as never;
  const team = [10184, 10001, 10247].map(
    (id, index) => new HeroInfo({ teamPos: index + 1, heroValue: new HeroValue({ id, level: 9, hp: 800 }) }),
  );
  vi.spyOn(DataManager, 'getTeamHeros').mockReturnValue(team);
  const heros = [10010, 10103, 10004, 10196].map((id) => new HangupHeroValue({ id, level: 8 }));

  const stage = new Stage(640, 1136);
  const view = stage.addChild(HangupThreeMapView.create<HangupThreeMapView>());
  let silver = 0;
  view.settle({
    curFloorValue: new HangupFloorInfoResponse({ heros }),
    hangupValue: undefined,
    rewStr: '',
    gotoRew: (value?: { num: number }) => (silver += value!.num),
  });
  /** The most there was of everything while this time passed. */
  const play = async (ms: number): Promise<object> => {
    const most = { nodes: 0, timers: 0, tweens: 0 };
    for (let left = ms; left > 0; left -= 40) {
      stage.update(40);
      // Lets waiting promise callbacks run between frames; the view's animations are chained with
      // await and would otherwise lag behind the timers.
      await Promise.resolve();
      most.nodes = Math.max(most.nodes, countNodes(view));
      most.timers = Math.max(most.timers, timer.pending);
      most.tweens = Math.max(most.tweens, Tween.count);
    }
    return most;
  };

  // A first minute fills what is created once and reused, such as cards and lines, before anything
  // is measured.
  await play(MINUTE);
  // The array is evaluated in order, so the heap is read after the second minute has been played.
  const [most, used] = [await play(MINUTE), heap()];
  await play(58 * MINUTE);
  expect(await play(MINUTE)).toEqual(most);
  expect(heap() - used).toBeLessThan(1_000_000);
  // Without an income or a floor's pay each wave brings 3 gains of 2. A wave of four enemies takes
  // 1300 + 4 × (346 + 133) + 1200 = 4416 ms, so an hour brings well over 4000.
  expect(silver).toBeGreaterThan(1000);

  view.removeSelf();
  // Removal stops the fight's timer at once; tweens already under way get two seconds to end.
  await play(2000);
  expect([timer.pending, Tween.count]).toEqual([0, 0]);
}, 60_000);

test('a hero that has grown shows the life that it has now', () => {
  const heroValue = new HeroValue({ id: 10184, level: 9, hp: 800 });
  vi.spyOn(DataManager, 'getTeamHeros').mockReturnValue([new HeroInfo({ teamPos: 1, heroValue })]);
  const stage = new Stage(640, 1136);
  const view = stage.addChild(HangupThreeMapView.create<HangupThreeMapView>());
  const heros = [new HangupHeroValue({ id: 10010, level: 8 })];
  view.settle({ curFloorValue: new HangupFloorInfoResponse({ heros }), gotoRew() {} } as never);
  // Past the 1000 ms until the muster, but before the first blow, which needs another 1300 ms.
  stage.update(1100);
  heroValue.hp = 910;
  view.upBattleRender();
  // Heroes are mustered before enemies, so the first child is the hero's card.
  const [card] = view.BattleScene.children as BattleBodyRender[];
  expect(card!.Hp.text).toBe('910/910');
  view.removeSelf();
});

/**
 * Without effect in the rows that have an income, since that is asked first.
 */
const first = new HangupValue({ gid: 661001 });
// In the first row 90 / 60 is rounded up to 2, and 99999 ends the list, so 99903 after it is left
// out. In the second row the very first item ends it. The last row has neither income nor floor
// and falls back to the beginners' amounts, 120 / 60 = 2.
test.for([
  ['9,99901,90|9,99999,60|9,99903,60', first, [[99901, 2]]],
  ['6,12078,1|9,99901,90', first, []],
  ['', new HangupValue({ gid: 1 }), []],
  [
    '',
    undefined,
    [
      [99901, 2],
      [99903, 2],
      [99911, 2],
    ],
  ],
] as const)('after an income of "%s" a wave brings the share of a second', ([rewStr, hangupValue, gains]) => {
  expect(gainsOf({ rewStr, hangupValue }).map(({ id, num }) => [id, num])).toEqual(gains);
});
