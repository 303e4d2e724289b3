/*
 * Plays whole battles through the battle module on a real stage, with pictures and outgoing
 * requests faked, and checks what stays behind, what gets sent and how one battle gives way to the
 * next. `enter` computes a fight on the spot and hands it to the model as a pushed message,
 * `letPass` moves the clock on, and taps reach the view as pointer events on the stage. The tests
 * share one module and one stage. Leaving the battle is the only common cleanup, so the player's
 * level and the choice between manual and automatic skills carry over from test to test.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { heroes } from '#content/heroes';
import {
  BattleInfoResponse,
  BattleRewardResponse,
  PushPlayerOperateResponse,
} from '#data/messages/modules/battle';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import { pictures } from '#engine/Picture';
import { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { fight } from '#server/fight/Fight';
import { enemies } from '#server/fight/lineUps';
import { recordOf } from '#server/fight/record';
import { loadContent, loadScenes } from '../../../test/content';
import { findTapPoint } from '../../inspect/tap';
import BattleModule from './BattleModule';
import { BattleConst } from './BattleConst';

const OWN = 1001;
const stage = new Stage(640, 1136);
let battle: InstanceType<typeof BattleModule>;
const request = vi.fn();

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const atlas = { image: 'effect.png', scale: 1, frames: { '1.png': { x: 0, y: 0, w: 9, h: 9 } } };
  // Whatever file the host is asked for, it answers with this atlas of a single frame, so effects
  // load without real files.
  host.fetchFile = async () => new TextEncoder().encode(JSON.stringify(atlas)).buffer;
  host.decodePicture = async () => ({ width: 9, height: 9 }) as never;
  const source = { pixels: undefined, width: 9, height: 9 };
  // Adds a 9 by 9 picture under the requested path at once, so nothing waits for a download.
  pictures.request = (path) =>
    pictures.add({ path, width: 9, height: 9, source, frame: { x: 0, y: 0, width: 9, height: 9 } });
  await loadContent();
  await loadScenes();
  LayerManager.layerInitialize(stage);
  // The id matches the one `enter` gives to the attackers. Choosing compares it with the player
  // who is asked, so only with this id is the hero the player's own to command.
  Object.assign(DataManager.userValue, { id: OWN, level: 40 });
  battle = new BattleModule();
  battle.initialize();
  // What the model would send ends up in the mock, where the skill test reads the last call.
  battle.model!.request = request;
});

afterEach(() => battle.model!.leave());

/** Two full teams, and what comes of it. */
function enter(seed: number, type: number, courses?: number): void {
  // Picks six heroes, 11 places apart, wrapping round at the end of the list. Seed 1 starts the
  // attackers at 13 (13, 24, 35, 46, 57, 68) and the defenders at 29.
  const team = (from: number) =>
    Array.from({ length: 6 }, (_, index) => ({ id: heroes[(from + index * 11) % heroes.length]!.id }));
  const setup = {
    attackers: { ...enemies('我方', team(seed * 13)), characterId: OWN },
    defenders: enemies('敌方', team(seed * 29)),
    seed,
  };
  const fought = fight(setup);
  // Without `courses` the slice keeps the whole fight. With 0 no course is left to play, so the
  // battle stands still until somebody is asked to choose.
  const record = new BattleInfoResponse({
    ...recordOf(setup, { ...fought, courses: fought.courses.slice(0, courses) }),
    battleKey: `${type}_${OWN}_${seed}`,
    battleType: type,
  });
  if (seed % 5 === 0) garble(record);
  battle.model!.pushEnterBattleCallback(record);
}

/** Heroes and skills that no table knows, and turns that contradict each other. */
function garble({ atkHeros, defHeros, battleCourses }: BattleInfoResponse): void {
  Object.assign(atkHeros[1]!, { heroId: 77, fashionId: 77, quality: 99 });
  Object.assign(defHeros[0]!, { attr: undefined, level: -1 });
  for (const [index, course] of battleCourses.entries()) {
    if (index % 4 === 0) course.atkHeroNormalSkill = 77;
    if (index % 7 === 0) course.atkHeroRageSkill = 77;
    // Indexes 0, 9, 18 and 27 get -8, 1, 10 and -6, so the action numbers run below zero too.
    if (index % 9 === 0) course.action = (index % 25) - 8;
  }
}

async function letPass(ms: number): Promise<void> {
  // Moves in steps of 50, so 120 takes three of them, and 0 takes none. The wait after each step
  // lets promises settle before the next one, since chains of awaited animations advance only
  // between updates.
  for (let left = ms; left > 0; left -= 50) {
    stage.update(50);
    await new Promise(setImmediate);
  }
}

/** The memory in use, without what is only waiting to be cleared. */
function heap(): number {
  // Mocks keep the arguments of their calls, which would count as growth.
  vi.clearAllMocks();
  setFlagsFromString('--expose-gc');
  // The flag reaches only contexts created after it was set, so `gc` is fetched from a new one.
  (runInNewContext('gc') as () => void)();
  return process.memoryUsage().heapUsed;
}
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);
/**
 * The view is counted apart from the stage, because its nodes would be missed while it is not on
 * the stage.
 */
const left = () => ({
  nodes: countNodes(stage),
  field: countNodes(battle.view!),
  timers: timer.pending,
  tweens: Tween.count,
});

test('a hundred battles leave memory, nodes and timers as they were', async () => {
  const play = async (seed: number): Promise<void> => {
    enter(seed, seed % 3 === 0 ? 19 : 8);
    await letPass(1500 + seed * 400);
    // Some are skipped to their result, others are broken off by the next one.
    if (seed % 4 === 0) return;
    battle.controller!.playback.onClickSkip();
    battle.model!.pushBattleResultCallback(new BattleRewardResponse({ isWin: true }));
    await letPass(200);
    battle.model!.dispatchEvent(BattleConst.EXIT_BATTLE_EVENT);
  };
  // The first 15 battles fill whatever is kept for good, such as loaded pictures. Only the 105
  // battles after the baseline are measured.
  for (let seed = 1; seed <= 15; seed++) await play(seed);
  await letPass(3000);
  const [before, used] = [left(), heap()];
  for (let round = 0; round < 7; round++) for (let seed = 1; seed <= 15; seed++) await play(seed);
  await letPass(3000);
  expect(left()).toEqual(before);
  // Equal counts alone would also pass with the same timers left over both times, so they must be
  // zero as well.
  expect(before).toMatchObject({ timers: 0, tweens: 0 });
  expect(heap() - used).toBeLessThan(2_000_000);
}, 60_000);

test.each([
  ['taps', false],
  ['drags it to', true],
])('a skill is used on the hero whom the player %s', async (_how, drags) => {
  const { model, controller } = battle;
  enter(1, 8, 0);
  // Must be off before the hero is asked, or Choosing would send a skill by itself.
  controller!.playback.choosing.isAuto = false;
  const { serverId, heroId, upPos: pos } = model!.ownerHeros[0]!;
  const push = { operateType: 1, serverId, operCharacterId: OWN, heroId, pos };
  model!.pushPlayerOperateCallback(new PushPlayerOperateResponse(push));
  await letPass(2500);

  const target = model!.enemyHeros[0]!;
  const skill = findTapPoint(stage, 'Skill0')!;
  const hero = findTapPoint(stage, heroes.find(({ id }) => id === target.heroId)!.name)!;
  // A tap presses and releases on the skill, then on the hero. A drag presses on the skill and
  // releases on the hero, which goes through the `drop` event of the skill box.
  stage.pointerDown(skill.x, skill.y);
  if (drags) stage.pointerMove(hero.x, hero.y);
  else stage.pointerUp(skill.x, skill.y);
  if (!drags) stage.pointerDown(hero.x, hero.y);
  stage.pointerUp(hero.x, hero.y);
  expect(request.mock.lastCall).toMatchObject([
    { name: 'playerOperateBattle' },
    {
      operTid: `${serverId}-${OWN}-${heroId}-${pos}`,
      targetTid: expect.stringContaining(`-${target.heroId}-1`),
    },
  ]);
});

test('a battle that arrives at the result of another one takes its place', async () => {
  const { model } = battle;
  enter(1, 8);
  await letPass(1500);
  battle.controller!.playback.onClickSkip();
  model!.pushBattleResultCallback(new BattleRewardResponse({ isWin: true }));
  // Makes sure that a result is open, so that the empty layer below proves it was closed.
  expect(LayerManager.modal!.children).not.toEqual([]);
  enter(2, 8);
  await letPass(10_000);
  expect([model!.isBattle, LayerManager.modal!.children]).toEqual([true, []]);
});

function tap(name: string): void {
  const { x, y } = findTapPoint(stage, name)!;
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
}

/** What is left of everybody at the end of a battle that is shown again, and where each tap has led. */
async function endOf(type: number, skipsRounds: boolean) {
  const { playback } = battle.controller!;
  const rounds: number[] = [];
  battle.model!.isReplay = true;
  enter(3, type);
  await letPass(3000);
  // Relies on the battle running after the 3000 above; otherwise the loop is passed over and no
  // round is noted.
  while (playback.isRunning) {
    if (skipsRounds) tap('BtnSkipRound');
    await letPass(100);
    rounds.push(playback.round!.number);
  }
  const fighters = playback.fighters.map(({ tid, attr }) => [tid, attr]);
  const counts = playback.statistics.counts.map(({ dealt, taken, healed }) => [dealt, taken, healed]);
  battle.model!.leave();
  return { rounds, end: { last: rounds.at(-1)!, fighters, counts } };
}

test.each([
  ['heroes', 8],
  ['armies', 19],
])('a battle of %s ends alike when its rounds are skipped one by one', async (_who, type) => {
  DataManager.userValue.level = 2;
  const watched = await endOf(type, false);
  const { rounds, end } = await endOf(type, true);
  expect(end).toEqual(watched.end);
  // Each tap leads to the next round, and the one in the last round ends the battle there. With
  // five rounds the list is 2, 3, 4, 5, 5.
  expect(rounds).toEqual([...Array.from({ length: end.last - 1 }, (_, index) => index + 2), end.last]);
});

test.each([
  ['while it loads', 0],
  ['at its entrance', 700],
  ['in its middle', 6000],
])('a replay can be left by a player of level 2 %s', async (_when, ms) => {
  const { model } = battle;
  model!.isReplay = true;
  DataManager.userValue.level = 2;
  enter(2, 8);
  await letPass(ms);
  tap('BtnExit');
  expect([model!.isBattle, model!.isReplay, findTapPoint(stage, 'BtnExit')]).toEqual([
    false,
    false,
    undefined,
  ]);
  // Leaves a second time on purpose, then waits long enough for anything still under way to show
  // up.
  model!.leave();
  await letPass(12_000);
  expect([timer.pending, Tween.count, LayerManager.modal!.children]).toEqual([0, 0, []]);
  enter(2, 8);
  await letPass(3000);
  // The next battle has no exit button, which shows that the replay flag did not carry over.
  expect([battle.controller!.playback.isRunning, findTapPoint(stage, 'BtnExit')]).toEqual([true, undefined]);
});

test.each([
  ['comes', '27_1001_2'],
  ['is refused', '27_1001_1'],
  ['never comes', '27_1001_1'],
])('the field of a won wave stays until the next one %s', async (how, last) => {
  const { model, view, controller } = battle;
  const waves = { waveNum: 2, doReusePassBattleFight: vi.fn() };
  const find = vi.spyOn(ModuleManager, 'getModelByName');
  find.mockImplementation((name) => (name === 'PassGame' ? waves : undefined) as never);
  const ends: unknown[] = [];
  const note = (): void => void ends.push(model!.BattleKey);
  // `note` is both the owner and the handler, and the removal below needs the same pair.
  GlobalModel.instance.addEventListener('battleFinish', note, note);
  const isSeen = () => [view!.stage === stage, LayerManager.scene!.visible];

  enter(1, BattleConst.BATTLE_TYPE_PASSFIGHT);
  await letPass(3000);
  controller!.playback.skipDialogue(true);
  model!.pushBattleResultCallback(new BattleRewardResponse({ isWin: true }));
  await letPass(1000);
  // After the win the next wave has been requested once, the field still covers the scene, and no
  // finish has been reported.
  expect([waves.doReusePassBattleFight.mock.calls.length, isSeen(), ends]).toEqual([1, [true, false], []]);

  if (how === 'comes') enter(2, BattleConst.BATTLE_TYPE_PASSFIGHT);
  expect(isSeen()).toEqual([true, false]);
  if (how === 'never comes') await letPass(20_000);
  else model!.leave();
  // Only the last battle reports its finish. Key 27_1001_2 is made of type, player and seed, so
  // when the second wave comes, the first one goes unreported.
  expect([ends, isSeen()]).toEqual([[last], [false, true]]);
  GlobalModel.instance.removeEventListener('battleFinish', note, note);
  find.mockRestore();
});
