/** A hero's stats by their rows of JsonNumericCell. */
export const heroStats = { hp: 1, pattack: 2, mattack: 3, speed: 4, pdef: 6, mdef: 7 } as const;

/** Those that heroes gain in turns while they rise in rank and favour. */
export const risingStats = [
  heroStats.hp,
  heroStats.pattack,
  heroStats.mattack,
  heroStats.pdef,
  heroStats.mdef,
] as const;
