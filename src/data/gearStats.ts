/** What gear raises, in the order in which screens tell it, by its row of JsonNumericCell. */
export const gearStats = { attack: 2, pdef: 4, mdef: 5, hp: 1 } as const;
export type GearStat = keyof typeof gearStats;
