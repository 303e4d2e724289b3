/*
 * Sells an investment for real money in the first five days of each week and pays it back over
 * seven daily rewards. A payment sets the starting midnight, and the state of each day follows
 * from that midnight and the list of claimed days. Reads go through investmentOf, which also
 * clears a finished investment, so no separate reset is needed.
 */
import { amount, inGold, list, masterOrder } from '#content/items';
import charges from '#content/tables/JsonCharge';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { AccInvestInfoValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { dayFrom, midnight, now, onClocks, period } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { sellers } from '../purchases';
import { give } from '../rewards';

const ACTIVITY = 1008;
const CHARGE = 16;
/** Every week it is on sale for the first days. */
const WEEK = 7;
const SALE = 5;
const saleTimes = (): { start: number; end: number } => {
  const { start } = period(WEEK);
  return { start, end: start + SALE * 24 * 3600 };
};
/**
 * In seconds, and 0 from the end of the sale until the next week starts.
 */
const saleLeft = (): number => Math.max(0, saleTimes().end - now());
/**
 * Days 1 to 3 bring 1 of masterOrder, days 4 to 6 bring 2, and day 7 brings 3 with its 500 gold.
 */
const rewards = [200, 220, 240, 260, 280, 300, 500].map((gold, index) =>
  list(inGold(gold), amount('item', masterOrder, 1 + Math.floor(index / 3))),
);

/** The midnight before the purchase, and the days that were claimed since. */
const kept = record('investment', () => ({ start: 0, claimed: [] as number[] }));

/** Who has got everything can invest again from the next day on. */
function investmentOf(player: Player): { start: number; claimed: number[] } {
  // This is the stored object, not a copy: claims are pushed into the list that it holds, and a
  // reset has to change it in place.
  const investment = kept(player);
  const { start, claimed } = investment;
  // Both are needed. Seven claims alone would free the player on the very day of the last one, and
  // time alone would drop rewards that are still waiting.
  if (claimed.length === rewards.length && dayFrom(start) > rewards.length)
    Object.assign(investment, { start: 0, claimed: [] });
  return investment;
}

/**
 * Days count from 1. A day that has come stays claimable however late the player is; one outside
 * the list gives 0, as does every day while nothing is invested.
 */
function stateOf(player: Player, day: number): number {
  const { start, claimed } = investmentOf(player);
  // The condition becomes 0 or 1, so this relies on those being the values of ClaimState.open and
  // ClaimState.claimable.
  return claimed.includes(day)
    ? ClaimState.claimed
    : Number(start > 0 && rewards[day - 1] !== undefined && dayFrom(start) >= day);
}

const name = '投资理财';
addActivity({
  activityId: ACTIVITY,
  name,
  type: category.plans,
  // Who has invested finds it also while nobody can buy.
  time: (player) => (investmentOf(player).start > 0 ? period(WEEK).end - now() : saleLeft()),
  red: (player) => rewards.some((_, index) => stateOf(player, index + 1) === ClaimState.claimable),
});
handle(puList.InvestInfoReq, (_request, player) => ({
  name,
  desc: '',
  startTime: onClocks(saleTimes().start),
  endTime: onClocks(saleTimes().end),
  displayEndTime: saleLeft(),
  isBuy: Number(investmentOf(player).start > 0),
  chargeId: String(CHARGE),
  values: rewards.map(
    (text, index) =>
      new AccInvestInfoValue({ day: index + 1, state: stateOf(player, index + 1), rewards: text }),
  ),
}));
handle(puList.InvestInfoBuyReq, ({ day }, player) => {
  // Also turns away days outside 1 to 7, which is why the reward below can be taken as present.
  if (stateOf(player, day) !== ClaimState.claimable) refuse('没有可领取的奖励');
  // Noted before the reward is given, so that a repeated request finds the day claimed.
  investmentOf(player).claimed.push(day);
  return { values: give(player, rewards[day - 1]!) };
});

sellers.push((player, { pid, product }) => {
  // Undefined leaves a payment that is not for this activity to the other sellers.
  if (pid !== ACTIVITY || product !== charges[CHARGE]!.charge_id) return undefined;
  // An investment still running must not be overwritten, since its unclaimed days would be lost.
  if (investmentOf(player).start > 0) refuse('puList_ygm');
  if (saleLeft() === 0) refuse('puList_hdyjs');
  // Midnight and not the moment of purchase, so the days change with the calendar day, whatever
  // the hour of the payment.
  investmentOf(player).start = midnight();
  return '';
});
