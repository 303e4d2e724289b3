/*
 * Turns pairs of rewards and price into offers numbered from 1, so the position of a pair decides
 * its carnival day.
 */
import { amount, inSilver, list } from '../items';
import { numbered, table } from '../table';

interface Offer {
  sell_rewards: string;
  /** In gold. */
  price: number;
  /**
   * Worked out from `price`: 1400 gives 700, while an odd price would leave a fraction.
   */
  half_price: number;
}

const offers: [rewards: string, price: number][] = [
  [amount('item', 12082, 2), 200],
  [amount('item', 12074, 10), 200],
  [list(amount('item', 12082, 2), inSilver(100_000)), 300],
  [amount('item', 12130, 2), 560],
  [amount('item', 12061, 60), 300],
  [amount('item', 12082, 5), 500],
  [amount('item', 12130, 5), 1400],
];

/** What the carnival sells at half the price, by day. */
export default table<Offer>(
  numbered(1, offers, ([sell_rewards, price]) => ({ sell_rewards, price, half_price: price / 2 })),
);
