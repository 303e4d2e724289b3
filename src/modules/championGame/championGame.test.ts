/*
 * Plays whole seasons against the real server code by moving the clock, and checks what the player
 * sees on the screen, in the mail and in the server's own records. One game is started for all
 * cases, so time runs on from case to case and each begins by going forward to the next rest
 * between seasons. The helpers build on each other: goOn moves to a phase, tire makes the player
 * lose from there on, and watch and bet act on the page that is open.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { hidePopups } from '#controls/Popup';
import { championGame } from '#data/addresses/championGame';
import type { PinnacleScheduleInfo } from '#data/messages/modules/championGame';
import { Slot } from '#data/Slot';
import { Stage } from '#data/championship';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { heroesOf } from '#server/belongings/heroes';
import { fieldOf } from '#server/championship/brackets';
import { careerOf, seasonOf } from '#server/championship/championship';
import { hoursUntil, PRELIMINARY } from '#server/championship/clock';
import { coinsOf, openGuess } from '#server/championship/guesses';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { fight } from '#server/fight/Fight';
import { enemies } from '#server/fight/lineUps';
import { replays } from '#server/fight/replays';
import { deleteMails, mailsOf } from '#server/mail';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import { startFeature } from '../../../test/feature';

let game: Awaited<ReturnType<typeof startFeature>>;
beforeAll(async () => {
  game = await startFeature(startGrownPlayer, 'Battle', 'ChampionGame');
});

/** Lets the season go on to this phase, and looks at it. */
async function goOn(stage: number, phase: number, shown: string, day?: number): Promise<void> {
  // The clock moves forward, so a phase that has passed in this season is met in the next one.
  pass(hoursUntil(stage, phase, day)!);
  game.open('ChampionGame');
  await game.see(`当前赛程：${shown}`);
}

/** Each case begins with a season of its own, and with heroes whom nobody of the division can beat. */
beforeEach(async () => {
  hidePopups();
  // A former case may have left other values, so the growth is set before the new season starts.
  for (const hero of heroesOf(game.player).heroes) hero.growth = hero.growth.map(() => 30_000);
  await goOn(Stage.off, 0, '休赛期');
  // The settlement of the season before pops up first and has to be closed, or it would lie over
  // the page under test.
  await game.see('上期冠军赛结算');
  game.tapAll('beside');
  // Toasts are gathered over the whole run; without this a case could be satisfied by one from an
  // earlier case.
  game.said.length = 0;
});
/** Somebody who beats nobody fights for the player from now on. */
function tire(): void {
  const member = seasonOf(game.player.world).members[game.player.id]!;
  // One hero of level 1 replaces the fighters, while the other fields of the team stay. This
  // changes the season's record of the team and not the player's own heroes.
  member.team = { ...member.team, heroes: enemies('', [{ id: 10412, level: 1 }], 0).heroes };
}

/** The player has come through the preliminary, and loses the first round. */
async function loseFirstRound(): Promise<void> {
  await goOn(Stage.promotion, 1, '晋级赛修整阶段');
  // The order matters: the preliminary is fought by the strong team, and the weak one must be in
  // place before phase 3, when the first match is decided.
  tire();
  await goOn(Stage.promotion, 3, '晋级赛第1场对战阶段');
  await game.see('我的组：已淘汰');
}

/** Watches the first fight of the match whose details are shown. */
async function watch(): Promise<void> {
  const battle = ModuleManager.getModelByName('Battle')!;
  await game.see('第2局');
  game.tapAll('回放');
  // The replay starts some time after the tap, so the exit is sent once the battle model says that
  // it is running.
  await vi.waitFor(() => expect([battle.isBattle, battle.isReplay]).toEqual([true, true]));
  (battle as unknown as { dispatchEvent(name: string): void }).dispatchEvent('ExitBattleEvent');
}

/** Bets 11 coins on who will win, or on the other one. The test knows how the match will end. */
async function bet(isRight: boolean): Promise<void> {
  game.tapAll('进入大赛');
  await game.see('我的竞猜币：');
  const season = seasonOf(game.player.world);
  const { atkInfo } = openGuess(game.player)!;
  // The matches are decided before they are shown, so the field of the next round already tells
  // who wins this one.
  const next = fieldOf(season, season.decided - PRELIMINARY + 1);
  // Side 1 is the attacker. If the attacker goes on and the bet shall be right, both are true and
  // side 1 is taken; if the attacker is out and the bet shall be wrong, both are false and it is
  // side 1 again.
  const side = next.includes(atkInfo!.characterId) === isRight ? 1 : 2;
  // The stake starts at 1, so one tap on +10 makes it 11.
  game.tapAll(`PlaceLab${side}`, '+10', 'Buy');
  await game.see('已下注');
  // A second tap on a side has to be refused, which the last two toasts prove in their order.
  game.tapAll('PlaceLab1');
  expect(game.said.slice(-2)).toEqual(['下注成功', '您已下注过']);
}

const letters = (): string[] => mailsOf(game.player).map(({ text }) => text);
/**
 * The amount is the text that follows its label on the screen; it is NaN while the label is
 * missing.
 */
const coins = (): number => Number(game.screen.texts()[game.screen.texts().indexOf('我的竞猜币：') + 1]);

test('the preliminary is fought by the clock and counts what was won; the contest is still closed', async () => {
  await goOn(Stage.preliminary, 0, '预选赛修整阶段');
  await game.see('我的积分：0');
  game.tapAll('刷新阵容', '刷新');
  await vi.waitFor(() => expect(game.said).toContain('刷新成功'));
  game.tapAll('进入大赛');
  expect(game.said).toContain('当前休赛期和预选赛阶段还不能进入大赛');

  await goOn(Stage.preliminary, 4, '预选赛第4场对战阶段');
  // Four fights won give 12 points, 3 for each.
  await game.see('我的积分：12');
  await game.see('我的排名：1');
  // The first championship slot is the red dot of the schedule; it is 1 until the schedule has
  // been looked at, and 0 at the end of this case.
  expect(DataManager.userValue.ext_icon[Slot.championship[0]]).toBe(1);
  game.tapAll('我的赛程');
  await game.see('预选赛第2天第4场');
  expect(game.screen.texts()).not.toContain('上赛季的比赛');
  game.tapAll('对战详情');
  await watch();
  expect(DataManager.userValue.ext_icon[Slot.championship[0]]).toBe(0);
});

test('the team changes only while the season rests; who loses is out, and finds the match in the bracket', async () => {
  // Forgets the best place of earlier seasons, so the 1024 below must come from this one.
  careerOf(game.player).best = 0;
  await goOn(Stage.promotion, 1, '晋级赛修整阶段');
  await game.see('我的组：我在冠军赛选拔中');
  await game.see('历史最高排名：1024强');
  game.tapAll('刷新阵容', '刷新');
  await vi.waitFor(() => expect(game.said).toContain('刷新成功'));
  tire();

  await goOn(Stage.promotion, 2, '晋级赛第1场竞猜阶段');
  game.tapAll('刷新阵容');
  // The refusal is a text on the screen here, while a refresh that works is told by a toast.
  expect(game.screen.texts()).toContain('只有休整阶段才能进行阵容刷新');
  game.tapAll('beside');

  await goOn(Stage.promotion, 3, '晋级赛第1场对战阶段');
  await game.see('我的组：已淘汰');
  game.tapAll('进入大赛');
  await game.see('返回');
  game.tapAll('item1');
  await game.see('512强');
  await game.see('常胜将军');
  // The slot belongs to match 1, which is decided by now, so the tap leads to its replay and not
  // to a line-up.
  game.tapAll('Rend1_1');
  await watch();
});

test('a bet is placed once and paid once, and only for who has won', async () => {
  await loseFirstRound();
  await goOn(Stage.promotion, 4, '晋级赛第2场竞猜阶段');
  const before = coinsOf(game.player);
  await bet(true);
  // The stake is taken when the bet is placed, not when the match ends.
  expect(coins()).toBe(before - 11);
  // The page turns by itself when the last second is over.
  pass(hoursUntil(Stage.promotion, 5)! - 1 / 3600);
  // Time stands one second before phase 5, as 1/3600 of an hour is a second. The page therefore
  // opens in the guessing phase and has to reach the fights through its own countdown.
  game.open('ChampionGame');
  await game.see('进入大赛');
  game.tapAll('进入大赛');
  await game.see('对战阶段');
  expect(game.screen.texts().join()).toContain('11竞猜币，猜中了');
  expect(letters()[0]).toContain('你猜中了');
  const won = coins();
  // Compared with the sum before the stake, so merely giving back the 11 coins would not be
  // enough.
  expect(won).toBeGreaterThan(before);

  await goOn(Stage.championship, 1, '冠军赛修整阶段', 6);
  game.tapAll('刷新阵容', '刷新');
  // The player lost in the promotion and can't change the team for the rounds that follow.
  await vi.waitFor(() => expect(game.said).toContain('您已被淘汰，本赛季不再出战'));
  game.tapAll('beside');

  await goOn(Stage.championship, 2, '冠军赛64强竞猜阶段', 6);
  await bet(false);
  await goOn(Stage.championship, 3, '冠军赛64强对战阶段', 6);
  expect(letters()[0]).toContain('你没有猜中');
  game.tapAll('进入大赛');
  await game.see('我的竞猜币：');
  // A wrong guess costs the stake and nothing more.
  expect(coins()).toBe(won - 11);
  game.tapAll('对战详情');
  await watch();
  game.tapAll('竞猜记录');
  await game.see('投注：11竞猜币');
  game.tapAll('beside');
});

test('crafted bets are refused, and a lost answer neither loses a bet nor places it twice', async () => {
  await goOn(Stage.promotion, 2, '晋级赛第1场竞猜阶段');
  const { ask, player } = otherPlayer(game.player.world, '破阵子');
  // The level is checked before the bet itself; with level 34 the same player gets as far as the
  // other refusals.
  expect(() => ask(championGame.PinnacleBettingReq, { playerId: 1, betNum: 1 })).toThrow('play_notlevel');
  profileOf(player).level = 34;
  const { characterId: playerId } = openGuess(player)!.atkInfo!;
  // One stake is larger than the player can pay, one is negative, and one names a player who isn't
  // in the match. A negative stake must not pass as affordable, since taking it off would add
  // coins.
  for (const [request, reason] of [
    [{ playerId, betNum: 501 }, '竞猜币不足'],
    [{ playerId, betNum: -5 }, '竞猜币不足'],
    [{ playerId: 1, betNum: 5 }, '该场比赛不能竞猜'],
  ] as const)
    expect(() => ask(championGame.PinnacleBettingReq, request)).toThrow(reason);

  game.tapAll('进入大赛');
  await game.see('我的竞猜币：');
  const before = coins();
  game.tapAll('PlaceLab1');
  // The second function tells when the server has booked the bet, so what gets lost is the answer
  // and not the request.
  await game.loseAnswer(
    () => game.screen.tap('Buy'),
    () => openGuess(game.player)!.betPlayer > 0,
  );
  await game.see('已下注');
  // The stake was left at 1, and it has gone once although the page never got the first answer.
  expect(coins()).toBe(before - 1);
});

test('spectators like the best once a day, and their comments fly', async () => {
  await goOn(Stage.promotion, 1, '晋级赛修整阶段');
  game.tapAll('排行榜');
  await game.see('我的排名');
  game.tapAll('MainDz');
  await game.see('点赞奖励');
  // The first tap closes the reward, the second tries to like the same player again.
  game.tapAll('beside', 'MainDz');
  expect(game.said).toContain('已经点赞过了');
  game.tapAll('beside', '进入大赛');
  await game.see('开启弹幕');
  game.tapAll('开启弹幕');
  await game.see('稳住，我们能赢！');
  game.tapAll('关闭弹幕');
  // Switching the comments off must also take away those that are still flying.
  expect(game.screen.texts()).not.toContain('稳住，我们能赢！');
});

/** Who wins two fights of a match when they are watched again. */
function winnerAgain({ pinnacleBattleInfo }: PinnacleScheduleInfo): number | undefined {
  const winners = pinnacleBattleInfo.map(({ battlekey }) => {
    const { setup, choices } = replays.find(game.player.world, battlekey!)!;
    // Winner 1 means the attackers. The sides can differ from fight to fight, so the winner is
    // turned into a character id before the wins are counted.
    return setup[fight(setup, choices, true).winner === 1 ? 'attackers' : 'defenders'].characterId;
  });
  // Finds the first id that has come up before: for A, B, A it is the third entry, as A was first
  // seen at index 0. It is undefined if nobody has won twice.
  return winners.find((id, index) => winners.indexOf(id) < index);
}

test('when all is fought, every match can be watched again and ends as the brackets say', async () => {
  await loseFirstRound();
  await goOn(Stage.championship, 7, '冠军赛决赛对战阶段', 7);
  game.tapAll('进入大赛');
  await game.see('返回');
  game.tapAll('item2');
  await game.see('冠军');
  // The bracket is drawn empty until the answer comes; once the final is over no slot may stay
  // empty.
  await vi.waitFor(() => expect(game.screen.texts()).not.toContain('无排名'));

  const { player } = game;
  const matchesOf = (type: number) =>
    askAs(player, championGame.FullChampionshipDetailReq, { type }).scheduleInfo;
  const own = matchesOf(1);
  // The newest comes first: the promotion match that was lost, then the four of the preliminary.
  expect(own.map(({ curStage }) => curStage)).toEqual([2, 1, 1, 1, 1]);
  for (const match of own)
    expect(winnerAgain(match)).toBe([match.playerOne, match.playerTow][match.winner - 1]!.characterId);

  const brackets = [
    ...[1, 2, 3, 4].map((groupId) => ({ curStage: 2, ranking: 1024, groupId })),
    { curStage: 2, ranking: 256, groupId: 1 },
    ...[1, 2, 3, 4, 5, 6, 7, 8].map((groupId) => ({ curStage: 3, ranking: 64, groupId })),
    { curStage: 3, ranking: 8, groupId: 1 },
  ];
  const sessions = brackets.flatMap(
    (bracket) => askAs(player, championGame.getPromotionInfoReq, { ...bracket, divisionId: 1 }).sessionInfo,
  );
  // The five promotion brackets have 4 + 2 = 6 matches each, as their last two both go on; the
  // nine of the championship also have a final, which makes 7. Together that is 93.
  expect(sessions).toHaveLength(5 * 6 + 9 * 7);
  // The first of them is asked for after the server was started anew: it knows none that it has told before.
  const stage = vi.spyOn(replays, 'stage').mockImplementation(() => {});
  for (const { atkInfo, defInfo, winId } of sessions) {
    // It was the last match of whoever has lost it.
    const loser = [atkInfo!, defInfo!].find(({ characterId }) => characterId !== winId)!;
    // The schedule is sorted from the newest match down, so the first entry is the one that was
    // lost.
    const [last] = matchesOf(loser.characterId);
    // The real method is back after the first schedule was asked for; restoring it again in later
    // rounds changes nothing.
    stage.mockRestore();
    expect(winnerAgain(last!)).toBe(winId);
  }
});

test('the end of the season is paid by place, and told once', async () => {
  await loseFirstRound();
  // With the best place cleared, the page shows the place reached in this season, which the letter
  // must name too.
  careerOf(game.player).best = 0;
  await goOn(Stage.championship, 7, '冠军赛决赛对战阶段', 7);
  const best = game.screen.texts().find((text) => text.startsWith('历史最高排名：'))!;
  await goOn(Stage.off, 0, '休赛期');
  await game.see('上期冠军赛结算');
  // Five matches are the four of the preliminary, all won, and the lost one of the promotion.
  expect(game.screen.texts()).toEqual(expect.arrayContaining(['比赛场数：', '5', '胜利场数：', '4']));
  // Takes the bare number out of the label: from "1024强" the letter is expected to say 1024.
  expect(letters().join()).toContain(`最终排名第${/\d+/.exec(best)![0]}，`);
  game.tapAll('beside');
  game.open('ChampionGame');
  await game.see('当前赛程：休赛期');
  // The settlement was shown at the first opening and must not come up at the second.
  expect(game.screen.texts()).not.toContain('上期冠军赛结算');
  game.tapAll('我的赛程');
  await game.see('上赛季的比赛');
});

test('seasons that are over before anybody comes back are fought and paid, too', () => {
  // Letters of other kinds are left out, so only those of the championship are counted.
  const letters = () => mailsOf(game.player).filter(({ title }) => title === '巅峰冠军赛');
  // The mailbox still holds letters of the earlier cases, which would spoil the sum.
  deleteMails(game.player, () => true);
  // Four weeks in hours, 672, in which nobody asks for the season.
  pass(24 * 7 * 4);
  seasonOf(game.player.world);
  // Equal letters may be stacked, so their counts are added; one without a count stands for one.
  expect(letters().reduce((sum, { count = 1 }) => sum + count, 0)).toBe(4);
});

test('who is far enough takes part even if nobody was in the game during the preliminary', async () => {
  // Goes past the start of this season's promotion, so the next one met is that of the following
  // season, and its whole preliminary passes without a visit.
  pass(hoursUntil(Stage.championship, 1)!);
  await goOn(Stage.promotion, 1, '晋级赛修整阶段');
  expect(game.screen.texts()).not.toContain('未参赛');
});

test('whoever is given a place after rounds were decided leaves them as they are', async () => {
  await loseFirstRound();
  const { world } = game.player;
  // A deep copy, because the comparison would otherwise be between the season and itself.
  const { members, matches } = structuredClone(seasonOf(world));
  startGrownPlayer(world.addPlayer());
  expect(seasonOf(world)).toMatchObject({ members, matches });
  // toMatchObject lets additional keys pass, so a newcomer among the members would be noticed here
  // alone.
  expect(Object.keys(seasonOf(world).members)).toEqual(Object.keys(members));
});
