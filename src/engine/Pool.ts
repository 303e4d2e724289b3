const pools = new Map<string, Set<object>>();

/** Keeps things that come and go often, such as effects in a fight, for their next use. */
export const Pool = {
  /** One that was given back under this sign, or else a new one. */
  take<T extends object>(sign: string, make: () => T): T {
    for (const object of pools.get(sign) ?? []) {
      pools.get(sign)!.delete(object);
      return object as T;
    }
    return make();
  },

  giveBack(sign: string, object: object): void {
    pools.set(sign, (pools.get(sign) ?? new Set()).add(object));
  },
};
