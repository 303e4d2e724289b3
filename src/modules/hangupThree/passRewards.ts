import { ClaimState } from '#data/ClaimState';
import { FLOORS_A_CHAPTER } from '#data/floors';
import type { HangupPassRewardResponse } from '#data/messages/modules/hangupThree';

/**
 * Puts claimed rewards behind the others and brings the chapter's red dot up to date. Tells whether any chapter, of
 * which this one is `chapter`, has something to claim.
 */
export function sortPassRewards(held: HangupPassRewardResponse, chapter: number): boolean {
  const open = held.values.filter(({ state }) => state !== ClaimState.claimed);
  const claimed = held.values.filter(({ state }) => state === ClaimState.claimed);
  held.values = [...open, ...claimed.toReversed()];
  if (chapter <= held.reds.length)
    held.reds[chapter - 1] = Number(open.some(({ state }) => state === ClaimState.claimable));
  return held.reds.includes(1);
}

/** A chapter opens a little before its first floor. */
const AHEAD = 50;

/** How many chapters the player sees: those of all rewards, as far as the floors passed lead. At least the first. */
export function openChapters(floorsWithRewards: number, passed: number): number {
  const all = Math.ceil(floorsWithRewards / FLOORS_A_CHAPTER);
  const reached = Math.floor((passed + AHEAD) / FLOORS_A_CHAPTER) + 1;
  return Math.max(1, Math.min(all, reached));
}
