import { books } from '../books';
import { amount, provisions } from '../items';

interface Good {
  name: string;
  quality: number;
  /** How often it can be bought before the shop is filled anew. */
  times_limit_every: number;
  cost: string;
}

/** One book of each shelf; the others are found elsewhere. */
const sold = [13301, 13303, 13305, 13307, 13201, 13311];

export default Object.fromEntries(
  sold.map((id): [string, Good] => {
    const { name, quality } = books[id]!;
    return [
      String(id),
      {
        name,
        quality,
        times_limit_every: 8 - quality,
        cost: amount('resource', provisions, 100 * quality ** 2),
      },
    ];
  }),
);
