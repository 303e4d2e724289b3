/*
 * Follows a new guest on the home screen through the first two floors: a second hero joins the
 * team, is equipped, and both fights are skipped to their results. Any error the page reports
 * fails the test.
 */
import { expect, test } from 'vitest';
import { FLOOR_BASE } from '#data/floors';
import { floorLineUp } from '#server/fight/floors';
import { arrive } from '../../tools/play';
import { beginAsGuest } from './guest';
import { openGame } from './player';

test('a new guest puts a second hero into the team, dresses it and wins two floors with it', async () => {
  const player = await openGame();
  await arrive(player);
  await beginAsGuest(player);
  await player.waitFor('第1关');
  await player.tap('上阵');
  await player.waitFor('选择武将');
  await player.idle();
  await player.tap('上阵');
  await player.waitFor('更换');
  await player.tap('一键穿戴');
  await player.waitFor('铁剑');
  await player.tap('挑战');
  await player.waitFor('首次通关奖励');
  await player.idle();
  await player.tap('开始战斗');
  await player.skipTo('下一关');
  // The name of the first enemy on floor 2 shows that the button led straight into the next fight.
  await player.waitFor(floorLineUp(FLOOR_BASE + 2).heroes[0]!.name);
  await player.skipTo('确认');
  await player.waitFor('第3关');
  expect(player.errors).toEqual([]);
});
