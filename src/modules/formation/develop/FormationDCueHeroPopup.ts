/*
 * Opens the training window for a single hero handed in by the caller, and fills in what the base
 * popup asks for: one head without a red dot, and the tabs on offer.
 */
import type { TextKey } from '#data/content';
import type { HeroInfo } from '#data/messages/hero';
import { isFeatureOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { FormationDHeadData, FormationDTabData } from './cells';
import { formationView } from './formation';
import { entryOf, FormationDevelopPopup } from './FormationDevelopPopup';
import { offered } from './tabs';

/** What opens all of its tabs. */
const OPENS = 34;

/** Trains one hero, who need not stand in the line-up. */
export class FormationDCueHeroPopup extends FormationDevelopPopup {
  static override Show = (hero: HeroInfo, type?: number): FormationDCueHeroPopup =>
    FormationDCueHeroPopup.open({ hero, type });
  protected override titleKey: TextKey = 'formation_yxpy';

  protected override register(popup: FormationDCueHeroPopup | undefined): void {
    // False while the popup is open and true again once it is closed. It is set before the view is
    // looked up, so it also holds when the line-up window is not there.
    GlobalModel.instance.isFormationBool = popup === undefined;
    const view = formationView();
    if (!view) return;
    view.cueDevelopPopup = popup;
    // The hero may be the one of the page below.
    if (!popup) view.developPopup?.showView?.commitData();
  }

  protected override heads(): FormationDHeadData[] {
    return [{ heroInfo: this.Data.hero, select: false, isRedBool: false }];
  }

  protected override tabs(): FormationDTabData[] {
    const level = DataManager.getJsonItem('JsonOpenConditions', OPENS)?.open_point ?? 0;
    // One condition governs all the tabs: they appear together, with the same opening level, or
    // the list is empty.
    return isFeatureOpen(OPENS) ? offered.map((kind) => entryOf(kind, level, false)) : [];
  }
}
