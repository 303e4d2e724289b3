/*
 * Builds a window with three tabs and a page behind each, all pages lying at the same spot and
 * sharing one model. Picking a tab ends in turnTo, which shows the page whose index equals the
 * tab's number, hides the others and redraws the visible one.
 */
import { tabs } from '#controls/kit';
import { moduleWindow, windowLayout } from '#controls/window';
import { caption, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { BreakthroughPage } from './BreakthroughPage';
import { ExchangePage } from './ExchangePage';
import type { HeroBreakModel } from './HeroBreakModel';
import { ReplacementPage } from './ReplacementPage';

const page = { x: 0, y: 146 } as const;

/** What can become of golden heroes: a page for each way. */
export class HeroBreakView extends moduleWindow(
  viewOf(
    windowLayout(
      'HeroBreakModule',
      { title: caption('formation_newtptp') },
      tabs(
        'TypeTab',
        [caption('formation_newtptp'), caption('formation_newtpzh'), caption('formation_newtpdh')],
        { x: 20, top: 84 },
      ),
      view('Breakthrough', BreakthroughPage, page),
      view('Replacement', ReplacementPage, page),
      view('Exchange', ExchangePage, page),
    ),
  ),
) {
  declare model: HeroBreakModel;

  override settle(model: HeroBreakModel): void {
    super.settle(model);
    for (const each of this.#pages) each.settle(model);
  }

  override initEvent(): void {
    this.TypeTab.selectHandler = (tab) => this.turnTo(tab);
  }

  get #pages() {
    return [this.Breakthrough, this.Replacement, this.Exchange] as const;
  }

  turnTo(tab: number): void {
    this.TypeTab.show(tab);
    // What was chosen on a page but not sent is forgotten.
    this.Replacement.forget();
    // Tab 0 is Breakthrough, 1 Replacement and 2 Exchange, so #pages must keep the order of the
    // tab captions.
    this.#pages.forEach((each, index) => {
      each.visible = index === tab;
      // The pages that stay hidden are drawn when their own turn comes.
      if (each.visible) each.invalidNow();
    });
  }
}
