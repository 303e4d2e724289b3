/*
 * Runs a personal round of seven days in which each day with enough recharged opens a gift and the
 * right to buy one offer for gold. `roundOf` is the base of it all: it finds or starts the
 * player's round, and the states of gifts and offers follow from its start, its two lists and the
 * payments in the ledger. A claim by hand and the closing of a day both add to `claimed`, so a
 * gift goes out by one way only. Seven reached days add a luxury package to the last gift.
 */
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
import { ClaimState } from '#data/ClaimState';
import { AccContinuRechargeValue } from '#data/messages/modules/puList';
import { addActivity, category, type Leftover } from '../activities';
import { dateOf, dayFrom, midnight, now, onClocks, period } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { paymentsSince } from '../ledger';
import { sendMail } from '../mail';
import { GOLD_PER_YUAN } from '../paidGoals';
import { give, take } from '../rewards';

const DAYS = 7;
const DAY = 24 * 3600;
/** What every day asks for, in gold. */
const GOAL = 60;

/** What the days bring, and what is sold on each. */
const days = [
  { gift: amount('item', recruitOrder, 3), offer: amount('item', advancePill, 50), price: 100 },
  { gift: amount('item', advancePill, 40), offer: amount('item', recruitOrder, 10), price: 400 },
  { gift: amount('item', growthPill, 20), offer: amount('item', growthPill, 60), price: 150 },
  { gift: amount('item', masterOrder), offer: amount('item', masterOrder, 3), price: 390 },
  { gift: amount('item', breakthroughPill, 20), offer: amount('item', breakthroughPill, 60), price: 200 },
  { gift: amount('item', masterOrder, 2), offer: amount('item', masterOrder, 5), price: 600 },
  { gift: amount('item', masterOrder, 3), offer: amount('item', masterOrder, 10), price: 1100 },
].map((day, index) => ({ ...day, gift: list(inGold(20 * (index + 1)), day.gift) }));
const luxury = list(inGold(888), amount('item', masterOrder, 10), amount('item', breakthroughPill, 100));

const name = '七日连充';
const roundFrom = (start: number) => ({ start, claimed: [] as number[], bought: [] as number[] });
type Round = ReturnType<typeof roundFrom>;
/**
 * A start of 0 lies far more than seven days back, so the round of a new player counts as over and
 * `roundOf` looks for a new one at once.
 */
const kept = record('rechargeInARow', () => roundFrom(0));

/** A round begins on the first day that reaches the goal after the last one, so that everybody can get its last package. */
function roundOf(player: Player): Round {
  const round = kept(player);
  if (dayFrom(round.start) <= DAYS) return round;
  const next = roundFrom(midnight());
  // Until today's payments reach the goal, the new round is a mere draft that starts today and is
  // not stored, so tomorrow it would start a day later. Once the goal is reached it is copied into
  // the stored record, which empties both lists. Additions to a draft would be lost, so callers
  // check for a claimable state before they push.
  return paidOn(player, now()) < GOAL ? next : Object.assign(round, next);
}
const endOf = ({ start }: Round): number => start + DAYS * DAY;
const currentDay = (player: Player): number => dayFrom(roundOf(player).start);

/** What was recharged on the day of that time, in gold. */
const paidOn = (player: Player, time: number): number =>
  paymentsSince(player, midnight(time))
    .filter((payment) => dateOf(payment.time) === dateOf(time))
    .reduce((sum, { yuan }) => sum + yuan * GOLD_PER_YUAN, 0);

/** What was recharged on each day of the round so far. */
const paidByDay = (player: Player, { start }: Round): number[] =>
  Array.from({ length: Math.min(dayFrom(start), DAYS) }, (_, index) =>
    paidOn(player, start + (index + 0.5) * DAY),
  );

/** The last of seven days in a row brings one more package, by mail. */
const luxuryFor = (player: Player, day: number): Leftover[] =>
  day === DAYS && paidByDay(player, roundOf(player)).every((gold) => gold >= GOAL)
    ? [{ title: '豪华礼包', text: '恭喜主公连续七天充值，请收下这份豪华礼包。', rewards: luxury }]
    : [];

/**
 * The list of sums ends with today, so a later day has no entry and counts as 0, which is not
 * reached.
 */
const isReached = (player: Player, day: number): boolean =>
  (paidByDay(player, roundOf(player))[day - 1] ?? 0) >= GOAL;
const giftState = (player: Player, day: number): number =>
  roundOf(player).claimed.includes(day) ? ClaimState.claimed : Number(isReached(player, day));
/**
 * Unlike a gift's state, an offer's state also depends on the day being the current one. If day 2
 * was reached but nothing bought, its offer is no longer claimable on day 3.
 */
const offerState = (player: Player, day: number): number =>
  roundOf(player).bought.includes(day)
    ? ClaimState.claimed
    : Number(day === currentDay(player) && isReached(player, day));

addActivity({
  activityId: 1006,
  name,
  type: category.holidays,
  // The time shown runs to the end of the round, while `ends` below follows the single day,
  // because a gift can be claimed by hand only on its own day.
  time: (player) => endOf(roundOf(player)) - now(),
  red: (player) => giftState(player, currentDay(player)) === ClaimState.claimable,
  ends: () => period(1).end,
  close(player) {
    const day = currentDay(player);
    if (giftState(player, day) !== ClaimState.claimable) return [];
    // The day is marked before its gift is returned, so that neither a later claim nor another
    // closing finds it claimable.
    roundOf(player).claimed.push(day);
    const text = `第${day}天的充值礼包尚未领取，现已送达，请查收。`;
    return [{ text, rewards: days[day - 1]!.gift }, ...luxuryFor(player, day)];
  },
});
handle(puList.accContinuRechargeInfo, (_request, player) => {
  const round = roundOf(player);
  // There is one sum for each day up to today, looked up by the middle of that day, so that a
  // clock change of an hour cannot lead to a neighbouring date. The count of days starts at 1, so
  // there is a last entry, and it is today's.
  const paid = paidByDay(player, round);
  return {
    name,
    desc: '从充值当天算起，连续七天充值再送豪华礼包',
    startTime: onClocks(round.start),
    endTime: onClocks(endOf(round)),
    curDay: currentDay(player),
    curPayNum: paid.at(-1)!,
    dayPayNum: GOAL,
    chargeNum: paid.reduce((sum, gold) => sum + gold, 0),
    lastValue: new AccContinuRechargeValue({ day: DAYS, rewards: luxury }),
    values: days.map(
      ({ gift }, index) =>
        new AccContinuRechargeValue({ day: index + 1, state: giftState(player, index + 1), rewards: gift }),
    ),
    buyValues: days.map(
      ({ offer, price }, index) =>
        new AccContinuRechargeValue({
          day: index + 1,
          state: offerState(player, index + 1),
          rewards: offer,
          buyNum: price,
        }),
    ),
  };
});
handle(puList.accContinuRechargeGet, ({ day, isBuy }, player) => {
  // This also guards the lookup below: the current day lies between 1 and 7, so `days[day - 1]`
  // exists for whatever passes.
  if (day !== currentDay(player)) refuse('只能领取当天的礼包');
  const { gift, offer, price } = days[day - 1]!;
  const round = roundOf(player);
  if (isBuy) {
    if (offerState(player, day) !== ClaimState.claimable) refuse('puList_ygm');
    // The price is taken before the purchase is noted, so if taking it throws, the offer is not
    // marked as bought.
    take(player, inGold(price));
    round.bought.push(day);
    return { values: give(player, offer) };
  }
  if (giftState(player, day) !== ClaimState.claimable) refuse('没有可领取的奖励');
  round.claimed.push(day);
  // Only the gift of day 7 can bring the luxury package, and `claimed` lets that happen once. A
  // day missed earlier, say day 4, keeps it away for the whole round, which still runs to its end.
  for (const { title, text, rewards } of luxuryFor(player, day)) sendMail(player, title!, text, rewards);
  return { values: give(player, gift) };
});
