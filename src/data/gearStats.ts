import { heroStats } from './heroStats';

/** What gear raises, in the order in which screens tell it, by its row of JsonNumericCell. */
export const gearStats = {
  attack: heroStats.pattack,
  pdef: heroStats.pdef,
  mdef: heroStats.mdef,
  hp: heroStats.hp,
} as const;
export type GearStat = keyof typeof gearStats;
