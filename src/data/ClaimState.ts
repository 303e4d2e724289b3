/** How far a reward is that is claimed once, as messages tell it. */
export const ClaimState = { open: 0, claimable: 1, claimed: 2 } as const;
