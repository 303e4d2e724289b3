/*
 * Collects a message under one of three tabs and sends it along one of two routes, picked by the
 * Way value that Show receives. commitData decides by the clock of the device whether a contact is
 * needed and lays out the frames to match. send checks the message first, then the contact, and
 * stops at the first check that fails with an alert. On the game route the answer comes back as
 * PersonalPlayerEvent with 2, which closes the popup and thanks the player.
 */
import { box, caption, dialog, textInput } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { dialogPaper, ground, inputField, mainButton, plainButton, tabs } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { isContact } from './contactRules';

/** Who takes the feedback: the user centre before the player is in the game, the game server afterwards. */
export const Way = { login: 1, game: 2 } as const;

/** While nobody is there to answer, the player has to say how to be reached. */
const isNight = (hour: number): boolean => hour >= 19 || hour <= 6;

/** What the player wants to tell those who run the game. */
export class PersonalFeedbackPopup extends popup(
  viewOf(
    dialog(
      'PersonalFeedbackPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('personal_fkyj'), width: 580, height: 650 },
        tabs('Tab', ['建议', '错误反馈', '疑问或其他问题'], { left: 30, top: 88, width: 170, pitch: 175 }),
        box(
          'DescFrame',
          { left: 40, right: 40, top: 152, height: 350 },
          ground('input'),
          textInput('YjText', {
            left: 16,
            right: 16,
            top: 14,
            bottom: 14,
            multiline: true,
            prompt: caption('personal_qsrwt'),
          }),
        ),
        box(
          'InfoFrame',
          { left: 40, right: 40, top: 456, height: 56 },
          inputField('InfoText', {
            left: 0,
            right: 0,
            top: 0,
            bottom: 0,
            height: 56,
            fontSize: 20,
            prompt: '请输入联系方式（QQ、手机）以便更快可以通知您',
          }),
        ),
        plainButton('No', '取消', { centerX: -110, bottom: 34 }),
        mainButton('Yes', '确定', { centerX: 110, bottom: 34 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'No'], outlasts: true },
) {
  static Show = (way: number) => PersonalFeedbackPopup.open(way);
  declare Data: number;
  /**
   * Settled in commitData and read in send, so the field on screen and the demand made of the
   * player agree even if the hour changes while the popup is open.
   */
  #needsContact = false;

  override initEvent(): void {
    // The first tab is picked before the handler is attached; from then on a change of tab empties
    // the message.
    this.Tab.show(0);
    this.Tab.selectHandler = () => (this.YjText.text = '');
    this.Yes.addEventListener('click', this, this.send);
    this.hear(GlobalModel.instance, 'PersonalPlayerEvent', (change) => {
      if (change === 2) this.yesEvent();
    });
  }

  override commitData(): void {
    // The local hour counts: 18 and 7 need no contact, 19 and 6 do.
    this.#needsContact = isNight(new Date().getHours());
    // The frame starts at 152, so with a height of 290 it ends at 442, above InfoFrame at 456;
    // with 350 it would reach 502 and cover it.
    this.DescFrame.height = this.#needsContact ? 290 : 350;
    this.InfoFrame.visible = this.#needsContact;
  }

  protected send(): void {
    const words = this.YjText.text;
    // Blanks alone count as no message, and so does the prompt itself if it stands in the field as
    // text.
    if (!words.trim() || words === text('personal_qsrwt'))
      return void LabelAlert.Show(text('personal_qsrwt'));
    // By day the hidden field is ignored, whatever it may still hold.
    const contact = this.#needsContact ? this.InfoText.text : '';
    if (this.#needsContact && !contact) return void LabelAlert.Show(text('personal_info'));
    if (this.#needsContact && !isContact(contact)) return void LabelAlert.Show(text('personal_infotrue'));

    const kind = this.Tab.selectedIndex;
    const login = ModuleManager.getModelByName('Login');
    if (this.Data === Way.game) GlobalModel.instance.doPlayerFeed(kind, words, contact);
    else if (this.Data === Way.login) login?.doFeedback(login.channelData.serverId, kind, words, contact);
  }

  /** The game server has taken it. */
  protected yesEvent(): void {
    this.hide();
    LabelAlert.Show(text('personal_fkcg'));
  }
}
