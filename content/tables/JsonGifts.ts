import { amount, inGold, inSilver, list, recruitOrder } from '../items';
import { table } from '../table';

interface Gift {
  name: string;
  rewards: string;
}

/** Gifts that are given once. */
export default table<Gift>({
  20001: {
    name: '推荐有礼',
    rewards: list(inGold(200), inSilver(20_000), amount('item', recruitOrder, 2)),
  },
});
