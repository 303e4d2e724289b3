/*
 * Runs several offers beside the general activity list: rewards for time online, three-day rewards
 * for money paid in all, daily packages and timed level gifts. Each keeps its progress in a record
 * per player, renewed daily for online time and packages, lasting for the others. Handlers and red
 * dots work out the current state from these records whenever they are asked, rather than storing
 * it. Purchases arrive through `sellers`, whose functions return the rewards to give, or undefined
 * for a sale that is not theirs.
 */
import { heroes } from '#content/heroes';
import { advancePill, amount, inGold, inSilver, list, masterOrder, recruitOrder } from '#content/items';
import charges from '#content/tables/JsonCharge';
import gifts from '#content/tables/JsonUpgradeGift';
import { activityCategories } from '#data/activityCategories';
import { activityConditions } from '#data/activityConditions';
import { global } from '#data/addresses/global';
import { ClaimState } from '#data/ClaimState';
import {
  AccChargeGiftValue,
  AccSuperFirstPayMore,
  AccSuperFirstPayValue,
  ActivityValue,
  GiftValue,
} from '#data/messages/pulist';
import { Slot } from '#data/Slot';
import { activities, type Activity, addActivity, category, leftOf } from '../activities';
import { advert, spendAdvert } from '../adverts';
import { daily, dayFrom, midnight, now, onClocks, period, renewing } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { entering, leaving } from '../core/Session';
import { type Player, record } from '../core/state';
import { isOpenFor } from '../gates';
import { paidOf, sellers } from '../purchases';
import { give, settling } from '../rewards';
import { closeRounds } from '../rounds';

const DAY = 24 * 60 * 60;

handle(global.getPuList, (_request, player) => ({
  showLable: '',
  values: activities
    .map(({ activityId, name, type, days = 30, time, red }, order) => {
      // An activity's own `time` takes precedence over `days`. Those with no time left are
      // filtered out only after `order` was assigned, so the rest keep their places.
      const ctime = time ? time(player) : leftOf(days);
      return new ActivityValue({
        pid: activityId,
        activityId,
        isTotal: 0,
        type,
        name,
        order,
        ctime,
        red: Number(red?.(player) ?? false),
      });
    })
    .filter(({ ctime }) => ctime > 0),
}));

renewing.push(closeRounds);
// Placed at the front, ahead of whatever was registered for settling before.
settling.unshift(closeRounds);

/** They have entries of their own instead. */
const outsideHub = [1062, 1064, 1067, 1072];
for (const [index, { slot }] of activityCategories.entries()) {
  const isShown = ({ type, activityId }: Activity): boolean =>
    type === index + 1 && !outsideHub.includes(activityId);
  // A category without any activity has no entry, and what is closed to the player calls nobody.
  light(slot, (player) => {
    // Filtered when the light is evaluated, not when it is registered, because activities are
    // still being added further down.
    const shown = activities.filter(isShown);
    const calls = ({ activityId, red }: Activity): boolean => {
      const condition = activityConditions[activityId];
      // An activity without a condition is open to everybody. One without a `red` function never
      // calls the player.
      return (condition === undefined || isOpenFor(player, condition)) && red?.(player) === true;
    };
    return shown.length === 0 ? -1 : shown.some(calls);
  });
}

// Rewards for staying online: each comes after a longer wait.

const waits = [60, 300, 900, 1800, 3600];
/**
 * Steps count from 0: the first reward is 10 gold and 5000 silver, the fifth 50 gold and 25000
 * silver.
 */
const rewardAfter = (step: number): string => list(inGold((step + 1) * 10), inSilver((step + 1) * 5000));

/** How long the player was there since the last one, up to the moment `since`, which is 0 while they are away. */
const onlineOf = daily('online', ({ session }: Player) => ({
  step: 0,
  waited: 0,
  since: session ? now() : 0,
}));
/**
 * Adds the running stretch to what earlier visits stored. With 40 waited and `since` 30 seconds
 * ago this gives 70; with `since` at 0 only the stored 40 counts.
 */
const waitedBy = (player: Player): number => {
  const { waited, since } = onlineOf(player);
  return waited + (since && now() - since);
};
/**
 * Also 0 once all steps are done, as there is no wait left to look up. Callers therefore have to
 * check `hasOnlineReward` as well.
 */
const waitOf = (player: Player): number =>
  Math.max((waits[onlineOf(player).step] ?? 0) - waitedBy(player), 0);
// Rounds are closed before the clock starts again. Until then `since` is 0, so the time away adds
// nothing.
entering.unshift((player) => {
  closeRounds(player);
  onlineOf(player).since = now();
});
// `waitedBy` is evaluated before the assignment, so it still sees the old `since`. Clearing that
// first would lose the current visit.
leaving.push((player) => Object.assign(onlineOf(player), { waited: waitedBy(player), since: 0 }));
const hasOnlineReward = (player: Player): boolean => onlineOf(player).step < waits.length;

const isOnlineRewardReady = (player: Player): boolean => hasOnlineReward(player) && waitOf(player) === 0;

addActivity({
  activityId: 1065,
  name: '在线奖励',
  type: category.welfare,
  red: isOnlineRewardReady,
  ends: () => period(1).end,
  close(player) {
    // A reward that was ready but not claimed is handed out when the round closes. The step moves
    // on after its reward was worked out, and an empty string means there is nothing to give.
    return isOnlineRewardReady(player) ? rewardAfter(onlineOf(player).step++) : '';
  },
});
light(Slot.onlineRewards, (player) => (hasOnlineReward(player) ? isOnlineRewardReady(player) : -1));

handle(global.OnlineRewards, (_request, player) => {
  if (!hasOnlineReward(player)) return { ctime: 0, rewards: '' };
  return { ctime: waitOf(player), rewards: rewardAfter(onlineOf(player).step) };
});
handle(global.OnlineRewardsReceive, ({ isAdv }, player) => {
  const online = onlineOf(player);
  if (!hasOnlineReward(player) || waitOf(player) > 0) refuse('还不能领取');
  // The advert is spent only after the claim has passed its checks, so a refused claim does not
  // use it up.
  if (isAdv) spendAdvert(player, advert.online);
  // Read before the step advances, or the player would get the following reward. The wait then
  // starts again from zero, and time beyond the last wait is not carried over.
  const rewards = rewardAfter(online.step);
  Object.assign(online, { step: online.step + 1, waited: 0, since: now() });
  return { values: give(player, rewards, isAdv ? 2 : 1) };
});

// Three days of rewards for each sum that was paid in all.

const SUPER_FIRST_RECHARGE = 1070;
/**
 * Sums in yuan. Tiers are numbered from 1 everywhere else, so tier 2 is the sum at index 1.
 */
const tiers = [6, 30, 98];
const DAYS = [1, 2, 3];

/** When each tier was reached, and what was claimed of it ("tier,day"). */
const tiersOf = record('rechargeTiers', () => ({
  reached: {} as Record<number, number>,
  claimed: [] as string[],
}));

/** Whoever pays for the first time wins a golden hero at once. */
const firstHero = heroes.find(({ name }) => name === '貂蝉')!;

/**
 * Tier 2 on day 3 brings 30 * 10 * 3 = 900 gold, 6 recruit orders and 30 pills. On the first day
 * of tier 1 the hero takes the place of the orders.
 */
const tierRewards = (tier: number, day: number): string =>
  list(
    inGold(tiers[tier - 1]! * 10 * day),
    tier === 1 && day === 1 ? amount('hero', firstHero.id) : amount('item', recruitOrder, tier * day),
    amount('item', advancePill, tier * day * 5),
  );

/** One of `ClaimState`. */
function stateOfDay(player: Player, tier: number, day: number): number {
  const { reached, claimed } = tiersOf(player);
  const money = tiers[tier - 1];
  // Tier and day may come straight from a request. Unknown ones count as open, which the claim
  // handler refuses.
  if (money === undefined || !DAYS.includes(day)) return ClaimState.open;
  // Reading the state also writes: the first look after the sum was paid fixes the moment, and
  // `??=` keeps it from moving later, since the days are counted from it.
  if (paidOf(player).yuan >= money) reached[tier] ??= now();
  if (claimed.includes(`${tier},${day}`)) return ClaimState.claimed;
  // Days are counted from midnight of the day the tier was reached, not from the hour. The boolean
  // becomes 1 or 0, which must stay the numbers of claimable and open in `ClaimState`.
  return Number(reached[tier] !== undefined && dayFrom(midnight(reached[tier])) >= day);
}

const statesOfDays = (player: Player): number[] =>
  tiers.flatMap((_, tier) => DAYS.map((day) => stateOfDay(player, tier + 1, day)));
const hasTierReward = (player: Player): boolean => statesOfDays(player).includes(ClaimState.claimable);

addActivity({
  activityId: SUPER_FIRST_RECHARGE,
  name: '超级首充',
  type: category.welfare,
  red: hasTierReward,
});
// The entry disappears once all nine rewards, three days for each of three tiers, are claimed.
light(Slot.firstRecharge, (player) =>
  statesOfDays(player).every((state) => state === ClaimState.claimed) ? -1 : hasTierReward(player),
);

handle(global.SuperFirstRecharge, (_request, player) => ({
  mores: tiers.map((money, index) => {
    const values = DAYS.map((day) => {
      const state = stateOfDay(player, index + 1, day);
      return new AccSuperFirstPayValue({ day, state, rewards: tierRewards(index + 1, day) });
    });
    return new AccSuperFirstPayMore({ id: index + 1, money, values });
  }),
}));
handle(global.SuperFirstRechargeReward, ({ id, day }, player) => {
  if (stateOfDay(player, id, day) !== ClaimState.claimable) refuse('还不能领取');
  // The key must have the form that `stateOfDay` looks for, or the same day could be claimed
  // again.
  tiersOf(player).claimed.push(`${id},${day}`);
  return { values: give(player, tierRewards(id, day)) };
});

// Packages that are sold once a day each, straight for money.

const STRAIGHT_PACKAGE = 1067;
/**
 * A price of 25 would bring 375 gold and 3 orders, since the orders are rounded up.
 */
const straightPackages = [11, 12, 13].map((id) => {
  const { price } = charges[id]!;
  return {
    chargeId: String(id),
    price,
    rewards: list(inGold(price * 15), amount('item', masterOrder, Math.ceil(price / 10))),
  };
});

const straightOf = daily('straightPackages', () => ({ bought: [] as string[] }));

addActivity({ activityId: STRAIGHT_PACKAGE, name: '直充礼包', type: category.packages });
sellers.unshift((player, { chargeId, pid }) => {
  const offer = straightPackages.find((row) => row.chargeId === chargeId);
  // Both the activity and the charge must match; otherwise undefined leaves the purchase to the
  // other sellers.
  if (pid !== STRAIGHT_PACKAGE || !offer) return undefined;
  const { bought } = straightOf(player);
  if (bought.includes(chargeId)) refuse('该礼包已购买');
  // Noted before the rewards are returned, so that a second purchase on the same day is refused
  // above.
  bought.push(chargeId);
  return offer.rewards;
});

handle(global.straightPackageInfo, (_request, player) => ({
  chargeNum: paidOf(player).yuan,
  startTime: onClocks(midnight()),
  endTime: onClocks(midnight() + DAY),
  desc: '每种礼包每日限购一次。',
  values: straightPackages.map(
    ({ chargeId, price, rewards }) =>
      new AccChargeGiftValue({
        state: straightOf(player).bought.includes(chargeId) ? 2 : 0,
        needNum: price,
        rewards,
        chargeId,
        name: `${price}元礼包`,
      }),
  ),
}));

// Offers for a few hours after a level was reached.

const OFFERED = 4 * 60 * 60;
/** In purchases their numbers begin here. */
const FIRST_GIFT = 330300;

/** Until when each gift is on offer; 0 once it was bought. */
const levelGiftsOf = record('levelGifts', () => ({ until: {} as Record<number, number> }));

function offerLevelGifts(player: Player): void {
  const { until } = levelGiftsOf(player);
  // `??=` leaves an existing deadline alone, so asking again does not prolong an offer. It also
  // keeps the 0 of a bought gift, which is therefore not offered a second time.
  for (const { id, level } of Object.values(gifts))
    if (profileOf(player).level >= level) until[id] ??= now() + OFFERED;
}

handle(global.actUpgradeGift, (_request, player) => offerLevelGifts(player));
handle(global.getUpgradeGift, (_request, player) => {
  offerLevelGifts(player);
  // Expired and bought gifts drop out alike, since 0 is never later than now.
  const offered = Object.entries(levelGiftsOf(player).until).filter(([, until]) => until > now());
  return {
    values: offered.map(([id, until]) => new GiftValue({ giftId: Number(id), actTime: until - now() })),
  };
});
sellers.push((player, { params, product }) => {
  // Purchase number 330305 stands for gift 5. The product must also be the one this gift is
  // charged under.
  const gift = gifts[params - FIRST_GIFT];
  if (gift?.charge_id !== product) return undefined;
  const { until } = levelGiftsOf(player);
  // A gift that was never offered has no deadline and is treated like an expired one.
  if (!((until[gift.id] ?? 0) > now())) refuse('该礼包已过期');
  until[gift.id] = 0;
  return gift.reward;
});
