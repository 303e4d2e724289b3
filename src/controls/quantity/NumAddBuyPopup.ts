import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { ItemKey } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { CountStepper } from '../CountStepper';
import { itemHead, showItemHead } from '../items/itemHead';
import { backdrop, countRow, numberText, softText, plainFrame } from '../kit';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { belowCount, countBox, countFoot, countPlace } from './looks';
import type { PurchaseQuestion } from './NumAddCutPopup';

const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };

export interface ItemQuestion extends Omit<PurchaseQuestion, 'text'> {
  item: ItemKey;
  /** Tells how many more can be bought today. */
  showsLimit?: boolean;
}

/** Asks how many of an item to buy or, when it costs nothing, to use. */
export class NumAddBuyPopup extends popup(
  viewOf(
    dialog(
      'NumAddBuyPopup',
      { width: 640, height: 1136 },
      backdrop(),
      box(
        '',
        { ...countBox, height: 470 },
        plainFrame(''),
        itemHead({ left: 32, right: 32, top: 88 }),
        softText('JrNum', { centerX: 0, bottom: 218 }),
        numberText('BuyNum', belowCount),
        box('', countPlace, countRow(steps)),
        countFoot,
      ),
    ),
  ),
) {
  static Show = (question: ItemQuestion) => NumAddBuyPopup.open(question);
  declare Data: ItemQuestion;
  #stepper = new CountStepper(this, steps, () => this.#drawPrice());

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { title, item, maximum, price, showsLimit } = this.Data;
    showTitle(this.Title, title);
    showItemHead(this, item);
    this.JrNum.text = showsLimit
      ? StringHelper.stringFormat(DataManager.GetLanguage('explore_jrhkygm'), [maximum])
      : '';
    this.BuyNum.visible = price > 0;
    this.Buy.label = DataManager.GetLanguage(price > 0 ? 'explore_gm' : 'explore_sy');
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
  }
}
