/** So many gifts can be made on one day, and what each brings whoever takes it. */
export const gifts = { most: 10, points: 10 } as const;
