import { amount, gold, list, silver } from '../items';
import { table } from '../table';

interface Gift {
  name: string;
  rewards: string;
}

/** Gifts that are given once. */
export default table<Gift>({
  20001: {
    name: '推荐有礼',
    rewards: list(
      amount('resource', gold, 200),
      amount('resource', silver, 20_000),
      amount('item', 12082, 2),
    ),
  },
});
