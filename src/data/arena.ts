/** How somebody on the ladder can be met: the player's own entry, those ahead are challenged, those behind swept. */
export const ArenaEntry = { own: 0, ahead: 1, behind: 2 } as const;

/** How a fight has ended for the player in whose record it stands. */
export const FightEnd = { won: 1, lost: 2, held: 3, robbed: 4 } as const;

/** What a fight on the ladder brings in prestige, whoever the opponent is. */
export const arenaPrestige = { won: 30, lost: 10 } as const;

/** Nobody may challenge the best ones from this place on down. */
export const BEST_PLACES = 10;
export const FIRST_BARRED = 13;

/** What a fight across servers brings in points, and in prestige however it ends. */
export const arenaPoints = { won: 20, lost: 5 } as const;
export const challengePrestige = 30;

/** The challenges of a day that open its boxes; the last of them fills the bar. */
export const boxSteps = [2, 6, 10] as const;
