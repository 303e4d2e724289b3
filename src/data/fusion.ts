/** So many things of one quality become one of the next. */
export const FUSED = 5;
/** In one batch. */
export const MOST_FUSIONS = 40;

/** What can be fused, as requests name it. */
export const Fusible = { heroes: 1, equipment: 2, stones: 4 } as const;
export type Fusible = (typeof Fusible)[keyof typeof Fusible];

/** The qualities that a batch can take. The last one is a privilege. */
export const batchQualities: Readonly<Record<Fusible, readonly number[]>> = {
  [Fusible.heroes]: [2, 3, 4],
  [Fusible.equipment]: [2, 3, 4, 5],
  [Fusible.stones]: [1, 2, 3, 4],
};
export const PRIVILEGED = 3;
export const PRIVILEGED_VIP = 7;
