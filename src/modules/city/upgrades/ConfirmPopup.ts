/*
 * Puts a question with a title and a text, and runs the action that came with it when the player
 * confirms. Prices and requests are left to the callers, which pass a Question to open. Cancel and
 * Close end it without calling act.
 */
import { dialogPaper, mainButton, paperText, plainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';

interface Question {
  title: string;
  text: string;
  /** What is asked for. The popup stays open when it can't be, which tells so. */
  act: () => boolean;
}

/** Asks before something of the city is paid. */
export class ConfirmPopup extends popup(
  viewOf(
    dialog(
      'CityTipsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', height: 300 },
        paperText('Content', {
          fontSize: 24,
          wrap: true,
          align: 'center',
          valign: 'middle',
          leading: 8,
          left: 44,
          right: 44,
          top: 84,
          height: 110,
        }),
        plainButton('Cancel', caption('common_cancelabel'), { left: 60, bottom: 30, width: 190 }),
        mainButton('Confirm', caption('common_comfirmlabel'), { right: 60, bottom: 30, width: 190 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Cancel'] },
) {
  declare Data: Question;

  override initEvent(): void {
    this.Confirm.addEventListener('click', this, this.confirm);
  }

  /**
   * The popup is kept between openings, so both texts are written again for each question and none
   * is left from the one before.
   */
  override commitData(): void {
    this.Title.text = this.Data.title;
    this.Content.text = this.Data.text;
  }

  protected confirm(): void {
    // Takes act from Data at the moment of the tap, so the one listener set in initEvent serves
    // whichever question is shown.
    if (this.Data.act()) this.hide();
  }
}
