/*
 * Plays ranked matches through the real window against the game's server code, with a second
 * player who asks it directly. Two things are taken out of chance: the test itself decides when
 * the invented opponent comes, and the side named by loser gets a helpless line-up. Each case
 * starts with new players and an open window, and win and watch carry a match through to its end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import levels from '#content/tables/JsonRankMatchLevel';
import { leaderboard } from '#data/addresses/leaderboard';
import { rankMatch } from '#data/addresses/rankMatch';
import { Slot } from '#data/Slot';
import type { Dispatcher } from '#engine/Dispatcher';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import type { Player } from '#server/core/state';
import { enemies } from '#server/fight/lineUps';
import { fights, finish, replay, runningFight } from '#server/fights';
import { mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { otherPlayer } from '../../../test/otherPlayer';

/** Lets the invented opponent come for whom the player waits. */
let patienceEnds = (): void => {};
// Keeps the action instead of scheduling it, so an opponent appears only when a test calls
// patienceEnds.
vi.mock('#server/core/later', () => ({
  later: (_player: Player, _seconds: number, act: () => void) => void (patienceEnds = act),
}));

const game = await startFeature(
  startGrownPlayer,
  ...(['Battle', 'Battlefield', 'RankMatch', 'Leaderboard'] as const),
);
const { open, said, screen, see, tapAll, loseAnswer } = game;
let { player } = game;
let other: ReturnType<typeof otherPlayer>;
const queueUp = () => other.ask(rankMatch.rankMatch, { type: 2, cpid: '' });
const recordsOf = () => other.ask(rankMatch.rankMatchRecord, {}).values;

/** Makes sure who wins: one hero who can do nothing leads the side that loses. */
let loser: 'attackers' | 'defenders' = 'defenders';
/**
 * Taken before the spy is set, so the replacement can call the original without calling itself.
 */
const { unseen } = fights;
vi.spyOn(fights, 'unseen').mockImplementation((where, fight) => {
  const { heroes } = enemies('', [{ id: 10412, level: 1 }], 0);
  return unseen(where, { ...fight, [loser]: { ...fight[loser], heroes } });
});

/** Each case has two players of its own. */
beforeEach(async () => {
  // Entering anew replaces the player, so the variable is read again and the opponent is put into
  // the same world.
  await game.enterAs(startGrownPlayer);
  ({ player } = game);
  other = otherPlayer(player.world, '破阵子');
  Object.assign(profileOf(other.player), { level: 40, start_day: 7 });
  loser = 'defenders';
  said.length = 0;
  open('RankMatch');
  await see('中郎将一阶');
});

/** Watches the match to its end and leaves the result. Returns its key. */
async function watch(): Promise<string> {
  await see('对战中');
  // The key is read while the fight still runs, as the tests need it afterwards to find the
  // record.
  const { key } = runningFight(player);
  finish(player, runningFight(player));
  // The exit is announced by hand. The button offers a new match only once the model has left the
  // fighting state.
  (ModuleManager.getModelByName('Battle') as unknown as Dispatcher).dispatchEvent('ExitBattleEvent', [true]);
  await see('开始匹配');
  return key;
}

/** Wins against an invented player, and reaches the next step. */
async function win(): Promise<void> {
  tapAll('开始匹配');
  await see('取消匹配');
  patienceEnds();
  await watch();
  await see('中郎将三阶');
}

test('who waits alone can leave, and meets an invented player after a while', async () => {
  tapAll('开始匹配');
  await see('取消匹配');
  tapAll('战报', 'BtnClose');
  // Both the records and the close button are refused, so the same message appears twice.
  expect(said).toEqual(Array(2).fill('正在匹配对手，请先取消匹配'));
  tapAll('取消匹配');
  await see('开始匹配');
  // The action kept from the cancelled wait still runs here, and must not start a fight.
  patienceEnds();
  expect(() => runningFight(player)).toThrow();

  await win();
  await see('4/5');
  expect(DataManager.userValue.ext_icon[Slot.rankedMatchesLeft]).toBe(4);
});

test('what a level brings is given when it is first reached, and promised no more', async () => {
  const { gold } = DataManager.userValue;
  await win();
  expect(DataManager.userValue.gold).toBe(gold + 100);
  // Drops the player by one level, so that the next win reaches the same step a second time; the
  // gold must then stay at the first 100.
  profileOf(player).godjade -= 1;
  open('RankMatch');
  await see('中郎将一阶');
  expect(screen.texts()).toContain('中郎将三阶');
  await win();
  await see('3/5');
  expect(DataManager.userValue.gold).toBe(gold + 100);
});

test('two players who wait at the same time meet in the same fight, and both can watch it again', async () => {
  loser = 'attackers';
  profileOf(other.player).godjade = 30;
  // The other player is in the queue first, so the tap finds an opponent without patienceEnds.
  queueUp();
  tapAll('开始匹配');
  const key = await watch();
  await see('4/5');
  // Who loses to somebody of a much higher level keeps the own one.
  expect(profileOf(other.player).godjade).toBe(30);
  // The record is told from the other player's side, where 2 is a loss; the window shows the same
  // fight as a victory.
  expect(recordsOf()).toMatchObject([{ win: 2, battleKey: key, role: { id: player.id } }]);
  expect(() => replay(other.player, key)).not.toThrow();
  tapAll('战报');
  await see('破阵子');
  expect(screen.texts()).toContain('胜利');
  tapAll('beside');
});

test('a lost connection leaves nobody in the queue', async () => {
  patienceEnds = () => {};
  // A new function marks the start. Once patienceEnds is a different one, the server has taken the
  // request, and only its answer gets lost.
  const before = patienceEnds;
  await loseAnswer(
    () => tapAll('开始匹配'),
    () => patienceEnds !== before,
  );
  await see('开始匹配');
  expect(DataManager.isMathQueue).toBe(false);
  queueUp();
  // The other player queues up and has no record, so nobody was left there to be matched with.
  expect(recordsOf()).toEqual([]);
  other.ask(rankMatch.rankMatchCancel, { type: 2 });
});

test('a season pays who has fought in it for the level that was reached', async () => {
  const letters = (one = player) => mailsOf(one).filter(({ title }) => title === '排位赛季奖励');
  await win();
  const level = profileOf(player).godjade;
  tapAll('段位奖励');
  await see(`当前段位：${levels[level]!.name}`);
  tapAll('beside');
  pass(7 * 24);
  open('RankMatch');
  await see('5/5');
  expect(letters()).toMatchObject([{ info: levels[level]!.rewards }]);
  // The new season starts six levels below the one reached, while the letter pays for the level
  // before that drop.
  expect(profileOf(player).godjade).toBe(level - 6);
  // Nobody has fought in the next one.
  pass(6 * 24);
  other.ask(rankMatch.rankMatchInfo, {});
  // The second season adds no letter: the player keeps the one from the first, and the other, who
  // never fought, has none.
  expect([letters(), letters(other.player)].map(({ length }) => length)).toEqual([1, 0]);
});

test('the first of a ranking is liked once a day', async () => {
  tapAll('排行榜');
  await see('段位：天下无双');
  tapAll('等级');
  await see('等级：95');
  // Overtakes the 95 on the screen without a redraw, so the first like goes to an outdated leader
  // and only renews the list.
  profileOf(other.player).level = 120;
  tapAll('点赞');
  await vi.waitFor(() => expect(said.at(-1)).toBe('榜首已经易主，排行榜已更新'));
  await see('等级：120');
  // Read after the refused like, so the 10 gold come from the second one alone.
  const { gold } = DataManager.userValue;
  tapAll('点赞');
  await see('已赞');
  expect(DataManager.userValue.gold).toBe(gold + 10);
  tapAll('已赞');
  expect(said.at(-1)).toBe('今日已为该榜首点过赞');
  // Opened again, it shows nothing of the ranking that was left.
  tapAll('战力');
  await see('战力：32.2万');
  tapAll('beside', '排行榜');
  expect(screen.texts()).not.toContain('战力：32.2万');
  expect(() => other.ask(leaderboard.Rankl, { type: 99 })).toThrow();
});
