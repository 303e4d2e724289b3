import { amount, inSilver, inSouls, list, refiningStone } from '../items';
import { mazes } from '../mazes';
import { table } from '../table';

interface Monster {
  reward: string;
  /** The idle floor whose defenders are as strong. */
  floor: number;
}

/** How far below the boss they are, and what they carry. */
const guards = [
  { below: 12, loot: (maze: number) => inSilver(500 * maze) },
  { below: 9, loot: (maze: number) => list(inSilver(500 * maze), inSouls(60 * maze)) },
  { below: 6, loot: (maze: number) => list(inSilver(700 * maze), amount('item', refiningStone, 2 * maze)) },
];

/** The guards of each maze: those of the second are 21, 22 and 23. */
export default table<Monster>(
  Object.fromEntries(
    mazes.flatMap(({ number, floor }) =>
      guards.map(({ below, loot }, index) => [
        number * 10 + index + 1,
        { reward: loot(number), floor: floor - below },
      ]),
    ),
  ),
);
