import { ground, inkButton } from '#controls/kit';
import type { HeroInfo } from '#data/messages/hero';
import { box, caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { FormationEquipView } from '../gear/FormationEquipView';
import { kind, page, type TrainingPopup } from '../training';
import { formationModel, formationView } from './formation';
import { FormationEvolveView } from './FormationEvolveView';
import { PAGE } from './layouts';
import { makeTab, type TabView } from './tabs';

/** By the numbers that links name; most show a kind of training that the popups have as a tab. */
const pages: Partial<Record<number, () => TabView | undefined>> = {
  [page.equipment]: () => {
    const equipment = FormationEquipView.create<FormationEquipView>();
    equipment.settle(formationModel());
    return equipment;
  },
  [page.level]: () => makeTab(kind.level),
  [page.advance]: () => makeTab(kind.advance),
  [page.favour]: () => makeTab(kind.favour),
  [page.character]: () => makeTab(kind.character),
  [page.form]: () => FormationEvolveView.create<FormationEvolveView>(),
  [page.growth]: () => makeTab(kind.growth),
};

/** A page about the chosen hero, which stands in place of the window's own panel until that hero's head is tapped. */
export class HeroPage
  extends viewOf(
    dialog(
      'HeroPage',
      { left: 10, right: 10, top: 214, bottom: 10, tappable: true },
      ground('panel'),
      box('InnerBox', { centerX: 0, top: 8, ...PAGE }),
      // Over the window's own button.
      inkButton('BtnBack', caption('develop_back'), {
        right: 50,
        top: -184,
        width: 92,
        height: 44,
        labelSize: 20,
      }),
    ),
  )
  implements TrainingPopup
{
  showView: TabView | undefined;

  override initEvent(): void {
    this.BtnBack.addEventListener('click', this, this.hide);
  }

  open(number: number, hero: HeroInfo): void {
    const view = formationView();
    const shown = pages[number]?.();
    if (!view || !shown) return;
    view.closeDevelopPopup();
    this.showView = shown;
    view.developPopup = this;
    view.Window.addChild(this);
    Object.assign(shown, PAGE);
    this.InnerBox.addChild(shown);
    shown.Data = hero;
  }

  /** Another head may have been tapped, or another hero have come to the place. */
  follow(hero: HeroInfo | undefined): void {
    const shown = this.showView?.Data?.heroValue?.pid;
    if (this.showView && hero && hero.heroValue!.pid !== shown) this.showView.Data = hero;
  }

  hide(): void {
    this.showView?.destroy();
    this.showView = undefined;
    this.removeSelf();
    const view = formationView();
    if (view?.developPopup === this) view.developPopup = undefined;
  }

  /** The heads stand in the window, which draws them itself. */
  recheHeadData(): void {}
  gotoType(): void {}
}
