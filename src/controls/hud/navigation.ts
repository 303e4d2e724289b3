import { Slot } from '#data/Slot';
import type { Module } from '#framework/Module';
import { speaker } from '#framework/speaker';
import { isOpen } from '#helpers/openConditions';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { openGuild } from '../guild';
import { hidePage } from '../page';
import { entries, type Entry } from './entries';

type Name = Entry['name'];

/** Red dots and counters that a hub asks for anew when it is opened. */
const counters: Partial<Record<Name, number[]>> = {
  Play: [
    ...[Slot.crusadeBoss, Slot.veinMining, Slot.challenges[0], Slot.dailyDungeon, Slot.challenges[1]],
    ...[Slot.granary, Slot.expedition],
  ],
  Battlefield: [Slot.arena, Slot.crossServerArena, Slot.rankedMatchesLeft, Slot.kyushu, Slot.ownMine],
};

/** A window with tabs turns to the one that `gotoModuleType` names: when it is shown, and when this is called. */
interface Hub {
  openPopup?(): void;
}

/** The entry whose window is shown now, however it was opened, or from whose hall the player has come. */
export function currentEntry(): Name | undefined {
  // A page of that hall, and no window.
  if (CustomPopUpManager.isShown('WorldFalsePopup')) return 'Battlefield';
  const name = shownName();
  return entries.find((entry) => entry.name === name)?.name ?? hallOf(name);
}

function hallOf(name: string | undefined): Name | undefined {
  const card = Object.values(DataManager.getJson('JsonPlay')).find(({ module_name }) => module_name === name);
  return card && (card.play_type === 1 ? 'Play' : 'Battlefield');
}

function shownName(): string | undefined {
  const owner = ModuleManager.showingWindow?.owner as Module | undefined;
  return owner?.name === 'UnionJoin' ? 'Union' : owner?.name;
}

/** Opens the window of an entry, or closes it when it is the one that is shown. From a hall's screens it leads back to the hall. */
export function toggleEntry(name: Name): void {
  if (name !== shownName()) openEntry(name);
  // This hub takes its page along.
  else if (name === 'Courtesy') ModuleManager.CloseShowView();
  // What lies above it goes first.
  else if (ModuleManager.showModulePopup) ModuleManager.closeModelPopup();
  else if (!hidePage()) ModuleManager.CloseShowView();
}

/** Whether a window is told by `gotoModuleType` at which tab to open. */
export const isHub = (name: string): boolean =>
  name === 'Contact' || name === 'Campaign' || entries.some((entry) => entry.name === name);

/** Opens such a window at one of its tabs, also when it is open already. */
export function jumpToEntry(name: string, tab: number): void {
  if (!isHub(name)) return;
  const { instance } = GlobalModel;
  if (name === 'Shop') GlobalConst.ShopIndex = tab;
  instance.gotoModuleType = name === 'Shop' ? -1 : tab;
  if (name === shownName()) (ModuleManager.showingWindow as Hub | undefined)?.openPopup?.();
  else if (!openEntry(name)) {
    instance.gotoModuleType = -1;
    Object.assign(GlobalConst, { ShopIndex: 0, ShopGoods: undefined });
  }
}

/** Tells whether the player may go there; otherwise they read why not. */
function openEntry(name: string): boolean {
  const reds = counters[name as Name];
  if (reds) GlobalModel.instance.doPlayerRed(reds);
  const condition = firstCondition(name);
  if (condition && !isOpen(condition)) {
    speaker.toast(text('limitLevel_djbz', condition.open_point));
    return false;
  }
  hidePage();
  if (name === 'Union') openGuild();
  else ModuleManager.openByClass(name, undefined, false, false, false);
  return true;
}

/** A hub is open as soon as any part of it is. */
function firstCondition(name: string) {
  const conditions = Object.values(DataManager.getJson('JsonOpenConditions'));
  return conditions
    .filter(({ module_name }) => module_name === name)
    .toSorted((one, other) => one.open_point - other.open_point)[0];
}
