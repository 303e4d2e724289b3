/*
 * Shows a merged list of rewards under a title from the caller and asks for no decision. Its one
 * button is named in `closedBy`, so it needs no handler here.
 */
import type { ResourceValue } from '#data/messages/common';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { mergeRewards } from '#helpers/rewards';
import { dialogPaper, mainButton } from '../kit';
import { popup } from '../Popup';
import { rewardList, showRewards } from '../rewards/rewardList';
import { showTitle } from '../titles';

/**
 * Frame height is this, the list's height and `BELOW`: a list of 200 gives 416.
 */
const ABOVE = 100;
/**
 * Serves twice, as the list's distance from the bottom and in the frame's height; two different
 * values would misplace the list.
 */
const BELOW = 116;

/** Only shows what the chosen things would bring. */
export class BreakdownRewViewPopup extends popup(
  viewOf(
    dialog(
      'BreakdownRewViewPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxImg',
        { title: '' },
        rewardList({ bottom: BELOW }),
        mainButton('BtnKsfr', caption('breakdown_bqd'), { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { closing: false, closedBy: ['Close', 'BtnKsfr'] },
) {
  static Show = (values: readonly ResourceValue[], title: string) =>
    BreakdownRewViewPopup.open({ values: mergeRewards(values), title });
  declare Data: { values: ResourceValue[]; title: string };

  override commitData(): void {
    showTitle(this.Title, this.Data.title);
    this.BoxImg.height = ABOVE + showRewards(this.RewardList, this.Data.values) + BELOW;
  }
}
