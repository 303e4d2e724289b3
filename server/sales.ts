import charges from '#content/tables/JsonCharge';
import type { ResourceValue } from '#data/messages/common';
import type { daily } from './core/clock';
import { refuse } from './core/handlers';
import { type Player, record } from './core/state';
import { sellers } from './purchases';
import { give, take } from './rewards';

interface Offer {
  rewards: string;
  /** How many a player can have. */
  most: number;
}

/** Sells offers, by the numbers that name them in requests, and keeps how many of each a player has bought. */
export function limitedSale<O extends Offer>(
  name: string,
  offers: Readonly<Record<number, O>>,
  keep: typeof daily = record,
) {
  const kept = keep(name, () => ({ bought: {} as Record<number, number> }));
  const boughtOf = (player: Player, id: number): number => kept(player).bought[id] ?? 0;
  const leftOf = (player: Player, id: number): number =>
    Math.max(0, (offers[id]?.most ?? 0) - boughtOf(player, id));
  const wanted = (player: Player, id: number, count: number): O => {
    const offer = offers[id];
    return offer && count > 0 && count <= leftOf(player, id) ? offer : refuse('puList_ygw');
  };
  const note = (player: Player, id: number, count: number): void => {
    kept(player).bought[id] = boughtOf(player, id) + count;
  };
  return {
    /** As most messages list them. */
    rows: (player: Player) =>
      Object.keys(offers)
        .map(Number)
        .map((id) => ({ ...offers[id]!, id, left: leftOf(player, id), bought: boughtOf(player, id) })),
    leftOf,
    /** For a price in what the player owns. */
    buy(player: Player, id: number, priceOf: (offer: O) => string, count = 1): ResourceValue[] {
      const offer = wanted(player, id, count);
      take(player, priceOf(offer), count);
      note(player, id, count);
      return give(player, offer.rewards, count);
    },
    /** For money, which is paid already: the rewards come when it has arrived. */
    sell(player: Player, id: number): O {
      const offer = wanted(player, id, 1);
      note(player, id, 1);
      return offer;
    },
  };
}

/**
 * Sells an activity's packages for money, each with the row of JsonCharge that it is paid with. `sell` takes down that it was
 * bought and returns what it brings.
 */
export const sellForMoney = (
  activityId: number,
  packages: Readonly<Record<number, { charge: number }>>,
  sell: (player: Player, id: number) => string,
): unknown =>
  // Their own numbers say more than the price, which others share.
  sellers.unshift((player, { pid, params, product }) => {
    if (pid !== activityId || charges[packages[params]?.charge ?? 0]?.charge_id !== product) return undefined;
    return sell(player, params);
  });
