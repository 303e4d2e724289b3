/**
 * What strangers pay for goods that can be traded, in gold. Whatever way leads to these goods has to cost more, or gold
 * comes out of nothing: nothing may stand here that packages and activities sell at a discount.
 */
export const worthOfItems: Readonly<Record<number, number>> = { 12073: 20, 12094: 8, 12186: 80 };

/** The same for equipment, by its quality. */
export const worthOfEquipment: Readonly<Record<number, number>> = { 5: 150, 6: 400, 7: 640 };
