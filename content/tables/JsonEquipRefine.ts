import { amount, inSilver, list, refiningStone } from '../items';
import { levelsOf, qualities } from '../table';

interface Step {
  /** Items for the step to the next level. */
  cost: string;
}

/** Refining a piece of equipment, by quality and level. */
export default levelsOf<Step>(qualities, 0, 50, (quality, level) => ({
  cost: list(amount('item', refiningStone, (level + 1) * quality), inSilver((level + 1) * quality * 1000)),
}));
