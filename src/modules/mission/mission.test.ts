/*
 * Walks through the mission page on a running game: tasks are claimed, then a chest, then the
 * achievements, until the red dot is out, and finally midnight passes with the page open. The last
 * test checks the claim order on a bare model without a game.
 */
import { beforeAll, expect, test } from 'vitest';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { countTask, dailyChests } from '#server/tasks';
import { startFeature } from '../../../test/feature';
import { until } from '../../../test/gameServer';
import { MissionModel } from './MissionModel';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Mission');
});

const model = () => ModuleManager.getModuleByName('Mission')!.model as MissionModel;
const isRed = (): boolean => DataManager.userValue.ext_icon[Slot.dailyTasks] === 1;

test('tasks open the chests, everything is claimed once, and the red dot goes out with the last reward', async () => {
  // The account has bought something in the shop already.
  for (const id of [1, 2, 3]) countTask(game.player, id, 10);
  game.open('Mission');
  await game.see('今日活跃 0');
  game.tapAll('一键领取');
  await game.see('获得以下奖励');
  game.tapAll('beside');
  expect(game.screen.texts()).toContain('今日活跃 40');

  game.tapAll('Sche0');
  game.tapAll('Receive');
  await game.see('获得以下奖励');
  game.tapAll('beside', '一键领取');
  expect(game.screen.texts()).toContain('没有可领取的任务奖励');
  // 40 points reach only the chest at 30, the next one needing 50. So the first state is claimed,
  // 2, and the others remain at 0.
  expect(dailyChests.rows(game.player).map(({ state }) => state)).toEqual([2, 0, 0, 0]);

  game.tapAll('成就');
  // Each answer is stored as a new object. Keeping the old one lets the wait below notice that the
  // list has been asked for again after the claim.
  const { achievement } = model();
  game.tapAll('一键领取');
  await game.see('达成成就');
  game.tapAll('beside');
  await until(() => model().achievement !== achievement);
  expect(isRed()).toBe(false);

  // Midnight passes while the tasks are open.
  countTask(game.player, 4, 10);
  game.tapAll('每日任务');
  await game.see('领取');
  // The button on screen still belongs to yesterday's task. Tapping it must lead to the new day's
  // page with no points.
  pass(24);
  game.tapAll('领取');
  await game.see('今日活跃 0');
});

test('what can be claimed stands first, what was claimed last', () => {
  // Every state but 0 occurs twice, which also shows that equal ones keep their order.
  const states = [2, 1, 0, 2, 1].map((state, index) => ({ id: index + 1, state }));
  new MissionModel().stateSort(states);
  expect(states.map(({ id }) => id)).toEqual([2, 5, 3, 4, 1]);
});
