import { amount, inGold, inSilver, list, refiningStone } from '../items';
import { numbered, table } from '../table';

interface Reward {
  type: number;
  /** The places that it is for, as "4" or "4~10". */
  rank_dis: string;
  reward: string;
  /** For the last blow; the first row of a type tells it. */
  kill_reward: string;
}

const places = ['1', '2', '3', '4~10'];
const rewards = [1, 2, 3, 4].flatMap((type) =>
  places.map((rank_dis, index): Reward => {
    const share = type * (places.length - index);
    return {
      type,
      rank_dis,
      reward: list(inSilver(5000 * share), inGold(2 * share), amount('item', refiningStone, 2 * share)),
      kill_reward: list(inGold(20 * type), amount('item', refiningStone, 10 * type)),
    };
  }),
);

/** What the places among the attackers of a boss bring when it falls. */
export default table<Reward>(numbered(1, rewards, (row) => row));
