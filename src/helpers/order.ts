/** Orders records by what is the greatest first; the next key decides between equal ones. */
export const falling =
  <T>(...keys: readonly ((record: T) => number)[]) =>
  (a: T, b: T): number =>
    keys.reduce((order, key) => order || key(b) - key(a), 0);
