import { amount, breakthroughPill, inGold, list } from '../items';
import { numbered, table } from '../table';

interface Difficulty {
  name: string;
  /** For who wins all of its waves the first time. */
  first_reward: string;
}

/** Bosses who are fought in waves. Who has passed one may try the next. */
export default table<Difficulty>(
  numbered(1, ['东岭关', '洛阳关', '汜水关', '白马关', '黄河渡'], (name, index) => ({
    name,
    first_reward: list(inGold(100 * (index + 1)), amount('item', breakthroughPill, 5 * (index + 1))),
  })),
);
