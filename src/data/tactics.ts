/** Gold for the experience that is missing to the next level. */
export const goldForExperience = (missing: number): number => Math.ceil((Math.max(missing, 0) * 5) / 30);

/** What pays for a level. */
export const TacticPayment = { fragments: 0, gold: 1 } as const;
