import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { CountStepper } from '../CountStepper';
import { backdrop, countRow, numberText, paperText, plainFrame } from '../kit';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { belowCount, countBox, countFoot, countPlace } from './looks';

const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };

export interface CountQuestion {
  title: string;
  text?: string;
  maximum: number;
  /** A line below the count that stays, such as "招募令:20". */
  line: readonly [label: string, value: number];
  confirm?: string;
  done: (count: number) => void;
}

/** Asks for a count. */
export class ChangeNumPopup extends popup(
  viewOf(
    dialog(
      'ChangeNumPopup',
      { width: 640, height: 1136 },
      backdrop(),
      box(
        '',
        { ...countBox, height: 400 },
        plainFrame(''),
        paperText('Desc', { left: 44, right: 44, top: 96, wrap: true, align: 'center', leading: 6 }),
        numberText('GoldNum', belowCount),
        box('', countPlace, countRow(steps)),
        countFoot,
      ),
    ),
  ),
) {
  static Show = (question: CountQuestion) => ChangeNumPopup.open(question);
  declare Data: CountQuestion;
  #stepper = new CountStepper(this, steps);

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { title, text = '', maximum, line, confirm = '购买' } = this.Data;
    showTitle(this.Title, title);
    this.Desc.text = text;
    this.GoldNum.text = line.join(':');
    this.Buy.label = confirm;
    this.#stepper.start(maximum);
  }

  protected confirm(): void {
    this.hide();
    this.Data.done(this.#stepper.count);
  }
}
