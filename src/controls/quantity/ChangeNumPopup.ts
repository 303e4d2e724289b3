import { box, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { backdrop, countRow, numberText, paperText, plainFrame } from '../kit';
import { belowCount, countBox, countFoot, countPlace, countPopup, type CountQuestion } from './countPopup';

const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };

interface Question extends CountQuestion {
  text?: string;
  /** Stands below the count, such as "招募令:20". */
  line: readonly [label: string, value: number];
  confirm?: string;
}

/** Asks for a count. */
export class ChangeNumPopup extends countPopup(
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
  steps,
) {
  static Show = (question: Question) => ChangeNumPopup.open(question);
  declare Data: Question;

  override commitData(): void {
    super.commitData();
    const { text = '', line, confirm = '购买' } = this.Data;
    this.Desc.text = text;
    this.GoldNum.text = line.join(':');
    this.Buy.label = confirm;
  }
}
