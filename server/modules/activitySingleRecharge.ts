/*
 * Pays a reward for each single payment of certain sums, up to five times per sum in a period of
 * seven days. Payments come from the ledger and only the number of claims per sum is stored, so
 * `rowOf` finds what is due by comparing the two. The list, the red dot, the claim request and the
 * closing all rely on `rowOf`, and each claim goes through `countClaim`.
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
import { ClaimState } from '#data/ClaimState';
import { AccOneChargeValue } from '#data/messages/modules/puList';
import { addActivity, category, timesOf } from '../activities';
import { everyDays, period } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import type { Player } from '../core/state';
import { paymentsSince } from '../ledger';
import { give } from '../rewards';

const DAYS = 7;
/** How often each sum pays. */
const TIMES = 5;

/** By the yuan that are paid at once. */
const rewards: Readonly<Record<number, string>> = {
  6: list(inGold(20), amount('item', recruitOrder)),
  30: list(inGold(100), amount('item', recruitOrder, 3), amount('item', advancePill, 20)),
  68: list(inGold(240), amount('item', masterOrder), amount('item', advancePill, 40)),
  128: list(inGold(480), amount('item', masterOrder, 2), amount('item', breakthroughPill, 20)),
  328: list(inGold(1300), amount('item', masterOrder, 5), amount('item', breakthroughPill, 50)),
  648: list(inGold(2800), amount('item', masterOrder, 10), amount('item', breakthroughPill, 100)),
};

/**
 * A sum gets an entry with its first claim, so readers have to treat a missing one as 0.
 */
const claimsOf = everyDays(DAYS)('singleRecharge', () => ({ claimed: {} as Record<number, number> }));

function rowOf(player: Player, charge: number): AccOneChargeValue {
  const { claimed } = claimsOf(player);
  // This is how many claims are left, not how many were made.
  const num = TIMES - (claimed[charge] ?? 0);
  const paid = paymentsSince(player, period(DAYS).start).filter(({ yuan }) => yuan === charge).length;
  // `TIMES - num` gives back the claims made, and one more is due while there are more payments
  // than that. Three payments of 30 with one claimed leave `num` at 4, and 3 > 1 makes the row
  // claimable. A sixth payment brings nothing, as `num` is 0 after five claims. Only the exact sum
  // counts: 36 yuan at once serve neither 6 nor 30.
  const state = num === 0 ? ClaimState.claimed : Number(paid > TIMES - num);
  return new AccOneChargeValue({ charge, num, state, rewards: rewards[charge] });
}
const rowsOf = (player: Player): AccOneChargeValue[] =>
  Object.keys(rewards).map((charge) => rowOf(player, Number(charge)));

/** Each payment of these sums that was not claimed for yet. */
function collect(player: Player): string {
  const waiting: string[] = [];
  for (const [charge, reward] of Object.entries(rewards)) {
    while (rowOf(player, Number(charge)).state === ClaimState.claimable) {
      // Counting the claim is what moves the row on and ends the loop, after five rounds at most.
      // Without it the same payment would stay claimable forever.
      countClaim(player, Number(charge));
      waiting.push(reward);
    }
  }
  return waiting.join('|');
}

function countClaim(player: Player, charge: number): void {
  const { claimed } = claimsOf(player);
  claimed[charge] = (claimed[charge] ?? 0) + 1;
}

const name = '单笔充值';
addActivity({
  activityId: 1047,
  name,
  type: category.events,
  days: DAYS,
  red: (player) => rowsOf(player).some(({ state }) => state === ClaimState.claimable),
  close: collect,
});
handle(puList.accOneCharge, (_request, player) => ({
  name,
  desc: '单笔充值指定金额，每档可领取多次',
  ...timesOf(DAYS),
  values: rowsOf(player),
}));
handle(puList.accOneChargeGet, ({ charge }, player) => {
  // The sum comes from the request, so it is first checked to be a key of `rewards`; the lookup
  // below relies on that.
  if (!Object.hasOwn(rewards, charge) || rowOf(player, charge).state !== ClaimState.claimable)
    refuse('没有可领取的奖励');
  countClaim(player, charge);
  return { values: give(player, rewards[charge]!) };
});
