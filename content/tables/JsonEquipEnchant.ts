import { amount } from '../items';
import { levelsOf, qualities } from '../table';

interface Step {
  /** Items for the step to the next level. */
  cost: string;
}

/** Enchanting a piece of equipment, by quality and level. */
export default levelsOf<Step>(qualities, 0, 30, (quality, level) => ({
  cost: amount('item', 19013, (level + 1) * quality),
}));
