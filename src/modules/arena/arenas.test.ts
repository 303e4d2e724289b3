/*
 * Plays the local arena and the one across servers, partly through what the screen shows and
 * partly by asking the server directly. A case that needs the screen gets a new player from begin,
 * opens a window, taps captions and waits for texts. Its fights are settled by fightOut, and who
 * wins them follows from the shared strength. The world and the beginner are made once and outlive
 * the cases, so what one case does to them is still there for the next.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { amount, challengeLetter, kindOf } from '#content/items';
import { arena } from '#data/addresses/arena';
import { crossServiceArena as cross } from '#data/addresses/crossServiceArena';
import { ArenaEntry } from '#data/arena';
import { Slot } from '#data/Slot';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { countOf } from '#server/belongings/things';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { enemies } from '#server/fight/lineUps';
import { fights, finish, replay, runningFight } from '#server/fights';
import { changePlaces, holders, placeOf, powerIn } from '#server/ladder';
import { mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { take } from '#server/rewards';
import { startFeature } from '../../../test/feature';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import type { Entry } from './ArenaListItemRender';
import type { ArenaView } from './ArenaView';

const game = await startFeature(
  startGrownPlayer,
  ...(['Battlefield', 'Arena', 'CrossServiceArena'] as const),
);
const { open, said, screen, see, tapAll } = game;
/**
 * Replaced by begin, while world is read once from the first player. The ladder helpers get that
 * world together with later players, who therefore have to live in it.
 */
let { player } = game;
const { world } = player;
const beginner = otherPlayer(world, '破阵子');
Object.assign(profileOf(beginner.player), { level: 45, start_day: 7 });

/** Decides who wins the next fights. */
let strength = 0;
/**
 * Taken before the spy is set; calling fights.start inside the replacement would call the
 * replacement again.
 */
const { start } = fights;
// Keeps the order of each fight but swaps its enemy for a single one. The strength is read when
// the fight starts, so a case has to set it before it taps.
vi.spyOn(fights, 'start').mockImplementation((one, order) =>
  start(one, { ...order, enemy: enemies('对手', [{ id: 10412, level: 50 }], strength) }),
);
/** Each case has a player of its own. */
async function begin(): Promise<void> {
  // The player is read again only after entering, as the old variable would still hold the player
  // of the case before.
  await game.enterAs(startGrownPlayer);
  ({ player } = game);
  strength = 0;
  // Emptied in place, because this is the very array that the game handed out at the start.
  said.length = 0;
}

/** Fights to the end and leaves the result. Returns what shows the fight again. */
async function fightOut(): Promise<string> {
  // The tap has only asked for a fight, so this retries until the server has one running. The key
  // is kept now because the fight is finished in the next step.
  const { key } = await vi.waitFor(() => runningFight(player));
  finish(player, runningFight(player));
  // An event that is sent before somebody listens is lost, so the listener has to be there before
  // the end of the battle is announced.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
  return key;
}
const list = () => (ModuleManager.getViewByName('Arena') as unknown as ArenaView).ArenaList;
const entries = () => list().array as readonly Entry[];
const texts = (): string => screen.texts().join();
const lettersOf = (title: string) => mailsOf(player).filter((mail) => mail.title === title);

describe('the ladder', () => {
  beforeEach(async () => {
    await begin();
    open('Arena');
    await see('我的排名：25');
  });

  test('who beats somebody ahead gets that place with its points, and a lost fight changes nothing', async () => {
    // Kept from before the fight, since its place and points are what the player must have
    // afterwards.
    const { value: ahead } = entries().findLast(({ value }) => value.state === ArenaEntry.ahead)!;
    tapAll('挑战');
    const won = await fightOut();
    await see(`我的排名：${ahead.rank}`);
    await see(`积分：${ahead.points}`);
    expect(placeOf(world, ahead.arenaId)).toBe(25);

    // Strong enough to beat the player. The lost fight costs a try all the same: ten less two
    // leaves 8.
    strength = 1000;
    tapAll('挑战');
    const lost = await fightOut();
    await see('剩余次数：8');
    expect(texts()).toContain(`我的排名：${ahead.rank}`);
    expect(DataManager.userValue.ext_icon[Slot.arena]).toBe(8);

    tapAll('战报');
    await see('挑战失败');
    // Ten points for each place gained: from 25 to 20, for example, it would be 10 * 5 = 50. The
    // lost fight adds nothing.
    expect(screen.texts()).toEqual(
      expect.arrayContaining(['挑战成功', `积分：+${10 * (25 - ahead.rank)}`, '积分：+0']),
    );
    tapAll('beside');
    for (const key of [won, lost]) expect(() => replay(player, key)).not.toThrow();
  });

  test('a list that is no longer true is renewed, and the player reads why', async () => {
    // Places count from 1 and the array from 0, so index 29 holds place 30. The swap happens on
    // the server alone, which leaves the shown list outdated.
    changePlaces(world, player.id, holders(world)[29]!);
    tapAll('挑战');
    await see('我的排名：30');
    changePlaces(world, player.id, holders(world)[24]!);
    tapAll('扫荡', 'Buy');
    await see('我的排名：25');
    // Exactly two notices: one for the refused fight and one for the refused sweep.
    expect(said).toEqual(Array(2).fill('排名已发生变化'));
  });

  test('more tries are bought, and letters pay once no free one is left', async () => {
    const { gold, prestige } = DataManager.userValue;
    // Takes away all letters but three: of 8, for example, 8 - 3 = 5 would go.
    take(player, amount('item', challengeLetter, countOf(player, kindOf('item'), challengeLetter) - 3));
    tapAll('AddNumTimes', 'Buy');
    await see('剩余次数：11');
    expect(DataManager.userValue.gold).toBe(gold - 20);

    // The first sweep uses up the 11 free tries and leaves the 3 letters alone; the second has
    // nothing but the letters and leaves 0. Together that is 14 tries at 30 prestige each, 420 in
    // all.
    for (const left of [3, 0]) {
      tapAll('扫荡', '+10', '+10');
      screen.tap('Buy');
      screen.pass(100);
      // Taps again before the reward has been seen; the dialog with its +10 must not be there at
      // that moment.
      screen.tap('扫荡');
      screen.pass(100);
      expect(screen.texts()).not.toContain('+10');
      await see('恭喜获得');
      tapAll('beside');
      await see(`挑战书：${left}`);
    }
    expect(DataManager.userValue.prestige).toBe(prestige + 14 * 30);
  });

  test('free tries are used up first, and those that were bought stay until they are', () => {
    askAs(player, arena.arenaBuyNum, { buyNum: 1 });
    // Each row is what is swept and what the next day starts with. With 10 free tries and 1
    // bought, sweeping 0 or 10 leaves the bought one, so 11 follow; sweeping 11 uses it too, so 10
    // follow. The rows build on each other.
    for (const [swept, next] of [
      [0, 11],
      [10, 11],
      [11, 10],
    ] as const) {
      const mineRank = placeOf(world, player.id);
      // A place used as an index points at the next one behind: from place 25, index 25 holds
      // place 26. Sweeping needs somebody weaker, and the place is read anew in each round.
      const weaker = { id: holders(world)[mineRank]!, rank: mineRank + 1, mineRank, type: 1 };
      if (swept) askAs(player, arena.arenaAllChallenge, { ...weaker, num: swept });
      pass(24);
      expect(askAs(player, arena.arena, {}).rmFreeNum).toBe(next);
    }
  });

  test('others try for the place of who is away', async () => {
    pass(9);
    open('Arena');
    await see('竞技场');
    tapAll('战报');
    await vi.waitFor(() => {
      // The screen's time moves on with each retry; waiting alone would not advance it.
      screen.pass(600);
      expect(texts().match(/防守(成功|失败)/g)).toHaveLength(2);
    });
    tapAll('beside');
  });

  test('the day and the season pay for the place that was shown', async () => {
    const place = placeOf(world, player.id);
    // Empties the mailbox in place, so that the letters counted below come from the following
    // week.
    mailsOf(player).splice(0);
    pass(24 * 7);
    open('Arena');
    await see('剩余次数：10');
    // Letters that say the same have become one.
    const [daily, season] = [lettersOf('竞技场每日奖励'), lettersOf('竞技场赛季奖励')];
    expect([daily.length, season.length]).toEqual([1, 1]);
    expect(daily[0]!.count).toBe(7);
    // The letter has to name the place that was read before the week passed.
    expect(season[0]!.text).toContain(`第${place}，`);
  });
});

test('beginners stand at the end, and meet opponents of whom each comes closer to their strength', () => {
  const { list, rank } = beginner.ask(arena.arena, {});
  expect(rank).toBe(holders(world).length);
  // Four opponents ahead and, last, an entry of state 0. All of them lie within eight places of
  // the end.
  expect(list.map((one) => one.state)).toEqual([1, 1, 1, 1, 0]);
  expect(list.every((one) => one.rank >= rank - 8)).toBe(true);
  // Written straight into the profile. With more strength the farthest opponent moves over 30
  // places ahead, yet stays weaker than this number.
  profileOf(beginner.player).battleNum = 100_000;
  const [farthest] = beginner.ask(arena.arena, {}).list;
  expect(farthest!.rank).toBeLessThan(rank - 30);
  expect(powerIn(world, farthest!.arenaId)).toBeLessThan(100_000);
});

/**
 * Turns a place, counted from 1, into what a request needs. It looks at the ladder when called, so
 * the table below calls it inside its functions.
 */
const entryAt = (rank: number) => ({
  id: holders(world)[rank - 1]!,
  rank,
  type: 1,
  mineRank: placeOf(world, beginner.player.id),
});
// Each request is wrapped in a function, so that it runs inside expect, where its error is caught,
// and reads the player of that moment.
test.each<[string, () => unknown, string]>([
  ['a fight for the first place', () => beginner.ask(arena.challenge, entryAt(1)), 'arena_notinreach'],
  [
    'sweeping somebody ahead',
    () => beginner.ask(arena.arenaAllChallenge, { ...entryAt(1), num: 1 }),
    'arena_notinreach',
  ],
  [
    'a fight with somebody who was not offered',
    () => beginner.ask(cross.getCrossServiceArenaChallenge, { playerArenaId: player.id, type: 1 }),
    'crossservicearena_notoffered',
  ],
  [
    'a box before its time',
    () => beginner.ask(cross.getCrossServiceArenaBoxReward, { boxId: 1 }),
    '没有可领取的奖励',
  ],
  [
    'a like for oneself',
    () => beginner.ask(cross.getCrossServiceArenaWors, { arenaPid: beginner.player.id }),
    '该玩家不存在',
  ],
])('refuses %s', (_name, ask, reason) => expect(ask).toThrow(reason));

test('fights across servers bring points, prestige and boxes, and the season pays for them', async () => {
  await begin();
  const { prestige } = DataManager.userValue;
  open('CrossServiceArena');
  await see('我的排名：无');
  // The first round is won and brings 20 points; the second, with strength 1000, is lost and still
  // brings 5, which makes 25.
  for (const [index, points] of [20, 25].entries()) {
    strength = index * 1000;
    tapAll('挑战');
    await fightOut();
    await see('恭喜获得');
    tapAll('beside');
    await see(`积分：${points}`);
  }
  expect(DataManager.userValue.prestige).toBe(prestige + 60);
  expect(DataManager.userValue.ext_icon[Slot.crossServerArena]).toBe(8);
  tapAll('Sche0', 'Receive');
  await see('恭喜获得');
  tapAll('beside');
  await see('已领取');

  // New opponents have not been fought yet, so the mark for those already challenged has to vanish
  // from the whole screen.
  tapAll('换一批');
  await vi.waitFor(() => expect(texts()).not.toContain('已挑战'));
  expect(texts()).toContain('换一批(3)');
  tapAll('挑战记录');
  await see('失败');
  expect(texts()).toContain('胜利');
  tapAll('beside');

  tapAll('荣耀榜');
  await see('第1名');
  tapAll('点赞');
  await see('恭喜获得');
  tapAll('beside');
  await see('已点赞');
  expect(texts()).toContain('获赞：1');

  pass(24 * 7);
  tapAll('跨服竞技');
  await see('积分：0');
  expect(lettersOf('跨服竞技赛季奖励')).toHaveLength(1);
  // Who only looks at a season isn't paid for it, and a week later has got what was in that letter.
  pass(24 * 7);
  tapAll('跨服竞技');
  await see('剩余次数：10');
  await vi.waitFor(() => {
    // A letter without a count stands for one, hence the default. The second week must have
    // claimed the old letter without adding another.
    const letters = lettersOf('跨服竞技赛季奖励').map(({ isClaimed, count = 1 }) => [isClaimed, count]);
    expect(letters).toEqual([[true, 1]]);
  });
});

test('nobody of the own server is met across servers', () => {
  const rivals = Array.from({ length: 2 }, () => world.addPlayer());
  for (const rival of rivals) {
    startGrownPlayer(rival);
    const [opponent] = askAs(rival, cross.getCrossServiceArena, {}).fightList;
    // Both rivals fight once, one after the other, so that each has taken part before the lists
    // are searched.
    askAs(rival, cross.getCrossServiceArenaChallenge, { playerArenaId: opponent!.arenaId, type: 1 });
    finish(rival, runningFight(rival));
  }
  // Thirty renewed lists are searched rather than one, and the other rival must be missing from
  // each.
  for (let count = 0; count < 30; count += 1) {
    askAs(rivals[0]!, cross.getCrossServiceArenaRefersh, {});
    const { fightList } = askAs(rivals[0]!, cross.getCrossServiceArena, {});
    expect(fightList.map(({ arenaId }) => arenaId)).not.toContain(rivals[1]!.id);
  }
});
