import { StringHelper } from '#helpers/StringHelper';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { ContactTab, openContact } from './contact';
import { openGuild } from './guild';
import { isHub, jumpToEntry } from './hud/navigation';
import { hidePage } from './page';
import { hasPopup, hidePopup, showPopup } from './popups';

/** `index` is the part of the place that opens: a tab of the shop, an activity. */
type Arrive = (index: number) => void;

const LAST_PAGE = 9;

/** Places that tables name and that need more than their module to be opened. Popups are entered here, too. */
export const places: Partial<Record<string, Arrive>> = {
  HangupThree() {
    ModuleManager.CloseShowView();
    ModuleManager.openByClass('HangupThree', undefined, true, false, false);
    GlobalModel.instance.isZuqThreeView()?.onClickBtnNewEvent();
  },
  /** Low numbers are pages about a hero, the others what `gotoModuleType` opens. */
  Formation(index) {
    if (index === 0 || index > LAST_PAGE) return openAt('Formation', index);
    ModuleManager.CloseShowView();
    openTab('Formation', index);
  },
  PuList(index) {
    ModuleManager.getModelByName('PuList')?.deafultIdAndPid(index);
    ModuleManager.CloseShowView();
    openWindow('PuList');
  },
  MapPopup() {
    if (hasPopup('MapPopup')) ModuleManager.CloseShowView();
    void showPopup('MapPopup');
  },
  Shop(index) {
    if (hidePopup('CatchPopup')) hidePopup('MapPopup');
    GlobalConst.ShopIndex = Math.max(index, 0);
    openAt('Shop', index);
  },
  Chat: () => openContact(ContactTab.chat),
  Mail: () => openContact(ContactTab.mail),
  Friend: () => openContact(ContactTab.friends),
  Union: openGuild,

  OnlineRewardsPopup: () => void showPopup('OnlineRewardsPopup'),
  RechargePopup: () => void showPopup('RechargePopup'),
  RecommendNumberPopup: () => void showPopup('RecommendNumberPopup'),
  SilverTreasurePopup: () => void showPopup('SilverTreasurePopup', 1),
  SuperFirstRechargePopup: () => void showPopup('SuperFirstRechargePopup'),
  TradeCardPopup: () => void showPopup('TradeCardPopup'),
  Transaction: () => void showPopup('TransactionPopup'),
  WorldFalsePopup: () => void showPopup('WorldFalsePopup'),
};

/**
 * Takes the player to a place by the name that tables have for it. A window that is shown already turns to the tab that
 * was asked for; without one it closes.
 */
export function goTo(place: string, index = 0): void {
  const arrive = places[place];
  if (arrive) arrive(index);
  else openAt(place, index);
}

function openAt(name: string, index: number): void {
  if (index > 0 && isHub(name)) jumpToEntry(name, index);
  else openTab(name, index);
}

function openTab(name: string, index: number): void {
  if (index > 0)
    GlobalModel.instance.modelNameAndIndex(StringHelper.stringModuleName(name, index, 0, '', 0, 0));
  openWindow(name);
}

function openWindow(name: string): void {
  hidePage();
  ModuleManager.openByClass(name, undefined, false, true, false);
}
