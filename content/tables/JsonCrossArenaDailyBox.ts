import { amount, challengeLetter, inGold, inSilver, list, masterOrder } from '../items';
import { numbered, table } from '../table';

interface Box {
  reward: string;
}

const boxes = [
  list(inSilver(50_000), amount('item', challengeLetter)),
  list(inSilver(100_000), amount('item', challengeLetter, 2), amount('resource', 99907, 100)),
  list(inGold(50), amount('item', masterOrder), amount('resource', 99907, 200)),
];

/** What the day's challenges between servers open one after the other. */
export default table<Box>(numbered(1, boxes, (reward) => ({ reward })));
