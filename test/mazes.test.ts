/*
 * Plays mazes, the bird game and the nodes of `SpaceBattle` on the screen, and checks the rules of
 * mazes by direct requests as well. Cases that walk a maze call `enter` first, which brings in a
 * fresh player with 88 stamina and replaces the shared `player`. From there `walk` goes stone by
 * stone and `fightBoss` ends the way. Stamina, gold and position are then compared with what the
 * server has counted.
 */
import { expect, test, vi } from 'vitest';
import { mazes } from '#content/mazes';
import { maze } from '#data/addresses/maze';
import { BOSS_CELL, ENTRANCE } from '#data/maze';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { currentTeam } from '#server/belongings/heroes';
import { profileOf } from '#server/core/profile';
import { enemies } from '#server/fight/lineUps';
import { fights, finish, runningFight } from '#server/fights';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from './feature';
import { otherPlayer } from './otherPlayer';
import type { FlyBirdGameView } from '#modules/flyBirdGame/FlyBirdGameView';
import type { MazeModel } from '#modules/maze/MazeModel';
import { MazeTipsPopup } from '#modules/maze/MazeTipsPopup';

const game = await startFeature(startGrownPlayer, 'Play', 'Maze', 'FlyBirdGame', 'SpaceBattle', 'Formation');
const { open, said, screen, see, tapAll } = game;
/**
 * Replaced by `enter`, so it has to be read at the time of use.
 */
let { player } = game;
const model = ModuleManager.getModelByName('Maze') as unknown as MazeModel;
const stamina = (): number => DataManager.userValue.orders;
/**
 * Both are needed: the stone reached and the movement over. As long as there's no walk, `at` is
 * undefined and the wait goes on.
 */
const standsOn = (stone: number) =>
  vi.waitFor(() => expect([model.walk?.at, model.isMoving]).toEqual([stone, false]));

/** Steps on one stone after the other, and closes what is found there. */
async function walk(...stones: number[]): Promise<void> {
  for (const stone of stones) {
    tapAll(`CheckpointFrame${stone}`);
    // Each stone waits for the one before, and the window found there is closed, as it would be in
    // the way of the next tap.
    screen.pass(300);
    await standsOn(stone);
    MazeTipsPopup.Hide();
    screen.pass(300);
  }
}
/**
 * Steps of 5 lead to the next row, steps of 1 along it. These are eight steps at one stamina each,
 * so 88 becomes 80.
 */
const wayToBoss = [6, 11, 16, 21, 22, 23, 24, BOSS_CELL];

/**
 * `won` is merely what the client is told. The server settles the fight by its own line-ups in
 * `finish`, so a defeat also needs an enemy who is strong enough.
 */
async function fightBoss(won: boolean): Promise<void> {
  tapAll(`CheckpointFrame${BOSS_CELL}`, '进攻');
  // `waitFor` tries again as long as `runningFight` throws, that is until the server has begun the
  // fight.
  await vi.waitFor(() => runningFight(player));
  finish(player, runningFight(player));
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [won]);
}

/** The player of a case of its own enters the maze that comes next. */
async function enter(): Promise<void> {
  await game.enterAs(startGrownPlayer);
  ({ player } = game);
  said.length = 0;
  open('Maze');
  await see('体力：88/100');
  tapAll('探索');
  await standsOn(ENTRANCE);
}

test('whoever loses to the boss begins again at the entrance of a known maze; who wins opens the next', async () => {
  await enter();
  await walk(...wayToBoss);
  expect(stamina()).toBe(80);

  // Taken before the spy is set; calling `fights.start` inside the replacement would lead back to
  // the spy. It holds for one fight, so the second meets the usual boss.
  const { start } = fights;
  vi.spyOn(fights, 'start').mockImplementationOnce((one, order) =>
    start(one, { ...order, enemy: enemies('强敌', [{ id: 10412, level: 50 }], 1000) }),
  );
  await fightBoss(false);
  await see('探索中');
  // Whoever leaves during that fight can't know yet whether the maze is over.
  const isOn = vi.spyOn(model.fight, 'isOn', 'get').mockReturnValue(true);
  tapAll('探索');
  expect(said.at(-1)).toBe('战斗中，无法移动');
  isOn.mockRestore();
  tapAll('探索');
  await standsOn(ENTRANCE);
  // The stones opened on the first walk are still open, although the player is back at the
  // entrance.
  expect(model.walk!.cells.filter(({ openState }) => openState === 1).length).toBeGreaterThan(15);

  await walk(...wayToBoss);
  await fightBoss(true);
  // A tap before the answer would begin a maze anew that is still taken for one under way.
  expect(model.maze!.nowMapId).toBe(0);
  await vi.waitFor(() => expect(model.maze?.maxMapId).toBe(3));
  await see('铜雀暗道');
  // The second walk costs eight more, from 80 to 72; the fights and the return to the entrance
  // cost none.
  expect([model.maze!.nowMapId, stamina()]).toEqual([0, 72]);
});

test.each(mazes)('the list tells who holds maze $number', ({ number, lord }) => {
  expect(DataManager.findLanguage(`space_desc_${number}`)).toContain(lord.name);
});

test('a step whose answer was lost counts once, and the player stands where it led', async () => {
  await enter();
  const step = (): void => {
    tapAll('CheckpointFrame2');
    screen.pass(300);
  };
  // The server has counted the step at 87, but the client hears nothing and has to find out by
  // itself.
  await game.loseAnswer(step, () => profileOf(player).orders === 87);
  await standsOn(2);
  expect(stamina()).toBe(87);
  MazeTipsPopup.Hide();
  screen.pass(300);
});

test('a sweep costs its stamina once however often it is tapped, and more is sold at a rising price', async () => {
  await enter();
  // Who leaves during a step has not made it.
  tapAll('CheckpointFrame2', '返回');
  // The sweep takes 25 from 88. Three of them would leave 13, and a counted step before it would
  // leave 62 instead of 63.
  screen.tap('扫荡', 3);
  await see('扫荡完成');
  tapAll('beside');
  await see('体力：63/100');

  const { gold } = DataManager.userValue;
  tapAll('Add', 'Add', 'Add');
  screen.tap('Buy');
  screen.pass(300);
  // The answer that makes the next ones dearer is still on its way.
  screen.tap('Add');
  screen.pass(100);
  expect(screen.texts()).not.toContain('购买体力');
  await see('体力：66/100');
  // Each piece costs 2 more than the one before: 2, 4 and 6 for three, and 8 for the next.
  expect(gold - DataManager.userValue.gold).toBe(2 + 4 + 6);
  tapAll('Add');
  await see('元宝：8');
  tapAll('beside');
  // What the last visit knew is no basis for a price.
  expect(game.openHastily('Maze', 'Add')).not.toContain('购买体力');
});

// Asks the server without a screen, since the client wouldn't let most of these steps be tried.
// The order matters: level first, then entering, then moving.
test('a beginner walks the first maze as soon as it opens, and only as mazes are walked', () => {
  const { player: beginner, ask } = otherPlayer(player.world, '破阵子');
  const enter = (mapId: number) => ask(maze.getMazeMap, { mapId });
  const move = (gridId: number) => ask(maze.getMazeMove, { mapId: 1, gridId });
  expect(() => enter(1)).toThrow('play_notlevel');
  profileOf(beginner).level = 35;
  expect(() => move(2)).toThrow('maze_left');
  expect(() => enter(2)).toThrow('maze_localnotunlocking');
  expect(() => ask(maze.getMazeUp, { mapId: 1 })).toThrow('maze_localnotunlocking');
  expect(enter(1).nowGridId).toBe(ENTRANCE);
  expect(() => move(7)).toThrow('maze_toofar');
  expect(() => ask(maze.getMazeFight, { mapId: 1, gridId: BOSS_CELL, cpid: '' })).toThrow('maze_noenemy');
  expect(() => ask(maze.getMazeBuyOrder, { buyNum: 1 })).toThrow('maze_strengthlimit');
  move(2);
  // One step has been paid for; the refused requests before it have cost nothing.
  expect(profileOf(beginner).orders).toBe(99);
});

test('the bird that nobody lifts falls to the ground; each pair of canes that it passes counts once', async () => {
  // With a fixed number the canes stand alike in each run, so the flight below can be repeated.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  open('FlyBirdGame');
  tapAll('开始');
  screen.pass(8000);
  expect(screen.texts()).toContain('本局得分：0');
  screen.tap('再来一次');
  const bird = (ModuleManager.getViewByName('FlyBirdGame') as unknown as FlyBirdGameView).Subject;
  const fly = (): void => {
    screen.pass(20);
    // `y` grows downwards, so the bird is lifted whenever it sinks below 330.
    if (bird.y > 330) screen.tap('Subject');
  };
  // Also stops when the round is lost, so a crash fails the check below instead of looping on.
  while (!screen.texts().includes('得分：1') && !screen.texts().includes('再来一次')) fly();
  // Another 400 ms of flight past the same pair must leave the score at 1.
  for (let frame = 0; frame < 20; frame += 1) fly();
  expect(screen.texts()).toContain('得分：1');
  vi.mocked(Math.random).mockRestore();
});

test('from a node only those beside it ahead can be visited, and the team is changed there as anywhere', async () => {
  open('SpaceBattle');
  tapAll('Checkpoint3', 'Checkpoint6');
  expect(screen.texts()).not.toContain('点击空白处关闭');
  tapAll('Checkpoint5');
  expect(screen.texts()).toContain('惊喜商店');
  tapAll('beside', 'Arraying');
  // Read from the server at each call, so the wait below sees the exchange once it's stored there:
  // the first two change places, the others keep theirs.
  const order = () => currentTeam(player).positions;
  const [first, second, ...others] = order();
  tapAll('BoxAnim1', 'BoxAnim2');
  await vi.waitFor(() => expect(order()).toEqual([second, first, ...others]));
});
