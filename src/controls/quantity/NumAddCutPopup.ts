import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { CountStepper } from '../CountStepper';
import { backdrop, countRow, numberText, paperText, plainFrame } from '../kit';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { belowCount, countBox, countFoot, countPlace } from './looks';

const steps = { Min: -Infinity, Cut: -1, Plus: 1, Max: Infinity };

export interface PurchaseQuestion {
  title: string;
  text?: string;
  maximum: number;
  currency: '银币' | '元宝';
  /** Of one piece. */
  price: number;
  done: (count: number, total: number) => void;
}

/** Asks how many to buy, for what they cost together. */
export class NumAddCutPopup extends popup(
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
) {
  static Show = (question: PurchaseQuestion) => NumAddCutPopup.open(question);
  declare Data: PurchaseQuestion;
  #stepper = new CountStepper(this, steps, () => this.#drawPrice());

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { title, text = '', maximum } = this.Data;
    showTitle(this.Title, title);
    this.Text.text = text;
    this.#stepper.start(maximum);
  }

  protected confirm(): void {
    this.hide();
    this.Data.done(this.#stepper.count, this.#total);
  }

  get #total(): number {
    return this.#stepper.count * this.Data.price;
  }

  #drawPrice(): void {
    this.BuyNum.text = `${this.Data.currency}${this.#total}`;
    this.BuyNum.visible = this.#total > 0;
  }
}
