import type { HubTab } from '#controls/hud/hubTabs';
import { showPopup, hidePopup, type PopupName } from '#controls/popups';
import { openPage } from '#controls/window';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';

const moduleOf = ({ name, category: of }: HubTab): ModuleName =>
  of === undefined ? (name as ModuleName) : 'PuList';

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
