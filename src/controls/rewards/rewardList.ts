import type { ResourceValue } from '#data/messages/common';
import { list, type Props } from '#engine/layout';
import type { List } from '#engine/List';
import { fillRows } from '../lists';
import { popIn } from './popIn';
import { RewardRow } from './RewardRow';

const GAP = 6;
const rows = { pitch: 56 + GAP, most: 10 };

/** Rewards below each other; `showRewards` fills it. */
export const rewardList = (props: Props<List> = {}) =>
  list('RewardList', { itemRender: RewardRow, gapY: GAP, width: 450, centerX: 0, ...props });

/** Lets the rewards appear one after the other. The list takes the height that they need, and tells it. */
export function showRewards(rewards: List, values: readonly ResourceValue[]): number {
  const height = fillRows(rewards, values, rows);
  popIn(rewards.cells);
  return height;
}
