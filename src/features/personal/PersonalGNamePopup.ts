/*
 * Checks a wanted name and carries it over to CreatePopup, where the renaming goes on. This popup
 * stays open meanwhile and closes only when PersonalPlayerEvent reports 1.
 */
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { dialogPaper, inputField, mainButton, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { CreatePopup } from './CreatePopup';

/** Asks for another name alone; what it costs is told, and paid, where players are renamed. */
export class PersonalGNamePopup extends popup(
  viewOf(
    dialog(
      'PersonalGNamePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('personal_ggmz'), width: 550, height: 270 },
        inputField('YjText', {
          centerX: 0,
          top: 94,
          width: 340,
          height: 60,
          fontSize: 26,
          align: 'center',
          maxLength: 5,
          prompt: caption('personal_xdmz'),
        }),
        plainButton('No', '取消', { centerX: -110, bottom: 30 }),
        mainButton('Yes', '确定', { centerX: 110, bottom: 30 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'No'] },
) {
  static Show = () => PersonalGNamePopup.open();

  override initEvent(): void {
    // A click empties the field, so the old name that commitData put there need not be deleted by
    // hand.
    this.YjText.addEventListener('click', this, () => (this.YjText.text = ''));
    this.Yes.addEventListener('click', this, this.confirm);
    // The same event serves several popups and is told apart by its number: 1 is a new name here,
    // while 2 belongs to feedback and 3 and 4 to the settings.
    this.hear(GlobalModel.instance, 'PersonalPlayerEvent', (change) => {
      if (change === 1) this.yesEvent();
    });
  }

  override commitData(): void {
    this.YjText.text = DataManager.userValue.nickname;
  }

  protected confirm(): void {
    const name = this.YjText.text;
    // An empty name and the present one are turned away here, before CreatePopup opens. The
    // comparison is exact, so a name that differs by one blank counts as new.
    if (!name) LabelAlert.Show(text('personal_xdmz'));
    else if (name === DataManager.userValue.nickname) LabelAlert.Show(text('personal_bkcf'));
    else CreatePopup.Show().NameInput.text = name;
  }

  /** The player has another name. */
  protected yesEvent(): void {
    this.hide();
    LabelAlert.Show(text('personal_ggcg'));
  }
}
