/** What the market keeps when goods worth `total` go on sale; holders of the pass pay half. */
export const listingFee = (total: number, hasPass: boolean): number =>
  hasPass ? Math.max(Math.floor((total * 4) / 100), 1) : Math.ceil((total * 8) / 100);

/** What taking them back costs. */
export const returnFee = (total: number): number => Math.floor(total / 100);

/** After so many seconds goods are no longer on offer. */
export const SALE_TIME = 72 * 60 * 60;

/** The silver that a shop of one's own takes. */
export const OPENING_FEE = 3_000_000;

/** The places on a shelf: those that every shop has, and the most that can be bought. */
export const shelf = { free: 4, most: 10 } as const;
