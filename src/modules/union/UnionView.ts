/*
 * Holds the three tabs of the lobby and shows one page at a time inside `embed`. commitData()
 * checks first whether the feature is open, and shows the condition's hint instead of the tabs if
 * it isn't. Choosing a tab runs #turnTo(), which destroys the page before, creates the new one and
 * gives it the model.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { softText, tabs } from '#controls/kit';
import { moduleWindow, windowLayout } from '#controls/window';
import { box, caption } from '#engine/layout';
import { type View, viewOf } from '#engine/View';
import { conditionOf, isOpen } from '#helpers/openConditions';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { UnionCreateView } from './UnionCreateView';
import { UnionListView } from './UnionListView';
import type { UnionModel } from './UnionModel';
import { UnionSearchView } from './UnionSearchView';

/**
 * In the order of the captions in TypeList, since the number of the tab picks the class.
 */
const pages = [UnionListView, UnionCreateView, UnionSearchView] as const;
/** The lesson that leads to a guild, which begins here, and the step that is done then. */
const GUIDE = { waits: 13902, done: 13901 } as const;

/** The guilds that a player can join, and what it takes to found one. */
export class UnionView extends moduleWindow(
  viewOf(
    windowLayout(
      'UnionModule',
      { title: caption('common_jt') },
      tabs('TypeList', [caption('union_kslmlb'), caption('union_kscjlm'), caption('union_ksczlm')], {
        left: 18,
        top: 84,
      }),
      softText('UnionDesc', { text: caption('union_dsec'), right: 24, top: 100 }),
      box('embed', { left: 16, right: 16, top: 150, bottom: 16 }),
      softText('LevelDesc', { fontSize: 24, centerX: 0, centerY: 0 }),
    ),
  ),
) {
  declare model: UnionModel;
  showUnionView: View | undefined;

  override initEvent(): void {
    this.TypeList.selectHandler = (tab) => this.#turnTo(tab);
    this.addEventListener('removed', this, this.clear);
  }

  override commitData(): void {
    const condition = conditionOf('Union');
    // A missing condition counts as closed, and then there is no hint to show either.
    const isThere = condition !== undefined && isOpen(condition);
    this.LevelDesc.text = isThere ? '' : (condition?.point_out ?? '');
    this.TypeList.visible = isThere;
    // Selects only while no page exists, so that later data leaves the player on the tab they have
    // chosen.
    if (isThere && !this.showUnionView) this.TypeList.select(0);
    if (DataManager.userValue.step_point !== GUIDE.waits) return;
    GuidePopup.instance.onDelayGuide();
    GlobalModel.instance.doGuiComplete(GUIDE.done);
  }

  /** Every visit begins with the list. */
  protected clear(): void {
    this.showUnionView?.destroy();
    this.showUnionView = undefined;
  }

  #turnTo(tab: number): void {
    this.clear();
    const page = pages[tab]!.create<View>();
    // Handed over before the page is added, as the pages send their requests through the model.
    page.model = this.model;
    this.showUnionView = this.embed.addChild(page);
  }
}
