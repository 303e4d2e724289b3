/** What a halo takes to its next level, and what it brings another one that uses it up. */
export const haloExp = {
  needed: (level: number): number => level * 100,
  brought: (quality: number, level: number): number => quality ** 2 * 50 * level,
};
