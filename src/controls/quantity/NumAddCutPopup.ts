import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { backdrop, countRow, numberText, paperText, plainFrame } from '../kit';
import { belowCount, countBox, countFoot, countPlace, countPopup, type CountQuestion } from './countPopup';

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
      backdrop(),
      box(
        '',
        { ...countBox, height: 400 },
        plainFrame(''),
        paperText('Text', { left: 44, right: 44, top: 96, wrap: true, align: 'center', leading: 6 }),
        numberText('BuyNum', belowCount),
        box('', countPlace, countRow(steps)),
        countFoot,
      ),
    ),
  ),
  steps,
) {
  static Show = (question: Question) => NumAddCutPopup.open(question);
  declare Data: Question;

  override commitData(): void {
    super.commitData();
    this.Text.text = this.Data.text ?? '';
  }

  override drawTotal(total: number): void {
    this.BuyNum.text = total > 0 ? `${this.Data.currency}${total}` : '';
  }
}
