import { StringHelper } from '#helpers/StringHelper';
import type { ItemKey } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { ContactTab, openContact } from './contact';
import { openGuild } from './guild';
import { isHub, jumpToEntry } from './hud/navigation';
import { openLeaderboard } from './leaderboard';
import { hidePage } from './page';
import { hidePopup, showPopup } from './popups';

/** `index` is the part of the place that opens, such as an activity, and `wanted` what the player looks for there. */
type Arrive = (index: number, wanted?: ItemKey) => void;

const LAST_PAGE = 9;

/** Places that tables name and that need more than their module to be opened. Popups are entered here, too. */
export const places: Partial<Record<string, Arrive>> = {
  HangupThree() {
    ModuleManager.CloseShowView();
    ModuleManager.openByClass('HangupThree', undefined, true, false, false);
    GlobalModel.instance.isZuqThreeView()?.onClickBtnNewEvent();
  },
  /** Opens the quick sweep of the home screen. */
  Hangup() {
    ModuleManager.CloseShowView();
    ModuleManager.getViewByName('HangupThree')?.onClickBtnFast();
  },
  /** Low numbers are pages about a hero, the others what `gotoModuleType` opens; 0 is the line-up itself. */
  Formation(index) {
    if (index === 0 || index > LAST_PAGE) return jumpToEntry('Formation', index);
    ModuleManager.CloseShowView();
    openTab('Formation', index);
  },
  PuList(index) {
    ModuleManager.getModelByName('PuList')?.deafultIdAndPid(index);
    ModuleManager.CloseShowView();
    openWindow('PuList');
  },
  MapPopup() {
    ModuleManager.CloseShowView();
    void showPopup('MapPopup');
  },
  /** Opens the page that sells what is wanted, whatever its number. */
  Shop(index, wanted) {
    if (hidePopup('CatchPopup')) hidePopup('MapPopup');
    GlobalConst.ShopGoods = wanted;
    jumpToEntry('Shop', Math.max(index, 0));
  },
  Chat: () => openContact(ContactTab.chat),
  Mail: () => openContact(ContactTab.mail),
  Friend: () => openContact(ContactTab.friends),
  /** Members are led to a page of their guild, also while they see another. */
  Union(page) {
    if (page > 0 && DataManager.userValue.family_id > 0) jumpToEntry('Union', page);
    else openGuild();
  },
  Leaderboard: (ranking) => openLeaderboard(ranking || undefined),

  BreakdownPopup: (kind) => void showPopup('BreakdownPopup', kind),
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
 * was asked for.
 */
export function goTo(place: string, index = 0, wanted?: ItemKey): void {
  const arrive = places[place];
  if (arrive) arrive(index, wanted);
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
  ModuleManager.openByClass(name, undefined, false, false, false);
}
