import { FIRST_STARS } from '#data/floors';
import type { HangupFloorInfoResponse } from '#data/messages/modules/hangupThree';
import { DataManager } from '#managers/DataManager';

/** The row of the reward for gathered stars that can be claimed next; none after the last. */
export function nextStarReward({ starCollect }: Partial<HangupFloorInfoResponse> = {}) {
  const last = DataManager.getJsonItem('JsonHangupStar', starCollect ?? 0);
  return DataManager.getJsonItem('JsonHangupStar', last?.next_star ?? FIRST_STARS);
}
