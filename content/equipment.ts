import { gearStats, type GearStat } from '#data/gearStats';

/** The columns for the four slots, and what a piece there raises. */
const slots = {
  weapon: 'attack',
  ornament: 'pdef',
  cloth: 'mdef',
  shoe: 'hp',
} as const satisfies Record<string, GearStat>;
export type Slot = keyof typeof slots;
const names = Object.keys(slots) as Slot[];

/** A point of attack or defence is worth ten of life. */
const LIFE = 10;

/** The attribute of a slot with a value of this size, as "id,value". */
const raised = (slot: Slot, size: number): string => {
  const stat = slots[slot];
  return `${gearStats[stat]},${Math.round(stat === 'hp' ? size * LIFE : size)}`;
};

export const baseOf = (minorType: number, size: number): string => raised(names[minorType - 1]!, size);

/** What a piece in each slot has gained in all with a level of this size. */
export const bySlot = (size: number): Record<Slot, string> =>
  Object.fromEntries(names.map((slot) => [slot, raised(slot, size)])) as Record<Slot, string>;

/** The better its quality, the more a piece has, and the more it gains. */
export const sizeOf = (quality: number): number => 10 * quality ** 2;
