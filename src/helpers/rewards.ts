import { ResourceValue } from '#data/messages/common';

/** Adds up equal items, in the order in which they first appear. The given records stay as they are. */
export function mergeRewards(values: readonly ResourceValue[]): ResourceValue[] {
  const merged = new Map<string, ResourceValue>();
  for (const value of values) {
    const key = `${value.bid},${value.id}`;
    const same = merged.get(key);
    if (same) same.num += value.num;
    else merged.set(key, new ResourceValue(value));
  }
  return [...merged.values()];
}
