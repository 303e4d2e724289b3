/*
 * Shows a preview of a book's next reward: the number of entries it takes and the item it brings.
 * Both come with the call, so the popup asks the model for nothing.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { dialogPaper, paperText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';

interface Gift {
  /** How many entries it takes. */
  needed: number;
  /**
   * The item in its string form, as the reward table holds it; commitData turns it into a value
   * for the cell.
   */
  gift: string | undefined;
}

/** What the next reward for collecting is. */
export class HandbookRewardPopup extends popup(
  viewOf(
    dialog(
      'HandbookRewardPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '奖励预览', height: 330 },
        paperText('TxtLabel', { left: 50, right: 50, top: 96, wrap: true, align: 'center', leading: 6 }),
        view('Content', GoodsItemRender, { centerX: 0, top: 176 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (gift: Gift) => HandbookRewardPopup.open(gift);
  declare Data: Gift;

  override commitData(): void {
    const { needed, gift } = this.Data;
    // The number is filled into the translated sentence, 50 for a reward that takes 50 entries.
    this.TxtLabel.text = text('handbook_collectionnumber', needed);
    this.Content.Data = ResourceHelper.itemStrToValueAtOnce(gift);
  }
}
