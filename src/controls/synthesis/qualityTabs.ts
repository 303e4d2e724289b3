import type { Tab } from '#engine/Tab';
import { text } from '#helpers/text';
import { chips } from '../kit';

/** The lowest quality that can be fused. */
const LOWEST = 2;
/** Any quality will do. */
export const ANY = -1;

/** A place for what will be fused, and what lies there already. */
export interface Place {
  pid: number;
}

/** One tab for each quality, from the lowest one on. */
export const qualityTabs = (count: number) =>
  chips('TabList', Array<string>(count).fill(''), { x: 26, y: 84, width: 126, pitch: 136 });

export function nameTabs(tabs: Tab): void {
  const names = text('synthesis_equipys').split(',');
  tabs.items.forEach((item, index) => (item.label = names[index] ?? ''));
}

export const qualityOf = (tab: number): number => LOWEST + tab;

/** Begins with the quality that is asked for, or else with the lowest one that the player has. */
export function firstQuality(tabs: Tab, asked: number, owned: readonly number[]): number {
  const quality = asked === ANY ? Math.min(...owned) : asked;
  const tab = quality - LOWEST;
  tabs.show(tab < tabs.items.length ? tab : -1);
  return quality;
}
