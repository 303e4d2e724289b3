/** The level from which on dungeons are swept. */
export const SWEEP_LEVEL = 70;
