/*
 * Ties each kind of training to its name, opening condition, red dot and view. `offered` decides
 * what can be picked and in which order, while `views` knows how to build the tab. Both go by the
 * same `kind` numbers, so a new kind needs an entry in each to be offered and shown.
 */
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import type { TextKey } from '#data/content';
import type { HeroInfo } from '#data/messages/hero';
import type { View } from '#engine/View';
import { refusalOf } from '#helpers/openConditions';
import { FormationDFetishView, FormationDMountView } from '../gear/GrownTab';
import { kind, type TrainingTab } from '../training';
import { FormationDAdvancedView } from './FormationDAdvancedView';
import { FormationDChaView } from './FormationDChaView';
import { FormationDEvolutionView } from './FormationDEvolutionView';
import { FormationDFavorabilityView } from './FormationDFavorabilityView';
import { FormationDGrowingUpView } from './FormationDGrowingUpView';
import { FormationDRebirthView } from './FormationDRebirthView';
import { FormationDStarView } from './FormationDStarView';
import { FormationDUpgradeView } from './FormationDUpgradeView';

/**
 * Lets a caller set the hero on a tab without knowing its class; `Data` may be undefined, so a tab
 * has to cope with having no hero.
 */
export type TabView = View & TrainingTab & { Data: HeroInfo | undefined };

export interface TabKind {
  type: number;
  name: TextKey;
  /** The condition that opens it, and its flag among the red dots, if it has one. */
  opens: number;
  /**
   * Left out for `kind.level`; `canTrain` then asks with -1 in its place.
   */
  flag?: number;
}

/** What the popups offer, in this order. */
export const offered: readonly TabKind[] = [
  { type: kind.advance, name: 'formation_jinjie', opens: 67, flag: 4 },
  { type: kind.level, name: 'formation_newup', opens: 34 },
  { type: kind.star, name: 'formation_shengxing', opens: 40, flag: 5 },
  { type: kind.rebirth, name: 'formation_evolabel', opens: 96, flag: 6 },
  { type: kind.artifact, name: 'develop_artifact', opens: 97, flag: 7 },
  { type: kind.mount, name: 'develop_mount', opens: 88, flag: 8 },
  { type: kind.favour, name: 'develop_favour', opens: 93, flag: 9 },
  { type: kind.growth, name: 'develop_growth', opens: 94, flag: 10 },
  { type: kind.character, name: 'develop_character', opens: 95, flag: 11 },
];

/** Why the player can't train heroes in this way yet; empty where it is open. */
export function refusalToTrain(type: number | undefined): string {
  // A type that has no entry in `offered`, or undefined, also gives the empty string and so counts
  // as open.
  const tab = offered.find((other) => other.type === type);
  return tab ? refusalOf(tab.opens) : '';
}

/** Whether any of it would help this hero of the line-up now. */
export const canTrain = (pid: number): boolean =>
  offered.some(({ flag = -1 }) => FormationRedAlert.instance.isHeroIdBool(pid, flag));

/** Every tab by its type. */
const views: Partial<Record<number, () => TabView>> = {
  // These are functions, so loading the module builds no tab; `create` runs only when `makeTab` is
  // called for that type.
  [kind.level]: () => FormationDUpgradeView.create<FormationDUpgradeView>(),
  [kind.advance]: () => FormationDAdvancedView.create<FormationDAdvancedView>(),
  // This kind can be built but isn't among `offered`, so no opening condition is looked up for it.
  [kind.wideStar]: () => FormationDEvolutionView.create<FormationDEvolutionView>(),
  [kind.favour]: () => FormationDFavorabilityView.create<FormationDFavorabilityView>(),
  [kind.growth]: () => FormationDGrowingUpView.create<FormationDGrowingUpView>(),
  [kind.character]: () => FormationDChaView.create<FormationDChaView>(),
  [kind.rebirth]: () => FormationDRebirthView.create<FormationDRebirthView>(),
  [kind.star]: () => FormationDStarView.create<FormationDStarView>(),
  [kind.artifact]: () => FormationDFetishView.create<FormationDFetishView>(),
  [kind.mount]: () => FormationDMountView.create<FormationDMountView>(),
};

/**
 * Gives undefined for a type without a view, which the caller has to check.
 */
export const makeTab = (type: number): TabView | undefined => views[type]?.();
