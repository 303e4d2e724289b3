interface Kind {
  quality: number;
  qualifications: number;
}
interface Training {
  level: number;
  refineLevel: number;
  enchant: number;
}

/** By which the best equipment is chosen everywhere: what a piece can become comes before what it was trained to. */
export const equipRank = (
  { quality, qualifications }: Kind,
  { level, refineLevel, enchant }: Training,
  gems: readonly number[],
): readonly number[] => [
  ...[quality, qualifications, level, refineLevel],
  ...[gems.reduce((sum, gem) => sum + gem, 0), enchant],
];

/** Compares ranks from their first number on; above 0 where the first rank is the higher one. */
export const compareRanks = (rank: readonly number[], other: readonly number[]): number =>
  rank.map((value, index) => value - other[index]!).find((step) => step !== 0) ?? 0;
