/*
 * Runs four wheels that differ in how a turn is paid for: with gold, with turns earned by days,
 * VIP level and recharges, with recharges alone, or with adverts. Each keeps a counter of turns
 * made, and what is left is worked out from it, not stored. A request to turn checks the count and
 * the means, raises the counter and then draws the prizes. Two wheels also have chests that open
 * at certain counts. Recharged money that was not used up is carried into the next week by the
 * closing of its wheel.
 */
import {
  advancePill,
  amount,
  breakthroughPill,
  growthPill,
  haloShard,
  inGold,
  inSilver,
  inSouls,
  masterOrder,
  recruitOrder,
  refiningStone,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import {
  AccAdvTurntableValue,
  AccCumulativeRechargeProValue,
  AccCumulativeRechargeValue,
  AccLuckyTableProValue,
  AccLuckyTableValue,
  AccRechargeTurntableValue,
} from '#data/messages/modules/puList';
import { addActivity, category, leftOf } from '../activities';
import { advert, advertWait, spendAdvert } from '../adverts';
import { onceEach } from '../claims';
import { daily, dayFrom, everyDays, period } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { paidSince } from '../ledger';
import { take } from '../rewards';
import { type Prize, slotsOf, turn } from '../turntables';

/** All but the adverts' one begin anew every week. */
const DAYS = 7;
/**
 * Counters and chest claims of a wheel both use this, so that they start anew together. If only
 * one of them did, chests would stay claimed with the counter at 0, or could be claimed again for
 * old turns.
 */
const weekly = everyDays(DAYS);

/** The player can turn once or several times at a stroke. */
function checkCount(num: number, many: number): void {
  // This also keeps out zero, negative and broken numbers, which would otherwise lower a counter
  // or a price.
  if (num !== 1 && num !== many) refuse('请求无法读取');
}

// For gold.

const PRICE = 30;
/**
 * The second numbers add up to 100, as they do for the next wheel, so raising one means lowering
 * another.
 */
const lucky: Prize[] = [
  [inGold(300), 2],
  [amount('item', recruitOrder), 12],
  [inSilver(20_000), 15],
  [amount('item', advancePill, 3), 14],
  [inSouls(500), 14],
  [amount('item', masterOrder), 5],
  [amount('item', growthPill, 3), 12],
  [inGold(50), 8],
  [amount('item', refiningStone, 5), 12],
  [amount('item', haloShard, 5), 6],
];
const luckyOf = weekly('lucky1019', () => ({ made: 0 }));
/**
 * The keys are the turns needed, and they serve as the ids of the claims too. With 50 turns made,
 * the chests of 20 and 45 are open.
 */
const luckyChests = onceEach(
  'luckyChests1019',
  {
    20: amount('item', recruitOrder, 3),
    45: amount('item', advancePill, 30),
    70: amount('item', masterOrder, 3),
    100: amount('item', masterOrder, 10),
  },
  (player, turns) => luckyOf(player).made >= turns,
  weekly,
);

addActivity({
  activityId: 1019,
  name: '幸运转盘',
  type: category.luck,
  days: DAYS,
  red: luckyChests.isWaiting,
  close: luckyChests.collect,
});
handle(puList.accLuckyTab, (_request, player) => ({
  gold: PRICE,
  num: luckyOf(player).made,
  endTime: leftOf(DAYS),
  name: '幸运转盘',
  desc: '转动次数越多，宝箱越丰厚，每周一重新开始。',
  turnValues: slotsOf(lucky).map((slot) => new AccLuckyTableValue(slot)),
  proValues: luckyChests.rows(player).map((row) => new AccLuckyTableProValue({ ...row, pro: row.id })),
}));
handle(puList.accLuckyTabGet, ({ type, num }, player) => {
  // For a chest, `num` is its key and not a number of turns, so this has to come before the count
  // is checked.
  if (type === 2) return { values: luckyChests.claim(player, num) };
  checkCount(num, 10);
  // Ten turns cost ten times the price, 300 gold, without a discount.
  take(player, inGold(PRICE), num);
  luckyOf(player).made += num;
  return { values: turn(player, lucky, num) };
});

// For turns that the player has earned: one a day, one for each VIP level, and more for what is paid.

const A_TURN = 30;
const earned: Prize[] = [
  [amount('item', masterOrder, 5), 2],
  [inSilver(30_000), 12],
  [amount('item', advancePill, 5), 10],
  [inSouls(1000), 10],
  [inGold(100), 4],
  [amount('item', recruitOrder, 2), 8],
  [amount('item', refiningStone, 10), 9],
  [amount('item', masterOrder), 4],
  [amount('item', growthPill, 5), 9],
  [amount('item', haloShard, 10), 6],
  [inGold(30), 8],
  [amount('item', breakthroughPill, 2), 5],
  [inSilver(50_000), 8],
  [amount('item', recruitOrder, 5), 5],
];
/** Turns that recharges pay for. Those that a week leaves, and what was paid towards the next one, go on in the new week. */
function boughtTurns(name: string, price: number) {
  // Holds only what earlier weeks left over; the payments of the current week are added from the
  // ledger at each reading. With 50 saved and 280 paid at a price of 100, there are 330 yuan:
  // three turns, and 30 towards the next.
  const saved = record(name, () => ({ yuan: 0 }));
  const yuanOf = (player: Player): number => saved(player).yuan + paidSince(player, period(DAYS).start);
  return {
    count: (player: Player): number => Math.floor(yuanOf(player) / price),
    towardsNext: (player: Player): number => yuanOf(player) % price,
    closeWeek(player: Player, used: number): void {
      // The money of the closing week moves into the saved sum, less what the used turns cost: 330
      // yuan with one turn of 100 used leave 230. This must run once per week, since a second run
      // would add the same payments again.
      saved(player).yuan = yuanOf(player) - used * price;
    },
  };
}

const moreTurns = boughtTurns('boughtTurns1076', A_TURN);
const earnedOf = weekly('earned1076', () => ({ made: 0 }));
/** Those that cost nothing are for this week alone, and are used up first. */
const freeTurns = (player: Player): number => dayFrom(period(DAYS).start) + profileOf(player).vip;
/**
 * Free and bought turns share one counter; which of them were used matters only when the week
 * closes.
 */
const earnedLeft = (player: Player): number =>
  freeTurns(player) + moreTurns.count(player) - earnedOf(player).made;
const earnedChests = onceEach(
  'earnedChests1076',
  {
    4: amount('item', recruitOrder, 2),
    8: amount('item', advancePill, 20),
    12: amount('item', masterOrder, 2),
    16: amount('item', growthPill, 50),
    20: amount('item', masterOrder, 5),
    25: amount('item', masterOrder, 10),
  },
  (player, turns) => earnedOf(player).made >= turns,
  weekly,
);

addActivity({
  activityId: 1076,
  name: '福运转盘',
  type: category.luck,
  days: DAYS,
  red: (player) => earnedLeft(player) > 0 || earnedChests.isWaiting(player),
  close(player) {
    // Only turns beyond the free ones are charged to the saved money. With 9 free turns, 11 made
    // cost two bought ones. With 6 made the difference is negative, so it is held at 0; otherwise
    // unused free turns would turn into money for the next week.
    moreTurns.closeWeek(player, Math.max(0, earnedOf(player).made - freeTurns(player)));
    return earnedChests.collect(player);
  },
});
handle(puList.TurntableAccReq, (_request, player) => ({
  num: earnedLeft(player),
  proNum: earnedOf(player).made,
  endTime: leftOf(DAYS),
  name: '福运转盘',
  desc: `每天、每级VIP、每充值${A_TURN}元，各得1次`,
  turnValues: slotsOf(earned).map((slot) => new AccCumulativeRechargeValue(slot)),
  proValues: earnedChests
    .rows(player)
    .map((row) => new AccCumulativeRechargeProValue({ ...row, pro: row.id })),
}));
handle(puList.TurntableAccBuyReq, ({ type, num }, player) => {
  if (type === 2) return { values: earnedChests.claim(player, num) };
  checkCount(num, 5);
  // All turns asked for must be there; with three left, a request for five is refused and not cut
  // down.
  if (earnedLeft(player) < num) refuse('puList_newcisbz');
  earnedOf(player).made += num;
  return { values: turn(player, earned, num) };
});

// For turns that were paid for.

const A_PAID_TURN = 100;
/**
 * The same prizes and chances as on the wheel above, with five times the amount: a count of 5
 * becomes 25. Only the number at the very end of the text is changed, so this works as long as a
 * prize there is a single amount and not a list.
 */
const paid: Prize[] = earned.map(([rewards, percent]) => [
  rewards.replace(/\d+$/, (count) => String(Number(count) * 5)),
  percent,
]);
const paidTurnsOf = weekly('paid1077', () => ({ made: 0 }));
const paidTurns = boughtTurns('boughtTurns1077', A_PAID_TURN);
const paidLeft = (player: Player): number => paidTurns.count(player) - paidTurnsOf(player).made;

addActivity({
  activityId: 1077,
  name: '充值转盘',
  type: category.luck,
  days: DAYS,
  red: (player) => paidLeft(player) > 0,
  close(player) {
    // This wheel has no free turns, so each turn made is charged. There are no chests either,
    // which leaves nothing to collect.
    paidTurns.closeWeek(player, paidTurnsOf(player).made);
    return '';
  },
});
handle(puList.TurntableRmbReq, (_request, player) => ({
  num: paidLeft(player),
  endTime: leftOf(DAYS),
  name: '充值转盘',
  remainMoney: paidTurns.towardsNext(player),
  addMoney: A_PAID_TURN,
  desc: `每充值${A_PAID_TURN}元得1次，未用的次数下周仍有效`,
  turnValues: slotsOf(paid).map((slot) => new AccRechargeTurntableValue(slot)),
}));
handle(puList.TurntableRmbBuyReq, ({ type, num }, player) => {
  // Without chests, turning is the only thing that can be asked for here.
  if (type !== 1) refuse('请求无法读取');
  checkCount(num, 5);
  if (paidLeft(player) < num) refuse('puList_newcisbz');
  paidTurnsOf(player).made += num;
  return { values: turn(player, paid, num) };
});

// For adverts: one pays for as many turns as the player has chosen.

const A_DAY = 10;
const watchedOf = daily('advertTurns1082', () => ({ made: 0 }));
/**
 * Counts turns and not adverts, so five turns for one advert use up half the day.
 */
const watchesLeft = (player: Player): number => A_DAY - watchedOf(player).made;

addActivity({ activityId: 1082, name: '每日转盘', type: category.luck });
handle(puList.AccAdvTurntableInfoReq, (_request, player) => ({
  name: '每日转盘',
  desc: `每日可转${A_DAY}次`,
  remainWatchNum: watchesLeft(player),
  maxWatchNum: A_DAY,
  advRemainTime: advertWait(player, advert.turntable),
  turnValues: slotsOf(earned).map((slot) => new AccAdvTurntableValue(slot)),
}));
handle(puList.AccAdvTurntableGetReq, ({ num }, player) => {
  checkCount(num, 5);
  if (watchesLeft(player) < num) refuse('puList_newcisbz');
  // The advert is spent only after both checks, so a refused request does not cost one. It is
  // spent once, whether for one turn or for five.
  spendAdvert(player, advert.turntable);
  watchedOf(player).made += num;
  return { values: turn(player, earned, num) };
});
