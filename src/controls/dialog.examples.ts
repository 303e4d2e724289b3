/*
 * Puts a sample dialog together from the building blocks in `kit`, with a counter that updates a
 * price. The number given to `Show` becomes `Data` and sets the counter's maximum when the dialog
 * commits its data.
 */
import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { CountStepper } from './CountStepper';
import {
  backdrop,
  closeHint,
  countRow,
  mainButton,
  numberText,
  paperText,
  plainButton,
  plainFrame,
  softText,
} from './kit';
import { popup } from './Popup';

/**
 * Maps button names to the amount each one adds. The layout's `countRow` and the `CountStepper`
 * get the same object, so buttons and behaviour match.
 */
const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };

/** How a dialog is put together. */
class SampleDialog extends popup(
  viewOf(
    dialog(
      'SampleDialog',
      { width: 640, height: 1136 },
      backdrop(),
      box(
        '',
        { centerX: 0, centerY: 0, width: 550, height: 380 },
        plainFrame('购买物品'),
        paperText('Text', {
          left: 40,
          right: 40,
          top: 100,
          wrap: true,
          align: 'center',
          text: '武将转生所需的丹药。',
        }),
        box('', { left: 0, right: 0, top: 170 }, countRow(steps)),
        softText('', { text: '总价', left: 200, top: 246 }),
        numberText('Price', { left: 250, top: 244 }),
        plainButton('BtnClose', '取消', { left: 60, bottom: 24 }),
        mainButton('Buy', '购买', { right: 60, bottom: 24 }),
        closeHint(),
      ),
    ),
  ),
) {
  static Show = (maximum: number) => SampleDialog.open(maximum);
  declare Data: number;
  /**
   * The callback writes the total for the current count at 200 apiece: 3 gives "元宝 600".
   */
  #stepper = new CountStepper(this, steps, (count) => (this.Price.text = `元宝 ${count * 200}`));

  /**
   * A maximum of 0 is the case behind the "nothing left" sample.
   */
  override commitData(): void {
    this.#stepper.start(this.Data);
  }
}

export default {
  'Sample dialog': () => SampleDialog.Show(99),
  'Sample dialog, nothing left': () => SampleDialog.Show(0),
};
