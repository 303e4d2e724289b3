/*
 * Lists what a set of chosen things would bring and hands them in only once the player agrees.
 * `Show` merges the rewards and opens the popup with the pids and the kind; `commitData` then
 * picks the texts for that kind and fits the frame to the list. A tap on the action button runs
 * `confirm`, which goes straight to `giveUp` or puts a `CustomAlert` in between when a chosen
 * thing is of high quality. `giveUp` closes the popup and passes pids and kind on to
 * `GlobalModel`.
 */
import type { ResourceValue } from '#data/messages/common';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { mergeRewards } from '#helpers/rewards';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CustomAlert } from '../CustomAlert';
import { dialogPaper, mainButton, paperText, plainButton } from '../kit';
import { popup } from '../Popup';
import { rewardList, showRewards } from '../rewards/rewardList';
import { showTitle } from '../titles';
import { kinds, textsOf } from './offers';

/**
 * Added to the height that `showRewards` returns to get the frame: a list of 200 makes it 146 +
 * 200 + 116 = 462.
 */
const ABOVE = 146;
/**
 * Also the list's bottom offset in the layout, so the list and the frame stay in step.
 */
const BELOW = 116;
/** From this quality on, the player is asked once more. */
const PRECIOUS = 6;
const THINKING_TIME = 4;

/** Shows what the chosen things would bring, and gives them up when the player says so. */
export class BreakdownRewPopup extends popup(
  viewOf(
    dialog(
      'BreakdownRewPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxImg',
        { title: '' },
        paperText('Desc', { left: 40, right: 40, top: 98, wrap: true, align: 'center' }),
        rewardList({ bottom: BELOW }),
        plainButton('BtnKsfr', caption('breakdown_bqx'), { left: 60, bottom: 30, width: 190 }),
        mainButton('BtnXj', '分解', { right: 60, bottom: 30, width: 190 }),
      ),
    ),
  ),
  { closing: false, closedBy: ['Close', 'BtnKsfr'] },
) {
  /** `type` counts the kinds from 1, as the server does. */
  static Show = (values: readonly ResourceValue[], pids: string, type: number) =>
    BreakdownRewPopup.open({ values: mergeRewards(values), pids, type });
  /**
   * `pids` is a comma-separated string such as "1,2". `type` 1 means `kinds[0]`, hence the `type -
   * 1` at each lookup.
   */
  declare Data: { values: ResourceValue[]; pids: string; type: number };
  #question: CustomAlert | undefined;

  override initEvent(): void {
    this.BtnXj.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { values, type } = this.Data;
    const { result, brings, action } = textsOf(type - 1);
    showTitle(this.Title, result);
    this.Desc.text = brings;
    this.BtnXj.label = action;
    this.BoxImg.height = ABOVE + showRewards(this.RewardList, values) + BELOW;
  }

  protected confirm(): void {
    // Further taps while the question is still open must not put a second one on top.
    if (this.#question?.isOpen) return;
    if (!this.#isPrecious) {
      this.giveUp();
      return;
    }
    const { warning: text, warningTitle: title } = textsOf(this.Data.type - 1);
    this.#question = CustomAlert.Show({
      title,
      text,
      wait: THINKING_TIME,
      closable: true,
      confirm: DataManager.GetLanguage('breakdown_bqd'),
      cancel: DataManager.GetLanguage('breakdown_bqx'),
      // Any answer but a yes leaves this popup open with the choice unchanged.
      done: (confirmed) => confirmed && this.giveUp(),
    });
  }

  protected giveUp(): void {
    // The question can outlive this popup; an answer that comes after it was closed gives nothing
    // up.
    if (!this.isOpen) return;
    const { pids, type } = this.Data;
    this.hide();
    GlobalModel.instance.doResolve(pids, type, 1);
  }

  get #isPrecious(): boolean {
    // Turned into numbers because `includes` compares strictly with the numeric `pid` of an offer:
    // "1,2" becomes [1, 2].
    const pids = this.Data.pids.split(',').map(Number);
    const offers = kinds[this.Data.type - 1]!.offers();
    return offers.some(({ pid, quality }) => quality >= PRECIOUS && pids.includes(pid));
  }
}
