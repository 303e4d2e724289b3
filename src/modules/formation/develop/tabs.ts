import type { TextKey } from '#data/content';
import type { HeroInfo } from '#data/messages/hero';
import type { View } from '#engine/View';
import type { TrainingTab } from '../training';
import { FormationDAdvancedView } from './FormationDAdvancedView';
import { FormationDRebirthView } from './FormationDRebirthView';
import { FormationDStarView } from './FormationDStarView';

type TabView = View & TrainingTab & { Data: HeroInfo | undefined };

export interface TabKind {
  type: number;
  name: TextKey;
  /** The condition that opens it, and its flag among the red dots. */
  opens: number;
  flag: number;
}

/** What the popups offer, in this order. */
export const offered: readonly TabKind[] = [
  { type: 1, name: 'formation_jinjie', opens: 67, flag: 4 },
  { type: 7, name: 'formation_shengxing', opens: 40, flag: 5 },
  { type: 6, name: 'formation_evolabel', opens: 96, flag: 6 },
];

/** Every tab by its type; those that no popup offers are opened by their type alone. */
const views: Partial<Record<number, () => TabView>> = {
  1: () => FormationDAdvancedView.create<FormationDAdvancedView>(),
  6: () => FormationDRebirthView.create<FormationDRebirthView>(),
  7: () => FormationDStarView.create<FormationDStarView>(),
};

export const makeTab = (type: number): TabView | undefined => views[type]?.();
