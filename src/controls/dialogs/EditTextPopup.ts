/*
 * Lets the player write a text and hands it to the callback of the question that opened the
 * dialog. commitData takes title and label from the question and empties the input. The confirm
 * button then checks the length: a wrong one gives an alert and leaves the dialog open, a right
 * one hides it and calls done.
 */
import { box, dialog, textInput } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { dialogPaper, ground, mainButton, paperText } from '../kit';
import { LabelAlert } from '../LabelAlert';
import { popup } from '../Popup';
import { showTitle } from '../titles';

/**
 * Compared with String.length, which counts UTF-16 units, so a character outside the basic plane,
 * such as most emoji, counts as two.
 */
const LONGEST = 50;

interface Question {
  title?: string;
  /** Says what to write. */
  label?: string;
  done: (text: string) => void;
}

/** Asks for a text of several lines. */
export class EditTextPopup extends popup(
  viewOf(
    dialog(
      'EditTextPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'UnionBox',
        { title: '修改宣言', height: 420 },
        paperText('UnionText', { text: '公会宣言：', left: 44, top: 92 }),
        box(
          '',
          { left: 44, right: 44, top: 130, height: 160 },
          ground('input'),
          textInput('UnionInput', {
            left: 16,
            right: 16,
            top: 12,
            bottom: 12,
            multiline: true,
            prompt: '请输入内容',
          }),
        ),
        mainButton('BtnYes', '确定', { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { closing: false, outlasts: true },
) {
  /** Whoever asked first gets the text. */
  static Show(question: Question): void {
    // A question that comes while another is open is dropped, not queued, and its done is not
    // called.
    if (!EditTextPopup.current()) EditTextPopup.open(question);
  }
  declare Data: Question;

  override initEvent(): void {
    this.BtnYes.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { title = '', label = '' } = this.Data;
    showTitle(this.Title, title);
    this.UnionText.text = label;
    this.UnionInput.text = '';
  }

  protected confirm(): void {
    const { text } = this.UnionInput;
    if (!text) LabelAlert.Show(DataManager.GetLanguage('union_zxwbwbd'));
    else if (text.length > LONGEST) LabelAlert.Show(DataManager.GetLanguage('请输入1~50字'));
    else {
      this.hide();
      this.Data.done(text);
    }
  }
}
