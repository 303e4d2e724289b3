import { advancePill, amount, inGold, inSilver, list } from '../items';
import { numbered, table } from '../table';

interface Reward {
  /** The region, 1 to 3. */
  belong: number;
  /** As "1" or "4~10". */
  ranking: string;
  reward: string;
}

const places = ['1', '2~3', '4~10', '11~20'];

/** What the places among those who have gained most in a region bring every day. */
export default table<Reward>(
  numbered(
    1,
    [1, 2, 3].flatMap((belong) => places.map((ranking, index) => [belong, ranking, 4 - index] as const)),
    ([belong, ranking, share]) => ({
      belong,
      ranking,
      reward: list(
        inGold(belong * share * 3),
        amount('item', advancePill, belong * share),
        inSilver(belong * share * 4000),
      ),
    }),
  ),
);
