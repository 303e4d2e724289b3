import { growthPill } from './items';

/** What strangers pay for goods that can be traded, in gold. Whatever way leads to these goods costs more. */
export const worthOfItems: Readonly<Record<number, number>> = {
  12073: 20,
  [growthPill]: 60,
  12094: 8,
  12186: 80,
};

/** The same for equipment, by its quality. */
export const worthOfEquipment: Readonly<Record<number, number>> = { 5: 150, 6: 400, 7: 640 };
