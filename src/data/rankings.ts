/** What the leaderboard compares players by. */
export const Ranking = {
  level: 1,
  power: 2,
  vip: 3,
  floors: 4,
  tower: 5,
  matches: 6,
  offices: 7,
} as const;
