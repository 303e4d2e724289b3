/*
 * Takes a written complaint about one player and sends it together with that player's id. The id
 * given to Show waits as Data until the confirm button is tapped; confirm then reads the input and
 * calls doPlayerReport on the GlobalModel. Cancel closes the dialog just as Close does, and
 * nothing is sent.
 */
import { box, caption, dialog, textInput } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { dialogPaper, ground, mainButton, plainButton } from '../kit';
import { LabelAlert } from '../LabelAlert';
import { popup } from '../Popup';

/** Tells those who run the game what another player has done. */
export class ReportPopup extends popup(
  viewOf(
    dialog(
      'ReportPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '举报', height: 400 },
        box(
          '',
          { left: 44, right: 44, top: 96, height: 176 },
          ground('input'),
          textInput('ContentInput', {
            left: 16,
            right: 16,
            top: 12,
            bottom: 12,
            multiline: true,
            prompt: '点击这里输入内容',
          }),
        ),
        plainButton('Cancel', caption('friend_cancel'), { centerX: -110, bottom: 34 }),
        mainButton('Confirm', caption('friend_confirm'), { centerX: 110, bottom: 34 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Cancel'], outlasts: true },
) {
  static Show = (characterId: number) => ReportPopup.open(characterId);
  declare Data: number;

  override initEvent(): void {
    this.Confirm.addEventListener('click', this, this.confirm);
  }

  protected confirm(): void {
    const report = this.ContentInput.text;
    // An empty report is answered with an alert, and the dialog stays open for another try. The
    // void drops whatever Show returns, to suit the return type.
    if (!report) return void LabelAlert.Show(text('friend_content'));
    // The text was read above, so nothing that hiding does to the input can change what is sent.
    this.hide();
    GlobalModel.instance.doPlayerReport(this.Data, report);
  }
}
