/*
 * Plays a grown player's remaining days of the seven-day activity through, claiming all there is
 * on check-in, missions and carnival, and the pass at the end. The tests' clock moves a day on
 * after each round, so every step relies on the rounds before it. Red dots are read from the user
 * values that the server keeps up to date.
 */
import { beforeAll, expect, test } from 'vitest';
import tasks from '#content/tables/JsonEverydayTask';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { MissionModel } from '#modules/mission/MissionModel';
import { pass } from '#server/core/clock';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { countTask } from '#server/tasks';
import { startFeature } from './feature';
import { until } from './gameServer';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'CheckIn', 'Mission', 'Pass', 'SevenDayCarnival');
});

const missions = () => ModuleManager.getModuleByName('Mission')!.model as MissionModel;
const isRed = (slot: number): boolean => DataManager.userValue.ext_icon[slot]! > 0;
const gold = (): number => DataManager.userValue.gold;

/** Taps on what can be claimed until nothing is left of it, and tells how much gold that has brought. */
async function claim(button: string, proof: string): Promise<number> {
  const before = gold();
  game.tapAll(button);
  await game.see(proof);
  game.tapAll('beside');
  return gold() - before;
}

test('on the days that are left everything can be claimed once, and the red dots tell what is left', async () => {
  // The grown player is already on the third day; the list must show the new day before anything
  // is claimed.
  for (let day = 3; day <= 7; day++) {
    GlobalModel.instance.doGetPuList();
    await until(() =>
      DataManager.PuList!.some(({ activityId, ctime }) => activityId === 1062 && ctime === day),
    );

    game.open('CheckIn');
    await game.see('可签到');
    await claim('签到', '签到成功');
    expect(isRed(Slot.checkIn)).toBe(false);

    for (const { id, mission_limit } of Object.values(tasks)) countTask(game.player, id, mission_limit);
    game.open('Mission');
    await game.see('一键领取');
    await game.see('今日活跃 0');
    // Each task brings 10 gold and 10 points. With 8 tasks that would be 80, enough for the chests
    // at 30, 50 and 70, while the one at 100 is skipped.
    const points = 10 * Object.keys(tasks).length;
    expect(await claim('一键领取', '获得以下奖励')).toBe(points);
    for (const [index, needed] of [30, 50, 70, 100].entries()) {
      if (needed > points) continue;
      game.tapAll(`Sche${index}`);
      await claim('Receive', '获得以下奖励');
    }
    if (day === 3) {
      game.tapAll('成就');
      while (isRed(Slot.dailyTasks)) {
        // The list is remembered before the claim and awaited as a new object, otherwise the loop
        // would look at a red dot from before the answer.
        const { achievement } = missions();
        await claim('一键领取', '达成成就');
        await until(() => missions().achievement !== achievement);
      }
    }
    expect(isRed(Slot.dailyTasks)).toBe(false);

    game.open('SevenDayCarnival');
    await game.see('登录即可领取');
    await claim('领取', '获得以下奖励');
    game.tapAll('item2');
    while (game.screen.texts().includes('领取')) await claim('领取', '获得以下奖励');
    pass(24);
  }

  game.open('Pass');
  await game.see('一键领取');
  await claim('一键领取', '获得以下奖励');
  expect(isRed(Slot.battlePass)).toBe(false);
  // Any message shown along the way, such as a refusal, would have stayed in this list.
  expect(game.said).toEqual([]);
});
