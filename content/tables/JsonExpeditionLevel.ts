import { amount, inGold, list, masterOrder, recruitOrder } from '../items';
import { rows, table } from '../table';

interface ErrandLevel {
  /** The experience that fills it. */
  name: number;
  /** Sent by mail to who reaches it; empty for none. */
  reward: string;
}

/** Who has sent out heroes often rises in level, and may send out more at once. */
export default table<ErrandLevel>(
  rows(1, 10, (level) => ({
    name: level * 100,
    reward:
      level === 1
        ? ''
        : list(
            amount('item', level % 5 ? recruitOrder : masterOrder, Math.ceil(level / 2)),
            inGold(level * 20),
          ),
  })),
);
