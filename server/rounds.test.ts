/*
 * Checks that what a player has earned but not claimed arrives by letter, and only once, however
 * the time in between was spent. `earn` prepares the player, one of several ways of leaving lets a
 * month go by, and the tests read the mailbox after the player has entered again. `restart` sends
 * the records through JSON into a new world, so whatever isn't in them is lost. The clock, the
 * payment delay and the settling hooks are shared by the tests: time only moves forward, and the
 * other two must be put back after use.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import type { WebSocket } from 'ws';
import { idOfHero } from '#content/heroes';
import {
  advancePill,
  amount,
  breakthroughPill,
  inGold,
  inSilver,
  list,
  masterOrder,
  recruitOrder,
} from '#content/items';
import arenaDay from '#content/tables/JsonArena';
import arenaSeason from '#content/tables/JsonArenaSeasonReward';
import towerFloors from '#content/tables/JsonTower';
import tasks from '#content/tables/JsonEverydayTask';
import chests from '#content/tables/JsonEverydayTaskGift';
import { global } from '#data/addresses/global';
import { mail } from '#data/addresses/mail';
import { puList } from '#data/addresses/puList';
import { unionJoin } from '#data/addresses/unionJoin';
import { JoinBy } from '#data/guild';
import { askAs } from '../test/otherPlayer';
import { amountsOf, textOf } from './amounts';
import { midnight, now, pass, period } from './core/clock';
import { profileOf } from './core/profile';
import { updateRedDots } from './core/redDots';
import { answered, Session } from './core/Session';
import { type Player, World } from './core/state';
import { openGame } from './game';
import { found } from './guild/guilds';
import { joinLadder } from './ladder';
import { deleteMails, mailsOf, sendMail } from './mail';
import { payments } from './modules/globalPurchases';
import { startNewPlayer } from './players/newPlayer';
import { merged, settling } from './rewards';
import { countTask } from './tasks';
import { holdFloor } from './towerFloors';

const folder = mkdtempSync(join(tmpdir(), 'rounds-'));
const socket = { on() {}, send() {}, close() {}, ping() {}, bufferedAmount: 0 } as unknown as WebSocket;
beforeAll(() => openGame(join(folder, 'none.json')));
afterAll(() => rmSync(folder, { recursive: true }));

const enter = (player: Player): void => new Session(socket, player.world).enter(player);
/** The player has sent a request, and been answered. */
const ask = (player: Player): void => {
  // The red dots are updated before the hooks that follow an answer, so those see the state after
  // the update.
  updateRedDots(player);
  for (const follow of answered) follow(player);
};
const of = (activityId: number) => ({ pid: activityId, activityId, isTotal: 0 });

/**
 * Has paid ￥128 and ￥30 on the first day of all rounds, spent 600 gold on 20 turns, done all tasks, built for the own guild,
 * taken a place in the arena and a floor of the tower, and claimed nothing.
 */
function earn(): Player {
  // Moves to noon of the first day of the next fortnight: with 36,000 seconds left in this one, 10
  // + 12 = 22 hours pass.
  pass((period(14).end - now()) / 3600 + 12);
  const player = new World().addPlayer();
  startNewPlayer(player, { nickname: '小将', sex: 1, role: 1 });
  // What the turns win is left to chance, and building costs silver.
  Object.assign(profileOf(player), { level: 40, silver: 1_000_000 });
  enter(player);
  for (const [chargeId, pid] of [
    ['4', 0],
    ['7', 1016],
  ] as const)
    askAs(player, global.recharge, { chargeId, pid, money: 0, params: 0, token: '' });
  // Two requests of ten turns each make the 20 turns.
  for (let time = 0; time < 2; time += 1)
    askAs(player, puList.accLuckyTabGet, { ...of(1019), type: 1, num: 10 });
  // Each task is counted up to its own limit at once, which completes it.
  for (const { id, mission_limit } of Object.values(tasks)) countTask(player, id, mission_limit);
  found(player, { name: '独行', desc: '独来独往', applyType: JoinBy.power, applyNum: 1e9 });
  for (let time = 0; time < 4; time += 1) askAs(player, unionJoin.familyConstructBuyReq, { gearId: 1 });
  joinLadder(player, PLACE);
  holdFloor(player.world, FLOOR, player.id);
  pass(0.1);
  updateRedDots(player);
  return player;
}

/** The server starts again with what it has written. */
function restart({ id, world }: Player, change = (_records: Player['records']): void => {}): Player {
  // Only this player is written, beside the records of the world; other players of the old world
  // don't come along.
  const players = { [id]: world.players.get(id)!.records };
  // Going through text gives the new world copies, so later changes in one world can't show in the
  // other.
  const written = JSON.stringify({ records: world.records, players });
  const again = new World({ read: () => JSON.parse(written) as object, write() {}, close() {} });
  const player = again.players.get(id)!;
  // Records are altered before anybody enters. The returned player has no session yet, and the
  // caller must go on with it instead of the old one.
  change(player.records);
  return player;
}

/**
 * The rewards of all tasks and of all chests for one day; the same item may occur several times,
 * so the expectation merges them.
 */
const dayOfTasks = [
  ...Object.values(tasks).map(({ minor_reward }) => minor_reward),
  ...Object.values(chests).map(({ vitality_reward }) => vitality_reward),
];

/**
 * In hours, like everything given to `pass`: 744 hours are 31 days, hence 31 daily rewards and
 * four weekly ones in the expectations.
 */
const WEEKS = 24 * 31;
const PLACE = 3;
const FLOOR = 50;
const times = (count: number, rewards: string): string => textOf(amountsOf(rewards, count));

// Each way of leaving gets the player from `earn` and returns the one to continue with, which
// after a restart is another object in another world.
describe.each<[string, (player: Player) => Player]>([
  [
    'who comes back after weeks and a restart',
    (player) => {
      player.session!.close();
      pass(WEEKS);
      return restart(player);
    },
  ],
  [
    'whose game was open all the time',
    (player) => {
      // The session stays open, and the whole month is caught up with in a single update.
      pass(WEEKS);
      updateRedDots(player);
      return player;
    },
  ],
  [
    'whose file is older than these rules, and whom others have met meanwhile',
    (player) => {
      player.session!.close();
      // Without these two records the player looks like one saved before they were kept.
      const again = restart(player, (records) => {
        delete records['rounds'];
        delete records['constructionReached'];
      });
      // The update in the middle, after 15.5 days, reaches a player who hasn't entered since the
      // restart. It must not use up or double what is owed.
      pass(WEEKS / 2);
      updateRedDots(again);
      pass(WEEKS / 2);
      return again;
    },
  ],
])('somebody %s', (_who, leave) => {
  // Shared by the tests of this block and prepared once. The last test spends turns and replaces
  // the player, so it has to come after those that read the letters.
  let player: Player;
  beforeAll(() => {
    player = leave(earn());
    enter(player);
  });

  // Title of the letter and what it must contain. For example, the rebate is (60 + 300 + 680 +
  // 1280) / 5 = 464 gold, and the monthly card gives 30 * 100 = 3000 gold with 30 * 20,000 =
  // 600,000 silver.
  test.each([
    ['每日充值', list(amount('item', recruitOrder, 7), amount('item', masterOrder, 3))],
    ['累计充值', list(inGold(400), amount('item', recruitOrder, 5), amount('item', masterOrder, 2))],
    ['充值返利', inGold((60 + 300 + 680 + 1280) / 5)],
    ['充值天数', list(inGold(60), amount('item', recruitOrder, 2))],
    ['单笔充值', list(inGold(580), amount('item', breakthroughPill, 20))],
    ['七日连充', list(inGold(20), amount('item', recruitOrder, 3))],
    ['每日消费', list(inSilver(20_000), amount('item', advancePill, 40))],
    ['幸运转盘', amount('item', recruitOrder, 3)],
    ['特权月卡', list(inGold(30 * 100), inSilver(30 * 20_000))],
    ['登录大礼', list(inGold(600), amount('hero', idOfHero('张飞')), amount('hero', idOfHero('郭嘉')))],
    ['在线奖励', list(inGold(10), inSilver(5000))],
    ['七日狂欢', amount('item', masterOrder, 15)],
    ['七日竞赛·等级竞赛', list(inGold(200), inSilver(100_000))],
    ['通行证', inGold(40)],
    ['每日任务', textOf(merged(amountsOf(list(...dayOfTasks))))],
    ['今日建设', inSilver(10_000)],
    ['竞技场每日奖励', times(31, arenaDay[PLACE]!.rewards_item)],
    ['竞技场赛季奖励', times(4, arenaSeason[PLACE]!.rewards_item)],
    ['试炼塔结算奖励', times(31, towerFloors[FLOOR]!.special_rewards)],
  ])('gets what %s has left by one letter', (title, rewards) => {
    const letters = mailsOf(player).filter((mail) => mail.title === title);
    expect(letters).toHaveLength(1);
    // The order doesn't matter and a letter may hold more, but each amount has to match as a whole
    // text: 400 gold split into two entries would fail.
    expect(letters[0]!.info.split('|')).toEqual(expect.arrayContaining(rewards.split('|')));
  });

  test('goes on with the turns that were paid for, and gets nothing twice', () => {
    const paid = () => askAs(player, puList.TurntableRmbReq, of(1077));
    // Of the 128 + 30 = 158 paid, 58 remain beside the one turn.
    expect(paid()).toMatchObject({ num: 1, remainMoney: 58 });
    askAs(player, puList.TurntableRmbBuyReq, { ...of(1077), type: 1, num: 1 });
    // Seven days of VIP turns would be gone; five were bought.
    const { num } = askAs(player, puList.TurntableAccReq, of(1076));
    // The day of the week-long round, counted from 1, plus the VIP level. It is shortly after
    // noon, so 3.504 days since the start plus 0.5 round to 4, the fourth day.
    const free = Math.round((now() - period(7).start) / 86_400 + 0.5) + profileOf(player).vip;
    expect(num - free).toBe(5);

    // Entering after another restart must not send any letter again.
    const before = mailsOf(player).length;
    player = restart(player);
    enter(player);
    expect(mailsOf(player)).toHaveLength(before);
    player.session!.close();
    pass(24 * 14);
    enter(player);
    // Two weeks later the used turn stays used, and the remainder of 58 is neither lost nor turned
    // into a new turn.
    expect(paid()).toMatchObject({ num: 0, remainMoney: 58 });
  });
});

test('a letter waits for who is away and seven days more; then the player gets what is in it, once, and reads of it', () => {
  const player = new World().addPlayer();
  startNewPlayer(player, { nickname: '小将', sex: 1, role: 1 });
  enter(player);
  player.session!.close();
  sendMail(player, '赛季奖励', '', inGold(7));
  sendMail(player, '捷报', '');
  pass(24 * 59);
  enter(player);
  // The others would bring gold, too.
  deleteMails(player, ({ title }) => title !== '赛季奖励' && title !== '捷报');
  const { gold } = profileOf(player);
  // The newest letter comes first, so the one sent last leads the list.
  const letters = () => mailsOf(player).map((mail) => [mail.title, mail.isClaimed]);
  // Days to pass, gold gained since the start, and letters left. The gain is a running total: 7 in
  // the later rows means that nothing was added. After 6 days both letters wait; after 8 the gold
  // is paid and the empty letter is gone; after 16 the claimed one is gone, too.
  for (const [days, gained, left] of [
    [
      6,
      0,
      [
        ['捷报', false],
        ['赛季奖励', false],
      ],
    ],
    [2, 7, [['赛季奖励', true]]],
    [6, 7, [['赛季奖励', true]]],
    [2, 7, []],
  ] as const) {
    pass(24 * days);
    ask(player);
    // New letters may have come in the meantime, and they are removed before they are old enough
    // to pay out by themselves.
    deleteMails(player, ({ title }) => title !== '赛季奖励' && title !== '捷报');
    expect([profileOf(player).gold - gold, letters()]).toEqual([gained, left]);
  }
});

test('what a contest brings while an equal letter is claimed waits in a letter of its own', () => {
  const player = new World().addPlayer();
  startNewPlayer(player, { nickname: '小将', sex: 1, role: 1 });
  // Sends a letter with the same title, text and content each time, so the two can be told apart
  // only by whether they are claimed.
  const settle = (): void => sendMail(player, '赛季奖励', '', inGold(7));
  settle();
  // `give` runs these hooks before it adds anything, so the second letter is sent while the first
  // is being claimed.
  settling.push(settle);
  askAs(player, mail.mailreward, { pid: mailsOf(player)[0]!.pid });
  // The list belongs to the module, so a hook left in it would send letters in later tests.
  settling.splice(settling.indexOf(settle), 1);
  expect(mailsOf(player).map(({ info, isClaimed }) => [info, isClaimed])).toEqual([
    [inGold(7), false],
    [inGold(7), true],
  ]);
});

test('what is paid in the last minutes of a day counts for that day, though it is delivered on the next', () => {
  const player = earn();
  // Stops one minute before the end of the following day: the rest of today less 60 seconds, plus
  // 24 hours.
  pass((midnight() + 24 * 3600 - now() - 60) / 3600 + 24);
  updateRedDots(player);
  // With 600 seconds of delay, a payment made at 23:59 is delivered at 00:09.
  payments.seconds = 600;
  askAs(player, global.recharge, { chargeId: '4', pid: 0, money: 0, params: 0, token: '' });
  // The delay is shared, so it goes back to 0 for whatever pays next.
  payments.seconds = 0;
  // One hour leads past both midnight and the delivery.
  pass(1);
  updateRedDots(player);
  // One letter for the first day and one for the second, which only the late payment can have
  // earned.
  expect(mailsOf(player).filter(({ title }) => title === '七日连充')).toHaveLength(2);
  // The day of delivery itself has no payment to its name.
  expect(askAs(player, puList.accDayCharge, of(1034)).chargeNum).toBe(0);
});
