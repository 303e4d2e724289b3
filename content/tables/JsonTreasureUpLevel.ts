import { amount, list, silver } from '../items';
import { levelsOf, qualities } from '../table';

interface Step {
  /** Items for the step to the next level. */
  cost: string;
}

/** Raising a treasure, by quality and level. */
export default levelsOf<Step>(qualities, 0, 60, (quality, level) => ({
  cost: list(
    amount('item', 19014, (level + 1) * quality),
    amount('resource', silver, (level + 1) * quality * 800),
  ),
}));
