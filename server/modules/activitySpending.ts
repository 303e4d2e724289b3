/*
 * Sets up two activities that reward gold spent, one for the current day and one for a period of
 * seven days. Both leave requests, claims and rows to `payForGoals` and differ in their goals,
 * their messages and the moment from which they count. They read the same ledger, so one expense
 * moves both forward.
 */
import {
  advancePill,
  amount,
  breakthroughPill,
  inSilver,
  list,
  masterOrder,
  recruitOrder,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccConsumeInfoValue, AccDayConsumeValue } from '#data/messages/modules/puList';
import { category, leftOf } from '../activities';
import { midnight, period } from '../core/clock';
import { spentSince } from '../ledger';
import { payForGoals } from '../paidGoals';

payForGoals({
  activityId: 1066,
  name: '每日消费',
  type: category.events,
  days: 1,
  desc: '当日累计消费元宝达到指定数额，即可领取奖励',
  info: puList.accDayConsume,
  claim: puList.accDayConsumeGet,
  Row: AccDayConsumeValue,
  // Counting restarts at midnight: 600 spent yesterday and 500 today make 500 here, but 1100 in
  // the activity below if both days lie in one period.
  count: (player) => spentSince(player, midnight()),
  // These fields are added for this activity alone; the one below passes no `more`.
  more: () => ({ day: 1, endTime: leftOf(1) }),
  rewards: {
    100: list(amount('item', advancePill, 10), inSilver(20_000)),
    500: list(amount('item', recruitOrder, 2), amount('item', advancePill, 30)),
    1000: list(amount('item', recruitOrder, 4), amount('item', breakthroughPill, 10)),
    3000: list(amount('item', masterOrder), amount('item', breakthroughPill, 30)),
  },
});

const WEEK = 7;

payForGoals({
  activityId: 1005,
  name: '消费返利',
  type: category.events,
  days: WEEK,
  desc: '活动期间累计消费元宝，消费越多返利越多',
  info: puList.accConsume,
  claim: puList.accConsumeGet,
  Row: AccConsumeInfoValue,
  // The start has to come from the same number of days as `days` above, or the sum would cover
  // another span than the activity.
  count: (player) => spentSince(player, period(WEEK).start),
  rewards: {
    1000: list(amount('item', recruitOrder, 5), amount('item', advancePill, 50)),
    3000: list(amount('item', masterOrder, 2), amount('item', breakthroughPill, 20)),
    10_000: list(amount('item', masterOrder, 8), amount('item', breakthroughPill, 80)),
    30_000: list(amount('item', masterOrder, 20), amount('item', breakthroughPill, 200)),
  },
});
