/*
 * Asks for a count beneath a free text, with one more line that names a value. The counting comes
 * from `countPopup`; what is added here are the texts and the height of the box.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { dialogPaper } from '../kit';
import { countFoot, countPopup, type CountQuestion, countText, heightWith } from './countPopup';

/**
 * Given to the buttons and to the counting alike, so that both agree on names and amounts.
 */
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
      dialogPaper('Box', { title: '' }, countText('Desc'), countFoot(steps, 'GoldNum')),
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
    // Taken from `Desc`, so its text has to be set first.
    this.Box.height = heightWith(this.Desc);
    // Joined by a full-width colon: 招募令 and 20 give 招募令：20.
    this.GoldNum.text = line.join('：');
    this.Buy.label = confirm;
  }
}
