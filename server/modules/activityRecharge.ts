/*
 * Sets up four activities that reward a player for reaching totals of recharged money: by the day,
 * by the week, by the fortnight and for good. Each hands its goals, addresses and way of counting
 * to the shared helper, which does the rest. The totals are read from what was paid and not used
 * up here, so one payment counts towards all four.
 */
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
import { puList } from '#data/addresses/puList';
import {
  AccDayChargeValue,
  AccumulativeRechargeValue,
  GetMulativeRechargeForeverValue,
} from '#data/messages/modules/puList';
import { category, leftOf } from '../activities';
import { period } from '../core/clock';
import type { Player } from '../core/state';
import { paidSince } from '../ledger';
import { GOLD_PER_YUAN, payForGoals } from '../paidGoals';
import { paidOf } from '../purchases';

/** What was recharged in the current round of so many days, in gold. */
const recharged =
  (days: number) =>
  (player: Player): number =>
    paidSince(player, period(days).start) * GOLD_PER_YUAN;

// The keys of `rewards` are the totals to reach, in gold like the count. With `days` at 1 both the
// count and the goals belong to a single day.
payForGoals({
  activityId: 1034,
  name: '每日充值',
  type: category.events,
  days: 1,
  desc: '当日累计充值达到指定数额，即可领取奖励',
  info: puList.accDayCharge,
  claim: puList.accDayChargeGet,
  Row: AccDayChargeValue,
  count: recharged(1),
  // Fields that this reply has beyond the common ones; a function, since the time left has to be
  // worked out for each request.
  more: () => ({ day: 1, endTime: leftOf(1) }),
  rewards: {
    60: list(amount('item', recruitOrder, 2), inSilver(50_000)),
    300: list(amount('item', recruitOrder, 5), amount('item', advancePill, 30)),
    680: list(amount('item', masterOrder), amount('item', advancePill, 60)),
    1280: list(amount('item', masterOrder, 2), amount('item', breakthroughPill, 20)),
    3280: list(amount('item', masterOrder, 5), amount('item', breakthroughPill, 60)),
  },
});

// `days` and the argument of `recharged` must stay the same number, or the total would cover
// another span than the activity.
payForGoals({
  activityId: 1026,
  name: '累计充值',
  type: category.events,
  days: 7,
  desc: '活动期间累计充值达到指定数额，即可领取奖励',

  info: puList.accumulativeRechargeInfo,
  claim: puList.accumulativeRechargeGet,
  Row: AccumulativeRechargeValue,
  count: recharged(7),
  rewards: {
    300: list(inGold(100), amount('item', recruitOrder, 5)),
    980: list(inGold(300), amount('item', masterOrder, 2)),
    2980: list(inGold(900), amount('item', masterOrder, 5)),
    6480: list(inGold(2000), amount('item', masterOrder, 10)),
    12_000: list(inGold(4000), amount('item', masterOrder, 20)),
  },
});

// A fifth of each goal comes back: 12 gold for 60, and 1296 for 6480. All goals divide by 5, which
// keeps the amounts whole; a new one should too.
payForGoals({
  activityId: 1074,
  name: '充值返利',
  type: category.holidays,
  days: 14,
  desc: '节日期间累计充值，元宝返利送不停',

  info: puList.accMultipleCzkReq,
  claim: puList.accMultipleGetCzkReq,
  Row: GetMulativeRechargeForeverValue,
  count: recharged(14),
  rewards: Object.fromEntries([60, 300, 680, 1280, 3280, 6480].map((gold) => [gold, inGold(gold / 5)])),
});

// Has no `days`, as its goals are not renewed. A total of 60 pays 6 gold and, rounded up, 1 of
// masterOrder; 100,000 pays 10,000 gold and 100 of it.
payForGoals({
  activityId: 1073,
  name: '永久累充',
  type: category.events,
  desc: '累计充值永久有效，每一档奖励均可领取一次',
  info: puList.accMultipleReq,
  claim: puList.accMultipleGetReq,
  Row: GetMulativeRechargeForeverValue,
  // Takes everything the player has paid so far instead of a period from the ledger, turned into
  // gold to match the goals.
  count: (player) => paidOf(player).yuan * GOLD_PER_YUAN,
  rewards: Object.fromEntries(
    [60, 1000, 3000, 8000, 20_000, 50_000, 100_000].map((gold) => [
      gold,
      list(inGold(gold / 10), amount('item', masterOrder, Math.ceil(gold / 1000))),
    ]),
  ),
});
