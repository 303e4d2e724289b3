import { ClaimState } from '#data/ClaimState';

/** Orders records by what is the greatest first; the next key decides between equal ones. */
export const falling =
  <T>(...keys: readonly ((record: T) => number)[]) =>
  (a: T, b: T): number =>
    keys.reduce((order, key) => order || key(b) - key(a), 0);

/** Rewards by what can be done with them: to be claimed, open, and claimed, the latest of these first. */
export function byClaim<T extends { state: number }>(rewards: readonly T[]): T[] {
  const claimable = rewards.filter(({ state }) => state === ClaimState.claimable);
  const claimed = rewards.filter(({ state }) => state === ClaimState.claimed);
  const others = rewards.filter(
    ({ state }) => state !== ClaimState.claimable && state !== ClaimState.claimed,
  );
  return [...claimable, ...others, ...claimed.reverse()];
}
