/**
 * Some things cost one step more each time. How many steps so many more of them take together when some were bought already:
 * the first three 0 + 1 + 2.
 */
export const stepsOf = (bought: number, count: number): number => bought * count + (count * (count - 1)) / 2;
