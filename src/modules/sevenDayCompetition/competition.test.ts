import { beforeAll, expect, test } from 'vitest';
import { sevenDayCompetition } from '#data/addresses/sevenDayCompetition';
import { heroesOf } from '#server/belongings/heroes';
import { pass } from '#server/core/clock';
import { entering } from '#server/core/Session';
import { mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { askAs } from '../../../test/otherPlayer';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'SevenDayCompetition');
});

test('a day ranks the players, pays by mail when it is over, and the seventh ends the event', async () => {
  game.open('SevenDayCompetition');
  await game.see('我的排名：1');
  expect(game.screen.texts()).toContainEqual(expect.stringMatching(/^我的武将：\d+$/));
  game.tapAll('装备竞赛');
  await game.see('活动尚未开始');

  pass(24);
  for (const prepare of entering) prepare(game.player);
  // What is lost later changes no day that is over, and the event had begun before this player came.
  heroesOf(game.player).heroes.splice(1);
  const key = { pid: 1064, activityId: 1064, isTotal: 0 };
  const placeOn = (day: number) =>
    askAs(game.player, sevenDayCompetition.accSevenConTestInfo, { ...key, day }).rank;
  expect([1, 3].map(placeOn)).toEqual([0, 1]);

  pass(24 * 6);
  for (const prepare of entering) prepare(game.player);
  for (const prepare of entering) prepare(game.player);
  expect(mailsOf(game.player).filter(({ title }) => title.startsWith('七日竞赛'))).toHaveLength(5);
  game.open('SevenDayCompetition');
  await game.see('活动已经结束，即将关闭。');
  game.tapAll('确定');
  expect(game.screen.texts()).toEqual([]);
});
