/*
 * Puts three pages behind a row of tabs and keeps just one of them alive at a time. Being added
 * selects the first tab, and a selection calls open, which destroys the page before, creates the
 * new one and places it in AddChi. A call of ask is passed on to the page in view, and isRed
 * lights the tab for grabbing.
 */
import type { AskingPage } from '#controls/askingPage';
import { backButton, tabs } from '#controls/kit';
import { lightTabs } from '#controls/tabs';
import { Slot } from '#data/Slot';
import { box, caption, dialog } from '#engine/layout';
import { type ViewClass, viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { UnionEnvelopeChi } from './UnionEnvelopeChi';
import { UnionEnvelopeGrab } from './UnionEnvelopeGrab';
import { UnionEnvelopeRank } from './UnionEnvelopeRank';

/**
 * In the order of the captions of BtnTab, as the index of the tab picks the class. GRAB is the
 * index of UnionEnvelopeGrab and has to move with it.
 */
const pages = [UnionEnvelopeChi, UnionEnvelopeGrab, UnionEnvelopeRank] as ViewClass<AskingPage>[];
const GRAB = 1;

/** Envelopes of the guild: to give, to grab, and who has given the most. */
export default class UnionEnvelopePopup extends viewOf(
  dialog(
    'UnionEnvelopePopup',
    { left: 0, right: 0, top: 0, bottom: 0 },
    tabs('BtnTab', [caption('union_scrfhb'), caption('union_qhb'), caption('union_fhbb')], {
      left: 4,
      top: 0,
      width: 168,
    }),
    backButton({ right: 0, top: 4 }),
    box('AddChi', { left: 0, right: 0, top: 64, bottom: 0 }),
  ),
) {
  declare model: UnionJoinModel;
  showEnvelopeView: AskingPage | undefined;

  override initEvent(): void {
    // Has to be in place before the 'added' listener selects a tab, as it is the selection that
    // opens a page.
    this.BtnTab.selectHandler = (index) => this.open(index);
    this.BtnClose.addEventListener('click', this, () => this.dispatchEvent('close'));
    this.addEventListener('added', this, () => this.BtnTab.select(0));
    this.hear(GlobalModel.instance, 'TypeRedDisplay', this.isRed);
  }

  /**
   * Does nothing as long as no tab has been opened.
   */
  ask(): void {
    this.showEnvelopeView?.ask();
  }

  /** Whether there is something to grab. */
  isRed(): void {
    lightTabs(this.BtnTab, { [GRAB]: DataManager.userValue.ext_icon[Slot.guildEnvelopes] === 1 });
  }

  protected open(index: number): void {
    this.showEnvelopeView?.destroy();
    this.showEnvelopeView = pages[index]!.create<AskingPage>();
    // The page gets its model before it is added, so that it is complete by the time it is
    // displayed.
    this.showEnvelopeView.model = this.model;
    this.AddChi.addChild(this.showEnvelopeView);
    // Besides 'TypeRedDisplay', each change of tab works out the light anew; the first one gives
    // it its starting state.
    this.isRed();
  }
}
