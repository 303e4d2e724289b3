import { bySlot, sizeOf, type Slot } from '../equipment';
import { amount, inSilver, list, refiningStone } from '../items';
import { levelsOf, qualities } from '../table';

/** What a piece gains once and for all with every tenth level. */
type Activation = `${Slot}_activation`;

interface Step extends Record<Slot, string>, Partial<Record<Activation, string>> {
  /** Items for the step to the next level. */
  cost: string;
}

const MILESTONE = 10;

/** Armour and helmets have their milestones in each other's columns. */
function activations(size: number): Record<Activation, string> {
  const { weapon, ornament, cloth, shoe } = bySlot(size);
  return {
    weapon_activation: weapon,
    cloth_activation: ornament,
    ornament_activation: cloth,
    shoe_activation: shoe,
  };
}

/** Refining a piece of equipment, by quality and level. */
export default levelsOf<Step>(qualities, 0, 50, (quality, level) => ({
  cost: list(amount('item', refiningStone, (level + 1) * quality), inSilver((level + 1) * quality * 1000)),
  ...bySlot((sizeOf(quality) * level) / 2),
  ...(level > 0 && level % MILESTONE === 0 ? activations(sizeOf(quality) * 2) : {}),
}));
