/** What a hero is bound to. */
export const HeroState = {
  /** Fights in a team. */
  Up: 2,
  /** Assists a team. */
  Partner: 3,
  Breakthrough: 5,
  Exchange: 6,
  /** Stationed on the city's support platform. */
  Stationed: 7,
  /** Sent out on an errand. */
  Away: 9,
  /** Free for every use. */
  Idle: 8,
} as const;
