/** What is drawn from; the request names it. */
export const Pool = { heroes: 1, equipment: 2 } as const;
/** What a special draw is paid with. */
export const Payment = { gold: 0, item: 1, adverts: 2 } as const;

/** The rows of JsonShopSummon. */
export const PoolRow = {
  heroes: 3101,
  specialHeroes: 3102,
  equipment: 3103,
  specialEquipment: 3104,
} as const;

export interface Draw {
  type: number;
  num: number;
  isItem: number;
}

// Only the three numbers tell the kinds of draws apart: special ones carry their count in `num`, ordinary ones in `isItem`.

export const freeDraw: Draw = { type: Pool.heroes, num: 0, isItem: 0 };
export const specialDraw = (count: 1 | 10, payment: number, type: number = Pool.heroes): Draw => ({
  type,
  num: count,
  isItem: payment,
});
export const ordinaryDraw = (pool: number, count: number): Draw => ({ type: pool, num: 0, isItem: count });

/** The place in the player's first times that halves the first ten special draws with items, and what they take. */
export const HALF_PRICE = 5;
export const tenfoldNeed = (isHalf: boolean): number => (isHalf ? 5 : 10);
