import { inGold } from '#content/items';
import { stepsOf } from '#data/prices';
import { amountsOf, priceAt } from './amounts';
import { daily } from './core/clock';
import { refuse } from './core/handlers';
import { light } from './core/redDots';
import type { Player } from './core/state';
import { take } from './rewards';

interface Limits {
  /** How many every day brings. */
  free: number;
  /** How many more can be bought a day, and the row of JsonConsumeItem that one costs; none when left out. */
  forSale?: number;
  price?: number;
  /** Each costs so much more gold than the one before. */
  rise?: number;
  /** Who has so many left can't buy more. */
  most?: number;
  /** The counter that shows what is left. */
  slot?: number;
}

/**
 * Tries that every day brings anew and of which more can be bought: `dailyTries('arena', { free: 5, forSale: 5, price: 7023,
 * slot: Slot.arena })`.
 */
export function dailyTries(
  name: string,
  { free, forSale = 0, price = 0, rise = 0, most = Infinity, slot }: Limits,
) {
  const triesOf = daily(`${name}Tries`, () => ({ left: free, purchases: forSale }));
  if (slot !== undefined) light(slot, (player) => triesOf(player).left);
  /** Uses some up, or refuses. */
  const spend = (player: Player, count = 1): void => {
    const tries = triesOf(player);
    if (count < 1 || count > tries.left) refuse('剩余次数不足');
    tries.left -= count;
  };
  return {
    /** What is left, and how many can still be bought. */
    of: (player: Player): Readonly<{ left: number; purchases: number }> => triesOf(player),
    spend,
    /** Uses one up for a fight. Who can't begin it keeps the try. */
    spendOn<Begun>(player: Player, begin: () => Begun): Begun {
      spend(player);
      try {
        return begin();
      } catch (error) {
        triesOf(player).left += 1;
        throw error;
      }
    },
    buy(player: Player, count = 1): void {
      const tries = triesOf(player);
      if (count < 1 || count > tries.purchases || tries.left + count > most) refuse('已达到上限');
      const steps = stepsOf(forSale - tries.purchases, count);
      const more = rise ? amountsOf(inGold(rise * steps)) : [];
      take(player, [...amountsOf(priceAt(price), count), ...more]);
      tries.purchases -= count;
      tries.left += count;
    },
    /** Who has fewer than a new day brings gets as many. */
    refill(player: Player): void {
      const tries = triesOf(player);
      tries.left = Math.max(tries.left, free);
    },
  };
}
