import type { ResourceValue } from '#data/messages/common';
import { list, type Props } from '#engine/layout';
import type { List } from '#engine/List';
import { popIn } from './popIn';
import { RewardRow } from './RewardRow';

const GAP = 6;
const PITCH = 56 + GAP;
/** More rewards are reached by scrolling; half a row tells of them. */
const ROWS_IN_VIEW = 10;

/** Rewards below each other; `showRewards` fills it. */
export const rewardList = (props: Props<List> = {}) =>
  list('RewardList', { itemRender: RewardRow, gapY: GAP, width: 450, centerX: 0, ...props });

/** Lets the rewards appear one after the other. The list takes the height that they need, and tells it. */
export function showRewards(rows: List, values: readonly ResourceValue[]): number {
  const inView = values.length > ROWS_IN_VIEW ? ROWS_IN_VIEW - 0.5 : values.length;
  rows.height = Math.max(0, inView * PITCH - GAP);
  rows.scrollTo(0);
  rows.array = values;
  popIn(rows.cells);
  return rows.height;
}
