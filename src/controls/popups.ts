import type { EventValue } from '#data/messages/map';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';

/** Popups that screens open without knowing them, and what each is shown with. */
interface Shown {
  BStrongerPopup: [mode: number];
  CatchPopup: [target: EventValue];
  CreateGiftPopup: [guideStep: number];
  DebugPopup: [];
  DialoguePopup: [id: number];
  /** Who stands where in the current team. */
  FormationSelectPopup: [];
  /** The lessons of the tutorial. */
  GuideListPopup: [];
  LoginGiveGiftPopup: [];
  /** The world map in the lower part of the screen. */
  MapPopup: [];
  MonthlyCardVTipsPopup: [];
  OnlineRewardsPopup: [];
  PersonalPopup: [];
  /** The key of a story, or 2 and the rank whose story it is. */
  PlotPopup: [plot: number | readonly [kind: number, rank: number]];
  RaidersPopup: [tab: number];
  RechargePopup: [];
  RecommendNumberPopup: [];
  SilverTreasurePopup: [mode: number];
  StraightPackagePopup: [activity: string];
  SuperFirstRechargePopup: [];
  SuperfirstreChargeTipsPopup: [];
  TradeCardPopup: [];
  TransactionPopup: [];
  UpgradeMainPopup: [oldLevel: number];
  VIPPrivilegePopup: [];
  WorldFalsePopup: [];
}
export type PopupName = keyof Shown;

/** What the classes made by `popup` offer. */
interface Popup<Name extends PopupName> {
  Show(...values: Shown[Name]): unknown;
  Hide(): void;
  current(): unknown;
}

/**
 * Where each comes from; it is fetched when it is first shown. Whoever builds one adds its line:
 * `RechargePopup: async () => (await import('./recharge/RechargePopup')).RechargePopup`.
 */
const files: { [Name in PopupName]?: () => Promise<Popup<Name>> } = {
  DebugPopup: async () => (await import('./dialogs/DebugPopup')).DebugPopup,
};

/** Those whose code is here. */
const loaded: { [Name in PopupName]?: Popup<Name> } = {};

/** For popups that belong to a module: it calls this when it starts. */
export function providePopup<Name extends PopupName>(name: Name, popup: Popup<Name>): void {
  Object.assign(loaded, { [name]: popup });
}

/** Whether it is built; for what shows by itself and need not answer a tap. */
export const hasPopup = (name: PopupName): boolean => name in loaded || name in files;

/** Shows a popup by its name. One that does not exist answers like a module that does not. */
export async function showPopup<Name extends PopupName>(name: Name, ...values: Shown[Name]): Promise<void> {
  if (!hasPopup(name)) return speaker.toast(DataManager.GetLanguage('common_nomodulelabel'));
  if (!loaded[name]) await speaker.load([{ desc: name, run: () => fetchPopup(name) }]);
  loaded[name]!.Show(...values);
}

async function fetchPopup<Name extends PopupName>(name: Name): Promise<void> {
  providePopup(name, await files[name]!());
}

/** Takes a popup away; tells whether it was there. */
export function hidePopup(name: PopupName): boolean {
  const popup = loaded[name];
  if (!popup?.current()) return false;
  popup.Hide();
  return true;
}
