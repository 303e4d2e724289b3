import { gearStats } from '#data/gearStats';
import { bySlot, sizeOf, type Slot } from '../equipment';
import { amount, list } from '../items';
import { levelsOf, qualities } from '../table';

interface Step extends Record<Slot, string> {
  /** Items for the step to the next level. */
  cost: string;
}

/** Besides its own attribute a piece gains life. */
function withLife(size: number): Record<Slot, string> {
  const { weapon, ornament, cloth, shoe } = bySlot(size);
  const life = `${gearStats.hp},${size * 4}`;
  return {
    weapon: list(weapon, life),
    ornament: list(ornament, life),
    cloth: list(cloth, life),
    shoe: list(shoe, `${gearStats.attack},${size / 2}`),
  };
}

/** Enchanting a piece of equipment, by quality and level. */
export default levelsOf<Step>(qualities, 0, 30, (quality, level) => ({
  cost: amount('item', 19013, (level + 1) * quality),
  ...withLife((sizeOf(quality) * level) / 5),
}));
