import { advancePill, amount, inGold, inSilver, list } from '../items';
import { numbered, table } from '../table';

interface Reward {
  /** As "1" or "4~10". */
  ranking: string;
  rewards_item: string;
}

/** What the places among those who strike the world boss bring when it has fallen or gone. */
export default table<Reward>(
  numbered(1, ['1', '2', '3', '4~10', '11~50'], (ranking, index) => ({
    ranking,
    rewards_item: list(
      inGold(20 - 4 * index),
      amount('item', advancePill, 5 - index),
      inSilver(20_000 * (5 - index)),
    ),
  })),
);
