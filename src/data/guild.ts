/** Letters and digits alone, so that no two guilds look alike. */
export const isGuildName = (name: string): boolean =>
  name.length >= 2 && name.length <= 7 && /^[\p{L}\p{N}]+$/u.test(name);

/** What a member is in a guild; the smaller, the higher. */
export const GuildPlace = { president: 1, vice: 2, member: 3 } as const;

/** What the server tells somebody about their membership. */
export const GuildChange = {
  refused: 0,
  accepted: 1,
  removed: 2,
  place: 3,
  president: 4,
  dissolved: 5,
} as const;

/** How a guild takes members: everybody who has the level, those of them whom an officer lets in, or everybody with the power. */
export const JoinBy = { level: 0, consent: 1, power: 2 } as const;

/** How many tries in the dungeon are sold a day, at a price of JsonConsumeItem, each for so much more gold than the one before. */
export const dungeonTries = { forSale: 4, price: 7016, rise: 100 } as const;

/** Cheers for all who fight there: so many count at a time, each for so many percent more attack, at a price of JsonConsumeItem. */
export const cheers = { most: 20, percent: 5, price: 7017 } as const;

/** What a point of damage brings there, in silver. */
export const SILVER_A_DAMAGE = 0.01;

/** So often can a member build on one day. */
export const MOST_DONATIONS = 10;
