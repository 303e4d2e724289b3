/** The buildings of the player's city, as messages number them. */
export const Building = {
  hall: 1,
  houses: 2,
  platform: 3,
  college: 4,
  barracks: 5,
  sealWorkshop: 6,
  forge: 7,
  formationGround: 8,
} as const;
export type Building = (typeof Building)[keyof typeof Building];

/** How a workshop's master practises: some runs, many runs, or what is left of them at once, for gold. */
export const Practice = { some: 1, many: 2, finish: 3 } as const;

/** What is done with a book of tactics. */
export const BookAction = { breakthrough: 1, step: 2 } as const;

/** Whether a hero comes to the support platform or leaves it. */
export const Stationing = { in: 1, out: 2 } as const;

/** Another upgrade is under way already: the one refusal that players are told about. */
export const BUSY_BUILDING = '35_8_11';
