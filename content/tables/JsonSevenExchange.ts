import { amount, inGold, inSilver, list } from '../items';
import { table } from '../table';

interface Exchange {
  exchang_id: number;
  /** What is given for it. */
  price: string;
  sell_rewards: string;
}

type Line = [price: string, rewards: string];

const exchanges: Line[] = [
  [inSilver(20_000), amount('item', 12074, 3)],
  [list(inSilver(50_000), amount('item', 12074, 2)), amount('item', 12082)],
  [amount('item', 12082, 2), inGold(80)],
];

const DAYS = [1, 2, 3, 4, 5, 6, 7];
const idOf = (day: number, index: number): number => day * 10 + index + 1;

/** What can be exchanged during the carnival: the same every day, with its tens as the day. */
export default table<Exchange>(
  Object.fromEntries(
    DAYS.flatMap((day) =>
      exchanges.map(([price, sell_rewards], index) => {
        const exchang_id = idOf(day, index);
        return [exchang_id, { exchang_id, price, sell_rewards }];
      }),
    ),
  ),
);
