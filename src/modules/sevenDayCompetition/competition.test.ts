/*
 * Plays the event through in one long test: the ranking of the first day, the results of days that
 * are over, the mails and the closing of the screen. The steps share one game and one clock, which
 * `pass` moves forward, so their order matters. Results are read from the screen or asked for with
 * `askAs`, which also reaches players who are not on the screen.
 */
import { beforeAll, expect, test } from 'vitest';
import { sevenDayCompetition } from '#data/addresses/sevenDayCompetition';
import { heroesOf } from '#server/belongings/heroes';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { entering } from '#server/core/Session';
import type { Player } from '#server/core/state';
import { mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { askAs, otherPlayer } from '../../../test/otherPlayer';

const key = { pid: 1064, activityId: 1064, isTotal: 0 };
let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'SevenDayCompetition');
});

test('a day ranks the players, pays by mail when it is over, and the seventh ends the event', async () => {
  game.open('SevenDayCompetition');
  await game.see('我的排名：1');
  expect(game.screen.texts()).toContainEqual(expect.stringMatching(/^我的武将：\d+$/));
  // Chooses another day's contest while the first day still runs, so the page must say that it has
  // not begun.
  game.tapAll('装备竞赛');
  await game.see('活动尚未开始');

  // Somebody who is away at midnight comes back when all others have gone on.
  const { player: away } = otherPlayer(game.player.world, '晚归人');
  const { player: rival } = otherPlayer(game.player.world, '早行人');
  profileOf(away).level = 40;
  pass(24);
  // The entry steps run for the game's own player alone. `away` goes without them and must still
  // be ranked second.
  for (const prepare of entering) prepare(game.player);
  // Level 50 is reached only after midnight, so it must not lift `rival` above `away`, who had 40
  // in time.
  profileOf(rival).level = 50;
  const rankOf = (player: Player) =>
    askAs(player, sevenDayCompetition.accSevenConTestInfo, { ...key, day: 1 }).rank;
  expect(rankOf(away)).toBe(2);
  expect(rankOf(rival)).toBeGreaterThan(2);
  // What is lost later changes no day that is over, and the event had begun before this player came.
  heroesOf(game.player).heroes.splice(1);
  const resultOn = (day: number) =>
    askAs(game.player, sevenDayCompetition.accSevenConTestInfo, { ...key, day });
  expect([1, 3].map((day) => resultOn(day).rank)).toEqual([0, 1]);
  expect(resultOn(1).num).toBe(0);

  pass(24 * 6);
  for (const prepare of entering) prepare(game.player);
  // The second run must pay nothing again: the count of five mails below holds for both runs
  // together.
  for (const prepare of entering) prepare(game.player);
  expect(mailsOf(game.player).filter(({ title }) => title.startsWith('七日竞赛'))).toHaveLength(5);
  game.open('SevenDayCompetition');
  await game.see('活动已经结束，即将关闭。');
  game.tapAll('确定');
  expect(game.screen.texts()).toEqual([]);
});
