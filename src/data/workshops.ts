/** How often a workshop's master practises, and what that is worth, by its number in `Practice`. */
export const practices: Readonly<Record<number, { runs: number; exp: number }>> = {
  1: { runs: 10, exp: 100 },
  2: { runs: 100, exp: 1000 },
};

const minutes = (seconds: number): number => Math.ceil(seconds / 60);

/** Gold for the rest of a practice, and for the rest of a job. */
export const practicePrice = (seconds: number): number => 2 * minutes(seconds);
export const jobPrice = (seconds: number): number => 20 * Math.max(1, minutes(seconds));

/** How many pieces one job makes at most. */
export const MOST_MADE = 999;
