/*
 * Lets the player choose a count and shows what that many cost together in a named currency. The
 * base from countPopup keeps the count, works out the total and handles the confirmation; the
 * class here fills in the text and the price line.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { dialogPaper } from '../kit';
import { countFoot, countPopup, type CountQuestion, countText, heightWith } from './countPopup';

const steps = { Min: -Infinity, Cut: -1, Plus: 1, Max: Infinity };

interface Question extends CountQuestion {
  text?: string;
  currency: '银币' | '元宝';
}

/** Asks how many to buy, for what they cost together. */
export class NumAddCutPopup extends countPopup(
  viewOf(
    dialog(
      'NumAddCutPopup',
      { width: 640, height: 1136 },
      dialogPaper('Box', { title: '' }, countText('Text'), countFoot(steps, 'BuyNum')),
    ),
  ),
  steps,
) {
  static Show = (question: Question) => NumAddCutPopup.open(question);
  declare Data: Question;

  override commitData(): void {
    super.commitData();
    this.Text.text = this.Data.text ?? '';
    // The height follows from the measured text, so the text has to be set first.
    this.Box.height = heightWith(this.Text);
  }

  override drawTotal(total: number): void {
    // A total of 0 leaves the line empty; 6 at 50 read 元宝300.
    this.BuyNum.text = total > 0 ? `${this.Data.currency}${total}` : '';
  }
}
