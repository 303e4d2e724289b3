// Gives browsers since Chrome 89, the first one with import maps, what they lack of the language that `lib` in
// tsconfig.json allows. It comes before all other code.

type Test = (item: unknown, index: number, list: unknown) => unknown;

const placeOf = (index: number, length: number): number => {
  const whole = Math.trunc(index) || 0;
  return whole < 0 ? whole + length : whole;
};

/** Work on every kind of array. */
export const arrayMethods = {
  at(this: unknown[], index: number): unknown {
    return this[placeOf(index, this.length)];
  },
  findLastIndex(this: unknown[], test: Test, that?: unknown): number {
    let at = this.length - 1;
    while (at >= 0 && !test.call(that, this[at], at, this)) at -= 1;
    return at;
  },
  findLast(this: unknown[], test: Test, that?: unknown): unknown {
    return this[arrayMethods.findLastIndex.call(this, test, that)];
  },
  toReversed(this: unknown[]): unknown[] {
    return this.slice().reverse();
  },
  toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number): unknown[] {
    return this.slice().sort(compare);
  },
  toSpliced(this: unknown[], ...change: [start: number, count: number, ...items: unknown[]]): unknown[] {
    const copy = this.slice();
    copy.splice(...change);
    return copy;
  },
  with(this: unknown[], index: number, item: unknown): unknown[] {
    const copy = this.slice();
    copy[placeOf(index, copy.length)] = item;
    return copy;
  },
};

/** Adds what is missing, in such a way that no loop over an object's own keys meets it. */
function complete(owner: object, additions: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(additions)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
  }
}

complete(Array.prototype, arrayMethods);
complete(Object.getPrototypeOf(Uint8Array.prototype) as object, arrayMethods);
complete(String.prototype, { at: arrayMethods.at });
complete(Object, {
  hasOwn: (owner: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(owner, key),
});
complete(AbortSignal, {
  timeout(ms: number) {
    const stop = new AbortController();
    setTimeout(() => stop.abort(), ms);
    return stop.signal;
  },
});
