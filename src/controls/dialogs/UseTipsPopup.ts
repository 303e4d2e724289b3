/*
 * Shows a message on paper that is made as high as the message needs, with two buttons that both
 * close it.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { dialogPaper, mainButton, paperText } from '../kit';
import { popup } from '../Popup';

const ABOVE = 104;

/** Tells what the use of an item has brought. */
export class UseTipsPopup extends popup(
  viewOf(
    dialog(
      'UseTipsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '道具使用' },
        paperText('Tips', {
          fontSize: 24,
          wrap: true,
          align: 'center',
          leading: 8,
          left: 44,
          right: 44,
          top: ABOVE,
        }),
        mainButton('Confirm', '确定', { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { life: 'kept', closing: false, closedBy: ['Close', 'Confirm'], outlasts: true },
) {
  /** Without a text it says the last one again. */
  static Show = (text: string) => UseTipsPopup.open(text);
  declare Data: string;

  override commitData(): void {
    // An empty text leaves the label as it was, which relies on the popup being kept between
    // openings.
    if (this.Data) this.Tips.text = this.Data;
    // Measured after the text is set: a text 60 high makes the paper 104 + 60 + 128 = 292.
    this.Box.height = ABOVE + this.Tips.textHeight + 128;
  }
}
