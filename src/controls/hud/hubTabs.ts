import { activityCategories } from '#data/activityCategories';
import type { TextKey } from '#data/content';
import { Slot } from '#data/Slot';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

/** A screen that stands in the hub. */
export interface HubTab {
  name: string;
  label: TextKey;
  /** Its open condition. */
  id: number;
  /** What openers call it in `gotoModuleType`. */
  index: number;
  /** What lights it; all at -1 hide it. */
  redArr: readonly number[];
  /** For categories of the activity hub, which are all one module. */
  category?: number;
}

/** A category of the activity hub. */
const category = (of: number, name: string, id: number): HubTab => {
  const { title, slot, tab } = activityCategories[of]!;
  return { name, label: title, id, index: tab, redArr: [slot], category: of };
};

/** What the hub shows. Its main entry is lit while something waits at one of them. */
export const hubTabs: readonly HubTab[] = [
  { name: 'Mission', label: 'common_mission', id: 48, index: 0, redArr: [Slot.dailyTasks] },
  { name: 'CheckIn', label: 'common_signlabel', id: 11, index: 2, redArr: [Slot.checkIn] },
  { name: 'SevenDayCarnival', label: 'common_sevencanivallabel', id: 25, index: 3, redArr: Slot.sevenDays },
  {
    name: 'SevenDayCompetition',
    label: 'common_sevencompetlabel',
    id: 26,
    index: 4,
    redArr: [Slot.sevenDayCompetition],
  },
  { name: 'Pass', label: 'common_pass', id: 74, index: 6, redArr: [Slot.battlePass] },
  { name: 'TradeCardPopup', label: 'common_hangupmyk', id: 71, index: 7, redArr: [Slot.marketPass] },
  { name: 'Straight', label: 'common_straight', id: 77, index: 8, redArr: [Slot.straightPackage] },
  category(1, 'PuLists', 22),
  category(0, 'PuList', 21),
  category(2, 'PuList1', 21),
  category(3, 'PuList2', 21),
  category(4, 'PuList3', 21),
  category(5, 'PuList4', 21),
  category(6, 'PuList5', 21),
];

/** Editions under review don't show what sells something. */
const PAID: readonly number[] = [5, 6, 7, 8, 10, 11, 12, 13, 14, 15];

export const isListed = (tab: HubTab): boolean =>
  isFeatureOpen(tab.id) &&
  !(GameConfig.isVip && PAID.includes(tab.index)) &&
  tab.redArr.some((slot) => (DataManager.userValue.ext_icon[slot] ?? 0) >= 0);

export const isWaiting = ({ redArr }: HubTab): boolean =>
  redArr.some((slot) => DataManager.userValue.ext_icon[slot]! > 0);
