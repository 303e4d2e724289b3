import type { Module } from '#framework/Module';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { LayerManager } from '#managers/LayerManager';
import { isFighting } from '#managers/isFighting';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { type PopupClass, type PopupMembers, whenUncovered } from './Popup';
import { settlePage } from './window';
import { timer } from '#engine/Timer';
import type { View, ViewClass } from '#engine/View';

// Some popups are pages: they stand below the fights like a module's window, in place of whatever page was there.

/** How `popup` makes a page. */
export const asPage = { overlay: false, center: false, opening: false, closing: false } as const;

let shown: { Hide(): void; current(): unknown } | undefined;

const hubs = ['Courtesy', 'Campaign'];
/** Whether the page is what a hub's tab shows. Above another page of the hub it can be closed, back to that one. */
const isInHub = (): boolean =>
  hubs.includes((ModuleManager.showingWindow?.owner as Module | undefined)?.name ?? '') &&
  !ModuleManager.showModulePopup;

/** Shows a page in place of the one before. */
export function showPage<V extends View & PopupMembers>(
  Page: PopupClass<ViewClass<V>>,
  data?: V['Data'],
): void {
  if (shown !== Page) shown?.Hide();
  shown = Page;
  const page = Page.open(data, LayerManager.top);
  settlePage(page, isInHub());
  page.addEventListener('removed', undefined, changed);
  changed();
}

/** Whether a page stands where windows are. */
export const isPageShown = (): boolean => shown?.current() !== undefined;

/** What replaces a window comes right after it has gone. */
const SETTLED = 300;

/**
 * For what comes by itself and leads elsewhere: nobody is called away from a window or page that they have just opened, so
 * it waits until the player is back on the home screen, where only the formation is open.
 */
export function whenHome(act: () => void): void {
  if (isHome()) whenUncovered(act);
  else ModuleManager.windows.once('change', act, () => timer.once(SETTLED, act, whenHome, [act]));
}

export function isHome(): boolean {
  const window = ModuleManager.showingWindow?.owner as Module | undefined;
  return !isPageShown() && !ModuleManager.showModulePopup && (!window || window.name === 'Formation');
}

/** For what can wait: the player is back on the home screen, and has nothing left to read, to learn or to fight. */
export function whenIdle(act: () => void): void {
  timer.once(SETTLED, act, lookAgain, [act]);
}
function lookAgain(act: () => void): void {
  if (isHome() && !isBusy()) act();
  else whenIdle(act);
}

/** Whether the player fights, or waits for an answer or for a screen that is still being fetched. */
export const isOccupied = (): boolean =>
  isFighting() || LoadServiceBar.instance.isAwaiting || CustomPopUpManager.isShown('LoadBar');

/** For notices: nothing is read, fought or awaited any more, wherever the player is. */
export function whenUnoccupied(act: () => void): void {
  whenUncovered(() => {
    if (isOccupied()) timer.once(SETTLED, act, whenUnoccupied, [act]);
    else act();
  });
}

/** Whether fights (also one that was cut off), answers, lessons, new levels or other notices come before hints and offers. */
export const isBusy = (): boolean =>
  GlobalConst.UpLevel === 1 ||
  DataManager.userValue.step_point > 0 ||
  DataManager.userValue.battleKey !== '' ||
  isOccupied() ||
  [LayerManager.top, LayerManager.modal].some((layer) => layer?.children.length);

/** What lies beside windows makes room for pages, too. */
function changed(): void {
  coverHub();
  ModuleManager.windows.dispatchEvent('change');
}

let covered: View | undefined;

/** The tabs of a hub would look out from behind a page that lies above another page of it. */
function coverHub(): void {
  if (covered) covered.visible = true;
  covered = isPageShown() && ModuleManager.showModulePopup ? ModuleManager.showingWindow : undefined;
  if (covered) covered.visible = false;
}

/** For whoever opens something else there. Tells whether there was one. */
export function hidePage(): boolean {
  const isShown = isPageShown();
  shown?.Hide();
  return isShown;
}
