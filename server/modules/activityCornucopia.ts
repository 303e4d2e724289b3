/*
 * Takes gold from a player and gives back a random sum that is at least as much, in five steps a
 * day of rising price. The day's count of investments doubles as the index of the next step, so
 * the red dot, the information reply and the purchase read the same step. Only a purchase moves
 * the count on.
 */
import { inGold } from '#content/items';
import { puList } from '#data/addresses/puList';
import { addActivity, category, timesOf } from '../activities';
import { daily } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { give, take } from '../rewards';

/** What each of a day's investments takes, and the most that it gives back. */
const steps = [
  { price: 50, most: 60 },
  { price: 100, most: 118 },
  { price: 200, most: 232 },
  { price: 400, most: 456 },
  { price: 800, most: 900 },
] as const;
const DAYS = 7;

const investedOf = daily('cornucopia1040', () => ({ made: 0 }));
/**
 * Undefined once all five steps are used up, so whoever calls it needs a fallback.
 */
const nextOf = (player: Player) => steps[investedOf(player).made];

addActivity({
  activityId: 1040,
  name: '聚宝盆',
  type: category.luck,
  days: DAYS,
  // Without a next step the price counts as Infinity, which no purse reaches, so the dot stays
  // off.
  red: (player) => profileOf(player).gold >= (nextOf(player)?.price ?? Infinity),
});
handle(puList.accCornucopia, (_request, player) => {
  const { price = 0, most = 0 } = nextOf(player) ?? {};
  return {
    maxGold: steps.at(-1)!.most,
    ...timesOf(DAYS),
    cnum: steps.length - investedOf(player).made,
    acnum: steps.length,
    buyGold: price,
    getGold: most,
  };
});
handle(puList.accCornucopiaBuy, (_request, player) => {
  const { price, most } = nextOf(player) ?? refuse('cornucopia_insufficientfrequency');
  // The first step takes 50 and gives back 50 + ceil(r * 10): with r = 0.31 that is 54, and at
  // most 60.
  take(player, inGold(price));
  investedOf(player).made += 1;
  // Nobody loses by it.
  return { values: give(player, inGold(price + Math.ceil(Math.random() * (most - price)))) };
});
