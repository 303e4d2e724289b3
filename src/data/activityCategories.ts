import type { TextKey } from './content';
import { Slot } from './Slot';

interface Category {
  /** What its tab and its window are called. */
  title: TextKey;
  /** What lights it, and hides it while it is empty. */
  slot: number;
  /** The tab of the welfare hub that shows it. */
  tab: number;
}

const [events, packages, discounts, plans, luck, holidays] = Slot.activities;

/** The kinds of activities, of which an activity names one by its `type`, counted from 1. */
export const activityCategories: readonly Category[] = [
  { title: 'common_jchd', slot: events, tab: 10 },
  { title: 'common_welfareactivitylabel', slot: Slot.welfare, tab: 9 },
  { title: 'pulist_titleqdlb', slot: packages, tab: 11 },
  { title: 'pulist_titlethlb', slot: discounts, tab: 12 },
  { title: 'pulist_titletzjh', slot: plans, tab: 13 },
  { title: 'pulist_titlexycj', slot: luck, tab: 14 },
  { title: 'pulist_titlejrqd', slot: holidays, tab: 15 },
];
