/** What an errand asks for, as JsonExpedition numbers it: heroes of one side, a fight, or any heroes. */
export const ErrandType = { side: 1, fight: 2, anybody: 3 } as const;

/** How far an errand is. */
export const ErrandState = { offered: 0, running: 1, done: 2, ended: 3 } as const;

/** What errands cost comes back by itself up to the most, one in `every` seconds. It is sold in portions, at a price of JsonConsumeItem. */
export const errandStamina = { most: 1000, every: 180, portion: 100, price: 7027 } as const;

/** Offers of this quality and better are not given up unasked. */
export const PRECIOUS = 4;

/** New offers take a token or, where there is none, a price of JsonConsumeItem. */
export const newOffers = { token: 12102, price: 7026 } as const;
