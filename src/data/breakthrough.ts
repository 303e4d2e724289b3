/** How long it takes until a hero has changed into another one, in seconds. */
export const REPLACEMENT_TIME = 600;

/** Of the costs of a breakthrough, the one that takes other heroes. */
export const COPIES = 6;

/** What a request asks for: to take the hero back, or to finish. */
export const Ending = { back: 1, done: 2 } as const;

/** What rows of JsonHerosChange take. */
export const Handed = { items: 6, heroes: 7 } as const;

/** Heroes of this quality can be raised, replaced and exchanged. */
export const GOLDEN = 6;
