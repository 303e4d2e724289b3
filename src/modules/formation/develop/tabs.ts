import type { TextKey } from '#data/content';
import type { HeroInfo } from '#data/messages/hero';
import type { View } from '#engine/View';
import { FormationDFetishView, FormationDMountView } from '../gear/GrownTab';
import type { TrainingTab } from '../training';
import { FormationDAdvancedView } from './FormationDAdvancedView';
import { FormationDChaView } from './FormationDChaView';
import { FormationDEvolutionView } from './FormationDEvolutionView';
import { FormationDFavorabilityView } from './FormationDFavorabilityView';
import { FormationDGrowingUpView } from './FormationDGrowingUpView';
import { FormationDRebirthView } from './FormationDRebirthView';
import { FormationDStarView } from './FormationDStarView';
import { FormationDUpgradeView } from './FormationDUpgradeView';

export type TabView = View & TrainingTab & { Data: HeroInfo | undefined };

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
  { type: 8, name: 'develop_artifact', opens: 97, flag: 7 },
  { type: 9, name: 'develop_mount', opens: 88, flag: 8 },
];

/** Every tab by its type. */
const views: Partial<Record<number, () => TabView>> = {
  0: () => FormationDUpgradeView.create<FormationDUpgradeView>(),
  1: () => FormationDAdvancedView.create<FormationDAdvancedView>(),
  2: () => FormationDEvolutionView.create<FormationDEvolutionView>(),
  3: () => FormationDFavorabilityView.create<FormationDFavorabilityView>(),
  4: () => FormationDGrowingUpView.create<FormationDGrowingUpView>(),
  5: () => FormationDChaView.create<FormationDChaView>(),
  6: () => FormationDRebirthView.create<FormationDRebirthView>(),
  7: () => FormationDStarView.create<FormationDStarView>(),
  8: () => FormationDFetishView.create<FormationDFetishView>(),
  9: () => FormationDMountView.create<FormationDMountView>(),
};

export const makeTab = (type: number): TabView | undefined => views[type]?.();
