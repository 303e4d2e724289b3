import { showPopup, hidePopup, type PopupName } from '#controls/popups';
import { openPage } from '#controls/window';
import { activityCategories } from '#data/activityCategories';
import type { TextKey } from '#data/content';
import { Slot } from '#data/Slot';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';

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

export const tabs: readonly HubTab[] = [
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

const moduleOf = ({ name, category: of }: HubTab): ModuleName =>
  of === undefined ? (name as ModuleName) : 'PuList';

export const isListed = (tab: HubTab): boolean =>
  isFeatureOpen(tab.id) &&
  !(GameConfig.isVip && PAID.includes(tab.index)) &&
  tab.redArr.some((slot) => (DataManager.userValue.ext_icon[slot] ?? 0) >= 0);

export const isWaiting = ({ redArr }: HubTab): boolean =>
  redArr.some((slot) => DataManager.userValue.ext_icon[slot]! > 0);

const STRAIGHT_PACKAGE = 1067;

/** The straight package is named by the activity that sells it. */
export const captionOf = ({ name, label }: HubTab): string =>
  (name === 'Straight' &&
    DataManager.PuList?.find(({ activityId }) => activityId === STRAIGHT_PACKAGE)?.name) ||
  DataManager.GetLanguage(label);

/** Tabs that are popups and not modules. */
const popups: Partial<Record<string, PopupName>> = {
  TradeCardPopup: 'TradeCardPopup',
  Straight: 'StraightPackagePopup',
};

/** A module is fetched first; whether its tab is still the one that is open, `isWanted` tells then. */
export async function openTab(tab: HubTab, isWanted: () => boolean): Promise<void> {
  if (tab.name === 'TradeCardPopup') return showPopup('TradeCardPopup');
  if (tab.name === 'Straight') return GlobalModel.instance.isZuqThreeView()?.onBtnzcdlb();
  return openPage(moduleOf(tab), LayerManager.top, () => isWanted() && prepare(tab));
}

/** Tells the activity hub at which activity or category to open. */
function prepare({ category: of }: HubTab): boolean {
  if (of === undefined) return true;
  const { instance } = GlobalModel;
  const activity = instance.isPulistId;
  ModuleManager.getModelByName('PuList')?.deafultIdAndPid(activity > 0 ? activity : of);
  instance.isPulistId = -1;
  return true;
}

export function closeTab(tab: HubTab): void {
  const popup = popups[tab.name];
  if (popup) hidePopup(popup);
  else ModuleManager.closeModelPopup();
}
