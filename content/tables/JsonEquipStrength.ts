import { bySlot, sizeOf, type Slot } from '../equipment';
import { levelsOf, qualities } from '../table';

interface Step extends Record<Slot, string> {
  /** Silver for the step to the next level. */
  cost: number;
}

/** Strengthening a piece of equipment, by quality and level. */
export default levelsOf<Step>(qualities, 0, 400, (quality, level) => ({
  cost: Math.round(100 * quality * (1 + level * 0.6)),
  ...bySlot((sizeOf(quality) * level) / 5),
}));
