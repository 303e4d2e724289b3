/** The level from which on the daily dungeons are swept. */
export const SWEEP_LEVEL = 70;

/** How often a day 千里走单骑 is ridden, through how many waves, and the price of a sweep in JsonConsumeItem. */
export const ride = { tries: 5, waves: 5, sweep: 7105 } as const;
