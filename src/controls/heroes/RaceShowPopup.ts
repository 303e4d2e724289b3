/*
 * A dialog of fixed texts about the roles of heroes; it takes no data and reacts to nothing of its
 * own. Two sentences stand above four rows, one for each role, and two below.
 */
import { box, caption, dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { dialogPaper, ground, heading, paperText } from '../kit';
import { popup } from '../Popup';

/**
 * Shared by the four sentences, which add only their text and top. The tops are fixed, so a
 * sentence that wraps doesn't push down what follows: Desc1 has 34 pixels before Desc2 begins.
 */
const sentence = { left: 40, right: 40, wrap: true, leading: 4 } as const;

/** What heroes of each role are good for. */
export class RaceShowPopup extends popup(
  viewOf(
    dialog(
      'RaceShowPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('formation_newracedesc'), width: 560, height: 540 },
        paperText('Desc1', { ...sentence, text: caption('formation_newracedesc1'), top: 94 }),
        paperText('Desc2', { ...sentence, text: caption('formation_newracedesc2'), top: 128 }),
        each([1, 2, 3, 4] as const, (role) =>
          box(
            '',
            { left: 40, right: 40, top: 110 + role * 58, height: 52 },
            ground('row'),
            heading(`Desc2_${role}`, {
              text: caption(`formation_newracedesc2_${role}`),
              left: 20,
              centerY: 0,
              fontSize: 22,
            }),
          ),
        ),
        paperText('Desc3', { ...sentence, text: caption('formation_newracedesc3'), top: 416 }),
        paperText('Desc4', { ...sentence, text: caption('formation_newracedesc4'), top: 450 }),
      ),
    ),
  ),
) {
  static Show = () => RaceShowPopup.open();
}
