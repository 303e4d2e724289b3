import { amount, breakthroughPill, heroDouble, masterOrder } from '../items';
import { table } from '../table';

interface Exchange {
  /** What is handed in: 6 items, 7 any golden heroes. */
  change_type: number;
  change_id: number;
  change_num: number;
  /** "kind,id,count" */
  reward: string;
}

const heroFor = (reward: string): Exchange => ({ change_type: 7, change_id: 0, change_num: 1, reward });
const itemsFor = (change_id: number, change_num: number, reward: string): Exchange => ({
  change_type: 6,
  change_id,
  change_num,
  reward,
});

/** Heroes and things that players have too many of, for what they lack. */
export default table<Exchange>({
  1: heroFor(amount('item', breakthroughPill, 100)),
  2: heroFor(amount('item', masterOrder, 15)),
  3: itemsFor(19028, 100, amount('item', breakthroughPill, 40)),
  4: itemsFor(breakthroughPill, 300, amount('hero', 10205)),
  5: itemsFor(breakthroughPill, 120, amount('item', heroDouble)),
});
