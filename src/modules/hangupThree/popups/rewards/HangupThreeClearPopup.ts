/*
 * Lets the player look through the floor rewards by chapter and claim them. Choosing a chapter
 * only redraws the tabs and asks the model for that chapter; the rows are drawn when initData
 * reads hangupPassReward from the model. Both lists are rebuilt whole each time, so the popup
 * itself remembers just the chosen chapter and whether rows have been drawn before. A tapped row
 * comes back through the callback that was put into its data.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { dialogPaper } from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { ClaimState } from '#data/ClaimState';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { DataManager } from '#managers/DataManager';
import type { HangupThreeModel } from '../../HangupThreeModel';
import { openChapters } from '../../passRewards';
import { HangupThreeClearRednder, type PassRewardRow } from './HangupThreeClearRednder';
import { HangupThreeClearTab } from './HangupThreeClearTab';

/** Steps of the tutorial that end when the rewards are shown, and when the popup is closed. */
const steps = { shown: 10201, closed: 10204 };

/** Rewards for every few floors that the player has passed, a chapter at a time. */
export class HangupThreeClearPopup extends popup(
  viewOf(
    dialog(
      'HangupThreeClearPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Paper',
        { title: '通关奖励', width: 612, height: 860, centerY: 10, close: 'CloseBg' },
        list('TabList', {
          itemRender: HangupThreeClearTab,
          vertical: false,
          gapX: 6,
          left: 26,
          right: 26,
          top: 84,
          height: 54,
        }),
        list('ClearList', {
          itemRender: HangupThreeClearRednder,
          gapY: 10,
          left: 26,
          right: 26,
          top: 150,
          bottom: 28,
        }),
      ),
    ),
  ),
  { closedBy: ['CloseBg'] },
) {
  static Show = (model: HangupThreeModel) => HangupThreeClearPopup.open(model);
  declare Data: HangupThreeModel;
  /**
   * Counted from 1, like the tab ids and the argument of doHangupClear; 0 lasts until commitData
   * chooses a chapter.
   */
  #chapter = 0;
  /**
   * Keeps the entry animation of the rows from playing again on later updates.
   */
  #hasRows = false;

  override initEvent(): void {
    // The list counts from 0 and chapters from 1, so the tab at index 0 asks for chapter 1.
    onPick(this.TabList, this, (_chapter, index) => this.choose(index + 1));
  }

  /** Opens the last chapter that the player has reached. */
  override commitData(): void {
    const last = openChapters(this.Data.fooltTopNum, DataManager.userValue.floor_star);
    this.choose(last);
    // Comes after choose, which fills the tabs that are scrolled here.
    this.TabList.scrollToIndex(last - 1);
    ControlsHelper.startListAnimation(this.TabList);
  }

  /** The rewards of the chosen chapter have come or changed. */
  initData(): void {
    const { hangupPassReward } = this.Data;
    const tapped = (row: PassRewardRow): void => this.onRow(row);
    const passed = DataManager.userValue.floor_star;
    // Without an answer in the model the list is simply empty. The passed floors and the callback
    // go into each row because a renderer sees nothing but its own data.
    this.ClearList.array = (hangupPassReward?.values ?? []).map(({ id, state }) => ({
      id,
      state,
      passed,
      tapped,
    }));
    this.ClearList.scrollTo(0);
    // During this tutorial step the guide takes the place of the entry animation.
    if (DataManager.userValue.step_point === steps.shown) GuidePopup.instance.onDelayGuide();
    else if (!this.#hasRows) ControlsHelper.startListAnimation(this.ClearList, 1);
    this.#hasRows = true;
    // The red dots arrive in the same answer as the rows, so the tabs drawn by choose may be out
    // of date by now.
    this.#drawTabs();
  }

  override close(): void {
    if (DataManager.userValue.step_point === steps.closed) GuidePopup.instance.onDelayGuide();
    super.close();
  }

  protected choose(chapter: number): void {
    this.#chapter = chapter;
    this.#drawTabs();
    this.Data.doHangupClear(chapter);
  }

  protected onRow({ id, state }: PassRewardRow): void {
    // A claim leaves the popup open. Claimed rows show no button, so what gets past this line is a
    // row still closed, whose button sends the player back to the fight.
    if (state === ClaimState.claimable) return this.Data.doHangupFloorGift(id);
    GuidePopup.Hide();
    this.hide();
  }

  #drawTabs(): void {
    const { fooltTopNum, hangupPassReward } = this.Data;
    const count = openChapters(fooltTopNum, DataManager.userValue.floor_star);
    // The red counts are indexed from 0: with reds of [1, 0] only the tab of chapter 1 has a dot.
    // A chapter without a count has none.
    this.TabList.array = Array.from({ length: count }, (_, index) => ({
      id: index + 1,
      isChosen: index + 1 === this.#chapter,
      isRed: (hangupPassReward?.reds[index] ?? 0) > 0,
    }));
  }
}
