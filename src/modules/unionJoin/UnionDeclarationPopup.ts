/*
 * Shows a guild's declaration and takes a new text from those who may write it. Show() opens the
 * popup with a Declaration, commitData() chooses between writing and reading, and confirm() checks
 * the text and passes it to `done`. Nothing is sent from here; that is up to the caller.
 */
import { box, caption, dialog, textInput } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { dialogPaper, ground, mainButton, paperText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';

/**
 * Both bounds are allowed lengths themselves, so 2 and 50 pass and 1 and 51 don't.
 */
const [SHORTEST, LONGEST] = [2, 50];
/** The place in a guild of those who only read. */
const MEMBER = 3;

interface Declaration {
  text: string;
  isEditable: boolean;
  done: (text: string) => void;
}

/** What a guild says of itself; those who lead it can write it anew. */
export class UnionDeclarationPopup extends popup(
  viewOf(
    dialog(
      'UnionDeclarationPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'UnionBox',
        { title: caption('union_xgxy') },
        paperText('UnionText', { text: caption('union_lianmxuanyan'), left: 44, top: 92 }),
        box(
          '',
          { left: 44, right: 44, top: 130, height: 170 },
          ground('input'),
          textInput('UnionInput', {
            left: 16,
            right: 16,
            top: 12,
            bottom: 12,
            multiline: true,
            prompt: '请输入联盟宣示',
            maxLength: LONGEST,
          }),
        ),
        mainButton('BtnYes', caption('union_scrqd'), { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { outlasts: true },
) {
  /** `done` gets the new text. Whoever has opened it first goes on. */
  static Show(done: (text: string) => void, text = '', isEditable = true): void {
    if (!UnionDeclarationPopup.current()) UnionDeclarationPopup.open({ done, text, isEditable });
  }
  declare Data: Declaration;

  override initEvent(): void {
    this.BtnYes.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    // Both have to agree: a plain member only reads, even if the caller has passed isEditable as
    // true.
    const canWrite = this.Data.isEditable && DataManager.userValue.family_place !== MEMBER;
    this.Title.text = text(canWrite ? 'union_xgxy' : 'union_ckgg');
    this.UnionInput.text = this.Data.text;
    this.UnionInput.tappable = canWrite;
    this.BtnYes.visible = canWrite;
    // Without the button at the bottom the paper gets by with 86 less.
    this.UnionBox.height = canWrite ? 420 : 334;
  }

  protected confirm(): void {
    const written = this.UnionInput.text;
    const { length } = written;
    // Comes before the length check, so a text of one character that was left as it is gets the
    // message for an unchanged text. Each failed check keeps the popup open with what was written.
    if (written === this.Data.text) LabelAlert.Show(text('union_zxwbwbd'));
    else if (length < SHORTEST || length > LONGEST) LabelAlert.Show(text('union_zxwsrwzsl'));
    else if (!StringHelper.isCompareStr(written)) LabelAlert.Show(text('union_znywzwsz'));
    else {
      this.hide();
      this.Data.done(written);
    }
  }
}
