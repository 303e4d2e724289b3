import { amount, inGold, inSouls, list, recruitOrder, refiningStone } from '../items';
import { rows, table } from '../table';

interface Floor {
  tower_floor: number;
  tower_name: string;
  /** What the first victory there brings. */
  display_reward: string;
  /** What whoever holds it gets every day; only every fifth floor can be held. */
  special_rewards: string;
}

const FLOORS = 165;

/** The floors of the trial tower, from the lowest to the top. */
export default table<Floor>(
  rows(1, FLOORS, (floor) => {
    const stones = amount('item', refiningStone, 2 + Math.floor(floor / 5));
    const isLeaders = floor % 5 === 0;
    return {
      tower_floor: floor,
      tower_name: `第${floor}层`,
      display_reward: list(
        inSouls(500 + 50 * floor),
        stones,
        ...(isLeaders ? [amount('item', recruitOrder)] : []),
      ),
      special_rewards: isLeaders
        ? list(inGold(10 + floor), amount('item', recruitOrder, 1 + Math.floor(floor / 50)))
        : '',
    };
  }),
);
