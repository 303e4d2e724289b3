/** A card adds so many levies; its price is a row of JsonConsumeItem. */
export const card = { item: 12076, levies: 10, price: 7028 } as const;

/** Seconds in which a levy comes back. */
export const LEVY_TIME = 600;

/** The VIP level from which on all levies can be collected at once. */
export const ALL_AT_ONCE_VIP = 5;
