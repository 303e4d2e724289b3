import { box, dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text, writeTexts } from '#helpers/text';
import { dialogPaper, ground, heading, paperText } from '../kit';
import { popup } from '../Popup';
import { showTitle } from '../titles';

const sentence = { left: 40, right: 40, wrap: true, leading: 4 } as const;

const texts = {
  Desc1: 'formation_newracedesc1',
  Desc2: 'formation_newracedesc2',
  Desc2_1: 'formation_newracedesc2_1',
  Desc2_2: 'formation_newracedesc2_2',
  Desc2_3: 'formation_newracedesc2_3',
  Desc2_4: 'formation_newracedesc2_4',
  Desc3: 'formation_newracedesc3',
  Desc4: 'formation_newracedesc4',
} as const;

/** What heroes of each role are good for. */
export class RaceShowPopup extends popup(
  viewOf(
    dialog(
      'RaceShowPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '职业说明', width: 560, height: 540 },
        paperText('Desc1', { ...sentence, top: 94 }),
        paperText('Desc2', { ...sentence, top: 128 }),
        each([1, 2, 3, 4], (role) =>
          box(
            '',
            { left: 40, right: 40, top: 110 + role * 58, height: 52 },
            ground('row'),
            heading(`Desc2_${role}`, { left: 20, centerY: 0, fontSize: 22 }),
          ),
        ),
        paperText('Desc3', { ...sentence, top: 416 }),
        paperText('Desc4', { ...sentence, top: 450 }),
      ),
    ),
  ),
) {
  static Show = () => RaceShowPopup.open();

  override initUI(): void {
    showTitle(this.Title, text('formation_newracedesc'));
    writeTexts(this, texts);
  }
}
