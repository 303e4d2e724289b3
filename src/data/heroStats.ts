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

/** A life of ten points for each base value gives fights of some rounds. */
export const LIFE = 10;

/** What a kind of hero can do before any training, in the order of its base values. */
export function firstStats(baseValues: string): number[] {
  const [life = 0, ...others] = baseValues.split(',').map(Number);
  return [life * LIFE, ...others];
}
