/*
 * Frames the training views: a strip of heroes, a strip of tabs, and below them the view for the
 * chosen pair. Control runs one way, from chooseHead to chooseTab to openDevelopView, which
 * replaces the old view with a new one and hands it the hero. Choosing a head rebuilds the tabs
 * but keeps the tab's place if it still exists. While open, the popup is registered with the
 * formation screen, so that a training view can send the player on to another kind.
 */
import { dialogPaper } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showTitle } from '#controls/titles';
import type { TextKey } from '#data/content';
import type { HeroInfo } from '#data/messages/hero';
import { box, dialog, list } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { GuidePopup } from '#controls/GuidePopup';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { isOpen } from '#helpers/openConditions';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { TrainingPopup } from '../training';
import {
  type FormationDHeadData,
  FormationDHeadItemRender,
  type FormationDTabData,
  FormationDTabRender,
} from './cells';
import { formationModel, formationView } from './formation';
import { TAB } from './layouts';
import { makeTab, offered, type TabKind } from './tabs';

/** The step of the tutorial that ends when the popup closes. */
const CLOSING_STEP = 10624;
const ENTRANCE_DELAY = 50;

/**
 * One horizontal row, used for both the heads and the tabs.
 */
const strip = { left: 20, right: 20, vertical: false, repeatY: 1, gapX: 4 };

export interface Opening {
  hero: HeroInfo;
  /** The kind of training; the first of those that are open unless given. */
  type: number | undefined;
}

/** Trains the heroes of the line-up, one at a time, in as many ways as are open to the player. */
export class FormationDevelopPopup
  extends popup(
    viewOf(
      dialog(
        'FormationDevelopPopup',
        { width: 640, height: 1136 },
        dialogPaper(
          'Paper',
          { title: '', close: 'BoxClose', width: 600, height: 860 },
          list('ListHead', { itemRender: FormationDHeadItemRender, ...strip, top: 82, height: 84 }),
          list('TabList', { itemRender: FormationDTabRender, ...strip, top: 180, height: 54 }),
          box('InnerBox', { centerX: 0, top: 242, ...TAB }),
        ),
      ),
    ),
    { opening: false, closing: false, closedBy: ['BoxClose'] },
  )
  implements TrainingPopup
{
  static Show = (hero: HeroInfo, type?: number): FormationDevelopPopup =>
    FormationDevelopPopup.open({ hero, type });
  declare Data: Opening;
  /**
   * The view now in InnerBox; openDevelopView creates it and closeDevelopView destroys it, so
   * there is at most one.
   */
  showView: ReturnType<typeof makeTab>;
  protected titleKey: TextKey = 'formation_zrpy';
  /**
   * Places in the two strips, kept here so that a rebuilt strip can return to the same choice.
   */
  #head = 0;
  #tab = 0;
  /** What is shown; some kinds of training have no tab of their own. */
  #type = -1;
  /**
   * Keeps the entrance animation to the first commit, should data be committed again while the
   * popup is open.
   */
  #hasEntered = false;

  override initEvent(): void {
    this.ListHead.selectHandler = (index) => this.chooseHead(index);
    this.TabList.selectHandler = (index) => this.chooseTab(index);
  }

  override commitData(): void {
    showTitle(this.Title, text(this.titleKey));
    this.register(this);
    const { hero, type } = this.Data;
    const heads = this.heads();
    // A hero who is not among the heads gives -1, which becomes 0: the first head is chosen
    // instead.
    this.#head = Math.max(
      heads.findIndex(({ heroInfo }) => isSame(heroInfo, hero)),
      0,
    );
    this.ListHead.array = heads;
    // Scrolls to the head before the chosen one, so that a neighbor stays in sight: for index 3 it
    // goes to 2.
    this.ListHead.scrollToIndex(Math.max(this.#head - 1, 0));
    // Becomes -1 when no type is given or its tab is not open; chooseHead then falls back to the
    // first tab.
    this.#tab = this.tabs().findIndex((tab) => tab.type === type);
    this.chooseHead(this.#head);
    // Not while a tutorial step is set, as only step_point 0 lets the entrance play.
    if (!this.#hasEntered && DataManager.userValue.step_point === 0)
      timer.once(ENTRANCE_DELAY, this, this.enter);
    this.#hasEntered = true;
  }

  /** Tells the formation screen which popup is open. */
  protected register(popup: FormationDevelopPopup | undefined): void {
    const view = formationView();
    if (view) view.developPopup = popup;
  }

  /** Whom the popup trains. */
  protected heads(): FormationDHeadData[] {
    const { level } = DataManager.userValue;
    return (DataManager.upHeros ?? []).flatMap(({ heroInfo, openLevel }) =>
      heroInfo && openLevel <= level ? { heroInfo, select: false, isRedBool: true } : [],
    );
  }

  /** What can be done for them, in the order in which it opens. */
  protected tabs(): FormationDTabData[] {
    return offered
      .flatMap((kind) => {
        const condition = DataManager.getJsonItem('JsonOpenConditions', kind.opens);
        // A kind needs a condition row, that condition met, and its day reached by the player's
        // start_day.
        const isThere =
          condition && isOpen(condition) && condition.open_day <= DataManager.userValue.start_day;
        return isThere ? entryOf(kind, condition.open_point, true) : [];
      })
      .toSorted((a, b) => a.level - b.level);
  }

  /**
   * Selects a hero and rebuilds what depends on it. An index without a head changes nothing.
   */
  protected chooseHead(index: number): void {
    const heads = this.ListHead.array as FormationDHeadData[];
    const head = heads[index];
    if (!head) return;
    this.#head = index;
    heads.forEach((other) => (other.select = other === head));
    // The model is told before the tabs and the view are built, so whatever reads the selected pid
    // there finds the new hero.
    formationModel().selectHeroPid = head.heroInfo.heroValue!.pid;
    this.TabList.array = this.tabs();
    // Tests whether the index exists: tab 4 in a list of 3, or the -1 from commitData, leads to
    // tab 0.
    this.chooseTab(this.#tab in this.TabList.array ? this.#tab : 0);
  }

  /**
   * Works in two passes when the tab changes: setting selectedIndex calls the select handler,
   * which comes back here with equal indexes and then opens the view.
   */
  protected chooseTab(index: number): void {
    // A later tap on the same entry tells nothing new; selecting another one leads here once more.
    if (index !== this.TabList.selectedIndex) {
      this.TabList.selectedIndex = index;
      return;
    }
    const tabs = this.TabList.array as FormationDTabData[];
    const tab = tabs[index];
    if (!tab) return;
    this.#tab = index;
    tabs.forEach((other) => (other.select = other === tab));
    this.openDevelopView(tab.type);
    this.recheHeadData();
  }

  /**
   * Removes the old view even if none can be made for the new type, so the box then stays empty.
   */
  openDevelopView(type: number): void {
    this.closeDevelopView();
    const hero = (this.ListHead.array as FormationDHeadData[])[this.#head]?.heroInfo;
    const view = hero && makeTab(type);
    if (!view) return;
    this.showView = view;
    this.#type = type;
    this.InnerBox.addChild(view);
    // Data comes last, after the view has joined the display.
    view.Data = hero;
  }
  /** What a tab does by itself ends when it leaves the display. */
  closeDevelopView(): void {
    this.showView?.destroy();
    this.showView = undefined;
  }

  /**
   * Opens a kind of training by type, whether or not it has a tab. A type already shown is left
   * alone, so the view is not rebuilt.
   */
  gotoType(type: number): void {
    const index = (this.TabList.array as FormationDTabData[]).findIndex((tab) => tab.type === type);
    if (type === this.#type) return;
    // This also brings back the tab that is still selected after a kind without one was shown:
    // chooseTab finds equal indexes and opens it directly.
    if (index >= 0) this.chooseTab(index);
    else this.openDevelopView(type);
  }

  /**
   * The select marks are changed inside the entries, not by a new array, so both lists must be
   * told to redraw.
   */
  recheHeadData(): void {
    this.ListHead.refresh();
    this.TabList.refresh();
  }

  override close(): void {
    if (DataManager.userValue.step_point === CLOSING_STEP) GuidePopup.instance.onDelayGuide();
    super.close();
  }

  /**
   * Ends the inner view and withdraws the registration before the popup itself hides, so the
   * formation screen keeps no reference to a hidden popup.
   */
  override hide(): void {
    this.closeDevelopView();
    this.register(undefined);
    super.hide();
  }

  protected enter(): void {
    ControlsHelper.startListAnimation(this.ListHead);
    ControlsHelper.startListAnimation(this.TabList);
  }
}

/**
 * Compared by pid, because the same hero may come as different objects. Both must have a
 * heroValue.
 */
const isSame = (a: HeroInfo, b: HeroInfo): boolean => a.heroValue!.pid === b.heroValue!.pid;

/**
 * Turns a kind of training into an entry for the tab strip. A kind without a red dot of its own
 * gets -1 as its redType.
 */
export const entryOf = (
  { type, name, flag = -1 }: TabKind,
  level: number,
  isRedBool: boolean,
): FormationDTabData => ({ name: text(name), type, redType: flag, level, select: false, isRedBool });
