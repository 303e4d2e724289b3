/** What a season consists of, as messages tell it. */
export const Stage = { off: 0, preliminary: 1, promotion: 2, championship: 3 } as const;

/** In the last two stages a season rests first; then guesses and fights take turns. */
export const REST = 1;

/**
 * Every day of the rounds plays one bracket: so many are still in, and it begins with this round, counted from 0. Eight of them
 * make a group; in the promotion these are the groups of each division.
 */
export const brackets = [
  { day: 4, stage: Stage.promotion, size: 1024, round: 0, groups: 4 },
  { day: 5, stage: Stage.promotion, size: 256, round: 2, groups: 1 },
  { day: 6, stage: Stage.championship, size: 64, round: 4, groups: 8 },
  { day: 7, stage: Stage.championship, size: 8, round: 7, groups: 1 },
] as const;
