import { books, priceOf } from '../books';
import { amount, provisions } from '../items';

interface Good {
  name: string;
  quality: number;
  /** How often it can be bought before the shop is filled anew. */
  times_limit_every: number;
  cost: string;
}

export default Object.fromEntries(
  Object.entries(books).map(([id, { name, quality }]): [string, Good] => [
    id,
    { name, quality, times_limit_every: 8 - quality, cost: amount('resource', provisions, priceOf(quality)) },
  ]),
);
