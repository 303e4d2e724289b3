import {
  advancePill,
  amount,
  breakthroughPill,
  growthPill,
  inGold,
  list,
  masterOrder,
  recruitOrder,
} from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccContinuRechargeValue } from '#data/messages/modules/puList';
import { addActivity, category, timesOf } from '../activities';
import { dateOf, dayFrom, everyDays, period } from '../clock';
import { GOLD_PER_YUAN } from '../goals';
import { handle, refuse } from '../handlers';
import { paymentsSince } from '../ledger';
import { sendMail } from '../mail';
import { give, take } from '../rewards';
import type { Player } from '../state';

const DAYS = 7;
/** What every day asks for, in gold. */
const GOAL = 60;

/** What the days bring, and what is sold on each. */
const days = [
  { gift: amount('item', recruitOrder, 3), offer: amount('item', advancePill, 50), price: 100 },
  { gift: amount('item', advancePill, 40), offer: amount('item', recruitOrder, 10), price: 400 },
  { gift: amount('item', growthPill, 20), offer: amount('item', growthPill, 60), price: 150 },
  { gift: amount('item', masterOrder), offer: amount('item', masterOrder, 3), price: 600 },
  { gift: amount('item', breakthroughPill, 20), offer: amount('item', breakthroughPill, 60), price: 200 },
  { gift: amount('item', masterOrder, 2), offer: amount('item', masterOrder, 5), price: 900 },
  { gift: amount('item', masterOrder, 3), offer: amount('item', masterOrder, 10), price: 1600 },
].map((day, index) => ({ ...day, gift: list(inGold(20 * (index + 1)), day.gift) }));
const luxury = list(inGold(888), amount('item', masterOrder, 10), amount('item', breakthroughPill, 100));

const name = '七日连充';
const roundOf = everyDays(DAYS)('rechargeInARow', () => ({
  claimed: [] as number[],
  bought: [] as number[],
}));
const currentDay = (): number => dayFrom(period(DAYS).start);

/** What was recharged on each day of the round so far, in gold. */
function paidByDay(player: Player): number[] {
  const { start } = period(DAYS);
  const sums = Array.from({ length: currentDay() }, () => 0);
  const dates = sums.map((_, index) => dateOf(start + (index + 0.5) * 24 * 3600));
  for (const { time, yuan } of paymentsSince(player, start))
    sums[dates.indexOf(dateOf(time))]! += yuan * GOLD_PER_YUAN;
  return sums;
}

const isReached = (player: Player, day: number): boolean => (paidByDay(player)[day - 1] ?? 0) >= GOAL;
const giftState = (player: Player, day: number): number =>
  roundOf(player).claimed.includes(day) ? 2 : Number(isReached(player, day));
const offerState = (player: Player, day: number): number =>
  roundOf(player).bought.includes(day) ? 2 : Number(day === currentDay() && isReached(player, day));

addActivity({
  ...{ activityId: 1006, name, type: category.holidays, days: DAYS },
  red: (player) => giftState(player, currentDay()) === 1,
});
handle(puList.accContinuRechargeInfo, (_request, player) => {
  const paid = paidByDay(player);
  return {
    ...{ name, desc: '每日充值领好礼，连续七天再送豪华礼包', ...timesOf(DAYS) },
    ...{ curDay: currentDay(), curPayNum: paid.at(-1)!, dayPayNum: GOAL },
    chargeNum: paid.reduce((sum, gold) => sum + gold, 0),
    lastValue: new AccContinuRechargeValue({ day: DAYS, rewards: luxury }),
    values: days.map(
      ({ gift }, index) =>
        new AccContinuRechargeValue({
          ...{ day: index + 1, state: giftState(player, index + 1), rewards: gift },
        }),
    ),
    buyValues: days.map(
      ({ offer, price }, index) =>
        new AccContinuRechargeValue({
          ...{ day: index + 1, state: offerState(player, index + 1), rewards: offer, buyNum: price },
        }),
    ),
  };
});
handle(puList.accContinuRechargeGet, ({ day, isBuy }, player) => {
  if (day !== currentDay()) refuse('只能领取当天的礼包');
  const { gift, offer, price } = days[day - 1]!;
  const round = roundOf(player);
  if (isBuy) {
    if (offerState(player, day) !== 1) refuse('puList_ygm');
    take(player, inGold(price));
    round.bought.push(day);
    return { values: give(player, offer) };
  }
  if (giftState(player, day) !== 1) refuse('没有可领取的奖励');
  round.claimed.push(day);
  if (day === DAYS && paidByDay(player).every((gold) => gold >= GOAL))
    sendMail(player, '豪华礼包', '恭喜主公连续七天充值，请收下这份豪华礼包。', luxury);
  return { values: give(player, gift) };
});
