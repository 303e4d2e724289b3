import { hidePopup, showPopup } from '#controls/popups';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { moduleWindow } from '#controls/window';
import type { HeroInfo } from '#data/messages/hero';
import { sceneView } from '#engine/View';
import { speaker } from '#framework/speaker';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { HeroPage } from './develop/HeroPage';
import { showHero } from './develop/heroRows';
import { canTrain, refusalToTrain } from './develop/tabs';
import { Entries } from './Entries';
import type { FormationModel } from './FormationModel';
import { FormationHaloPopup } from './gear/FormationHaloPopup';
import { Gear } from './gear/Gear';
import { HeroPanel } from './HeroPanel';
import { LineUp } from './LineUp';
import { kind, page, type TrainingPopup } from './training';

const Scene = moduleWindow(
  sceneView<typeof import('./ui/FormationModule.scene').default>('modules/formation/ui/FormationModule'),
);

/** The window that players see most: the team, the chosen hero, what it wears, and the ways to grow. */
export class FormationView extends Scene {
  declare model: FormationModel;
  /** The training popups over the line-up and over a single hero, while they are open. */
  developPopup: TrainingPopup | undefined;
  cueDevelopPopup: TrainingPopup | undefined;
  #lineUp!: LineUp;
  #panel!: HeroPanel;
  #gear!: Gear;
  #entries!: Entries;
  #page!: HeroPage;
  /** The hero of whom the server was asked to tell more. */
  #askedFor = 0;

  override initUI(): void {
    this.#lineUp = new LineUp(this);
    this.#panel = new HeroPanel(this);
    this.#gear = new Gear(this);
    this.#entries = new Entries(this);
    this.#page = HeroPage.create<HeroPage>();
  }

  override initEvent(): void {
    this.BtnArray.addEventListener('click', this, () => showPopup('FormationSelectPopup'));
    this.BtnMore.addEventListener('click', this, this.askForAttributes);
    this.BtnTalent.addEventListener('click', this, () => {
      if (this.hero) void showPopup('FormationReliveFramePopup', this.hero);
    });
    this.BtnRestraint.addEventListener('click', this, () => showPopup('RestraintPopup'));
    this.BtnSetUp.addEventListener('click', this, () => showPopup('CustomizedPopup'));
    this.HeroNameBox.addEventListener('click', this, () => {
      if (this.hero?.heroValue) showHero(this.hero.heroValue);
    });
    this.Reca.addEventListener('click', this, () => showPopup('RaceShowPopup'));
    this.BtnHero.addEventListener('click', this, this.replaceHeros);
  }

  /** The hero that is looked at. */
  get hero(): HeroInfo | undefined {
    return this.#lineUp.chosen?.heroInfo;
  }

  // Drawing

  override commitData(): void {
    FormationRedAlert.instance.upHeroList();
    this.onSelectHead(this.#lineUp.fill());
  }

  /** Looks at the hero in a place of the line-up, counted from 0. */
  onSelectHead(index: number): void {
    if (!this.#lineUp.choose(index)) return;
    this.basicUp();
    this.equipUp();
    this.openBtnLevel();
    this.#page.follow(this.hero);
  }

  /** The chosen hero's attributes and the way to the next level. */
  basicUp(): void {
    this.#panel.draw();
  }
  /** What the chosen hero wears. */
  equipUp(): void {
    this.#gear.draw();
  }
  /** The heads, when names, stars or red dots may have changed. */
  recfHeroHead(): void {
    this.#lineUp.draw();
  }
  /** Which ways on there are, and where something waits. */
  openBtnLevel(): void {
    this.#entries.draw();
  }
  set offerSeconds(seconds: number) {
    this.#entries.offerSeconds = seconds;
  }

  // What the player does

  replaceHeros(): void {
    this.#lineUp.replace();
  }

  protected askForAttributes(): void {
    this.#askedFor = this.hero?.heroValue?.pid ?? 0;
    GlobalModel.instance.once('getHeroAttSuccess', this, this.showAttributes);
    GlobalModel.instance.doHeroAttribute(this.#askedFor);
  }
  protected showAttributes(): void {
    void showPopup('MoreAttributePopup', this.#askedFor);
  }

  // Other screens above this one

  /** Whether the chosen hero could be trained further. */
  canDevelop(): boolean {
    return canTrain(this.hero?.heroValue?.pid ?? 0);
  }

  /** Shows a page about the chosen hero, by the number that links name. */
  openPage(number: number): void {
    if (this.hero) this.#page.open(number, this.hero);
  }
  /** Tells whether one was shown. */
  closePage(): boolean {
    const isShown = this.#page.stage !== undefined;
    if (isShown) this.#page.hide();
    return isShown;
  }

  /** The chosen hero's halos. */
  showHaloPopup(pos = 1): void {
    const pid = this.hero?.heroValue?.pid;
    if (pid) FormationHaloPopup.Show(pos, pid);
  }

  /** Trains the chosen hero, in the way that is named as in `kind` or in the first that is open. */
  openDevelop(type?: number): void {
    const refusal = refusalToTrain(type);
    if (refusal) return speaker.toast(refusal);
    this.closePage();
    if (this.hero) void showPopup('FormationDevelopPopup', this.hero, type);
  }
  /** Trains a hero for another screen. */
  openCultivateS(hero: HeroInfo): void {
    void showPopup('FormationDCueHeroPopup', hero);
  }
  developGotoType(tab: number): void {
    // A page about a hero may lie below the popup over a single one.
    (this.cueDevelopPopup ?? this.developPopup)?.gotoType(tab);
  }
  /** Heroes are bound to each other by their artifacts. */
  openBuddyPopup(): void {
    this.openDevelop(kind.artifact);
  }
  closeDevelopPopup(): void {
    this.developPopup?.hide();
  }

  /** Opens a feature above this window, which comes back when the feature closes. */
  openSubScreen(name: string): void {
    ModuleManager.openByClass(name, LayerManager.modal, false, true, false, true);
  }

  /** Opens what `gotoModuleType` names. */
  openPopup(): void {
    const { tabType } = this.model;
    this.model.tabType = 0;
    if (tabType > 0) this.openPage(tabType);
    const bus = GlobalModel.instance;
    const target = bus.gotoModuleType;
    if (target < 0) return;
    bus.gotoModuleType = -1;
    // Nothing else names 0, the line-up itself.
    this.closeDevelopPopup();
    const name = subScreens[target];
    if (name) this.openSubScreen(name);
    else if (target === DEVELOP) this.openDevelop();
    else if (target === MAP) void showPopup('MapPopup');
    else if (target === BONDS) this.openBuddyPopup();
    else if (target === EQUIPMENT) this.openPage(page.equipment);
    else if (target in gearTabs) this.#gear.open(gearTabs[target]!);
    else if (target in trainings) this.openDevelop(trainings[target]);
  }
  closePopup(): void {
    ModuleManager.closeModelPopup();
    this.closeDevelopPopup();
    hidePopup('MapPopup');
  }
}

// What openers name in `gotoModuleType`.
const subScreens: Partial<Record<number, string>> = {
  1: 'Gashapon',
  2: 'Fitness',
  3: 'Temperament',
  4: 'Synthesis',
  6: 'Leaderboard',
  9: 'Halo',
};
const DEVELOP = 5;
const MAP = 7;
const BONDS = 8;
const EQUIPMENT = 10;
const gearTabs: Partial<Record<number, number>> = { 11: 1, 12: 2 };
const trainings: Partial<Record<number, number>> = {
  13: kind.advance,
  14: kind.star,
  15: kind.rebirth,
  16: kind.artifact,
  17: kind.mount,
};
