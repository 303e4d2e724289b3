/** Kinds of things that a reward, price or cost can name. */
export const kind = {
  equipment: 1,
  artifact: 2,
  treasure: 3,
  item: 6,
  hero: 7,
  heroFragment: 8,
  resource: 9,
  stone: 16,
  catchItem: 17,
  food: 18,
  mount: 19,
} as const;

export const silver = 99901;
export const gold = 99902;
export const heroSoul = 99903;
export const experience = 99911;

/** "kind,id,count", as rewards, prices and costs are written; several are joined by `list`. */
export const amount = (of: keyof typeof kind, id: number, count = 1): string => `${kind[of]},${id},${count}`;
export const list = (...amounts: readonly string[]): string => amounts.join('|');
