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

interface Tries {
  /** Of all kinds. */
  left: number;
  /** How many more can be bought today. */
  purchases: number;
  /** Of those that are left: free ones are used up first. */
  bought: number;
}

/**
 * Tries that every day brings anew and of which more can be bought, which stay until they are used: `dailyTries('arena',
 * { free: 5, forSale: 5, price: 7023, slot: Slot.arena })`.
 */
export function dailyTries(
  name: string,
  { free, forSale = 0, price = 0, rise = 0, most = Infinity, slot }: Limits,
) {
  const key = `${name}Tries`;
  const triesOf = daily(key, ({ records }: Player): Tries => {
    const bought = boughtOf(records[key] as Partial<Tries> | undefined, forSale);
    return { left: free + bought, purchases: forSale, bought };
  });
  if (slot !== undefined) light(slot, (player) => triesOf(player).left);
  /** Uses some up, or refuses. */
  const spend = (player: Player, count = 1): void => {
    const tries = triesOf(player);
    if (count < 1 || count > tries.left) refuse('剩余次数不足');
    tries.left -= count;
    tries.bought = Math.min(tries.bought, tries.left);
  };
  return {
    /** What is left, and how many can still be bought. */
    of: (player: Player): Readonly<{ left: number; purchases: number }> => triesOf(player),
    spend,
    /** Uses one up for a fight. Who can't begin it keeps the try. */
    spendOn<Begun>(player: Player, begin: () => Begun): Begun {
      const { bought } = triesOf(player);
      spend(player);
      try {
        return begin();
      } catch (error) {
        const tries = triesOf(player);
        Object.assign(tries, { left: tries.left + 1, bought });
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
      tries.bought += count;
    },
    /** Who has fewer free ones than a new day brings gets as many. */
    refill(player: Player): void {
      const tries = triesOf(player);
      tries.left = tries.bought + Math.max(tries.left - tries.bought, free);
    },
  };
}

/** Players' files that are older than the rule don't tell which of the tries were bought. */
const boughtOf = ({ left = 0, purchases = 0, bought }: Partial<Tries> = {}, forSale: number): number =>
  bought ?? Math.min(left, forSale - purchases);
