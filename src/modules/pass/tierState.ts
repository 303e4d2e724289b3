import { ClaimState } from '#data/ClaimState';
import type { RewardStatus } from '#data/messages/modules/pass';

export type Action = 'claim' | 'claimAll' | 'unlock';

interface TierState {
  /** What the button does; without one there is no button. */
  action?: Action;
  /** Whether everything that the player can have of this tier was claimed. */
  isDone?: boolean;
  /** Marks on the two rewards. */
  isNormalClaimed?: boolean;
  isSuperClaimed?: boolean;
}

interface Pass {
  /** The highest tier that the player's level reaches. */
  current: number;
  isSuper: boolean;
  /** Whether tiers below the player's level still hold something. */
  hasEarlier: boolean;
}

/** What a row of the pass offers. */
export function stateOfTier(
  { id, nStatus, sStatus }: RewardStatus,
  { current, isSuper, hasEarlier }: Pass,
): TierState {
  if (id > current) return {};
  const isNormalClaimed = nStatus === ClaimState.claimed && id !== 1;
  const isSuperClaimed = isSuper && sStatus === ClaimState.claimed;
  const marks = { isNormalClaimed, isSuperClaimed };
  const isOpen = nStatus !== ClaimState.claimed || (isSuper && sStatus !== ClaimState.claimed);
  const claimsAll = hasEarlier && id === current && id !== 1;
  if (isOpen) return { ...marks, action: claimsAll ? 'claimAll' : 'claim' };
  if (isSuper || claimsAll) return { ...marks, isDone: true };
  return { ...marks, action: 'unlock' };
}
