/*
 * Rewards players for paying on enough different days, and enough in all, within a period of 14
 * days. Both figures are worked out from the payment ledger at each call, so the only state kept
 * here is which gears were claimed, and that lives in `claims` for the same period. The activity
 * entry, the info request and the claim request all go through that one object, which numbers the
 * gears from 1.
 */
import {
  advancePill,
  amount,
  breakthroughPill,
  inGold,
  list,
  masterOrder,
  recruitOrder,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { ResourceValue } from '#data/messages/common';
import { DailyChargeValue } from '#data/messages/modules/puList';
import { addActivity, category, leftOf } from '../activities';
import { amountsOf } from '../amounts';
import { onceEach } from '../claims';
import { dateOf, everyDays, period, today } from '../core/clock';
import { handle } from '../core/handlers';
import type { Player } from '../core/state';
import { paidSince, paymentsSince } from '../ledger';

const DAYS = 14;

/** On how many days something has to be paid, and how much in all. */
const gears = [
  { needDay: 1, needMoney: 6, rewards: list(inGold(60), amount('item', recruitOrder, 2)) },
  { needDay: 3, needMoney: 30, rewards: list(inGold(150), amount('item', recruitOrder, 5)) },
  { needDay: 5, needMoney: 68, rewards: list(inGold(300), amount('item', advancePill, 60)) },
  { needDay: 7, needMoney: 128, rewards: list(inGold(500), amount('item', masterOrder, 2)) },
  { needDay: 10, needMoney: 328, rewards: list(inGold(900), amount('item', breakthroughPill, 60)) },
  { needDay: 14, needMoney: 648, rewards: list(inGold(2000), amount('item', masterOrder, 10)) },
] as const;

/** What a row says in place of `ClaimState.open`. */
const Lacking = { days: 3, money: 4 } as const;

/**
 * The dates go into a Set, so several payments on one day count once: two payments on the 3rd and
 * one on the 5th give a size of 2. The days need not follow each other.
 */
const daysOf = (player: Player): Set<string> =>
  new Set(paymentsSince(player, period(DAYS).start).map(({ time }) => dateOf(time)));
const moneyOf = (player: Player): number => paidSince(player, period(DAYS).start);

/**
 * Claims are kept under the position in `gears` plus one, so putting the gears in another order
 * would tie claims already made to other rewards.
 */
const claims = onceEach(
  'rechargeDays',
  Object.fromEntries(gears.map(({ rewards }, index) => [index + 1, rewards])),
  (player, id) => {
    const { needDay, needMoney } = gears[id - 1]!;
    // Both goals have to be met. With 40 yuan paid on two days, gear 1 can be claimed, but gear 2
    // still waits for a third day.
    return daysOf(player).size >= needDay && moneyOf(player) >= needMoney;
  },
  everyDays(DAYS),
);

const name = '充值天数';
addActivity({
  activityId: 1080,
  name,
  type: category.events,
  days: DAYS,
  red: claims.isWaiting,
  close: claims.collect,
});
handle(puList.DailyChargeInfoReq, (_request, player) => {
  const days = daysOf(player);
  return {
    name,
    desc: '活动期间累计充值天数，天天有礼',
    endTime: leftOf(DAYS),
    chargeDayAll: days.size,
    isToday: Number(days.has(today())),
    chargeNumAll: moneyOf(player),
    dailyChargeValue: claims.rows(player).map(({ id: gearId, state, rewards }) => {
      // An open row has state 0, so only then does `||` put the reason in its place. Days are
      // looked at first: 10 yuan on two days shows 3 for gear 2, and 10 yuan on three days shows
      // 4.
      const { needDay, needMoney } = gears[gearId - 1]!;
      const lacking = days.size < needDay ? Lacking.days : Lacking.money;
      const values = amountsOf(rewards).map((value) => new ResourceValue(value));
      return new DailyChargeValue({ gearId, needDay, needMoney, state: state || lacking, values });
    }),
  };
});
handle(puList.DailyChargeBuyReq, ({ gearId }, player) => ({ values: claims.claim(player, gearId) }));
