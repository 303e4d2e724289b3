import { locals } from '../ladder';
import { foreigners, type Stranger } from '../players/strangers';

/** Invented players of all servers, from the strongest to the weakest. */
export const miners: readonly Stranger[] = [...locals, ...foreigners].toSorted(
  (one, other) => other.level - one.level,
);

/** Who holds the mines of each region: the best ones belong to the strongest. */
export const minersOf: Readonly<Record<number, readonly Stranger[]>> = {
  1: miners.slice(180, 240),
  2: miners.slice(120, 180),
  3: miners.slice(0, 120),
};
