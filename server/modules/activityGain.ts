/*
 * Fills a pot with gold for floors won and lets players of VIP 2 or higher empty it. The pot
 * itself is not stored: it is worked out from the floors won now and those noted at the last
 * emptying.
 */
import { inGold } from '#content/items';
import { puList } from '#data/addresses/puList';
import { Slot } from '#data/Slot';
import { addActivity, category } from '../activities';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { floorsWon } from '../floors';
import { give } from '../rewards';

const VIP = 2;
const A_FLOOR = 5;
const MOST = 200;

/** Floors won before the pot was last emptied. */
const emptiedOf = record('gain1063', () => ({ floors: 0 }));
/**
 * Twelve new floors make 60 gold; from the fortieth on the pot stays at 200.
 */
const goldIn = (player: Player): number =>
  Math.min(MOST, (floorsWon(player) - emptiedOf(player).floors) * A_FLOOR);
const canEmpty = (player: Player): boolean => profileOf(player).vip >= VIP && goldIn(player) > 0;

addActivity({ activityId: 1063, name: '战斗福利', type: category.plans, red: canEmpty });
light(Slot.gainActivity, canEmpty);

handle(puList.accGain, (_request, player) => ({
  vip: VIP,
  gold: goldIn(player),
  goldMax: MOST,
  addNum: A_FLOOR,
}));
handle(puList.accGainReceive, (_request, player) => {
  if (!canEmpty(player)) refuse('gain_nothing');
  const gold = goldIn(player);
  // The gold has to be read before this line, since moving the mark makes the pot empty. Floors
  // beyond the fortieth are written off with it.
  emptiedOf(player).floors = floorsWon(player);
  return { values: give(player, inGold(gold)) };
});
