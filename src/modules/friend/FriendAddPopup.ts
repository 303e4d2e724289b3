/*
 * Shows players who could become friends, either recommended or found by name. Taps only send
 * requests through the friend model; the replies change its candidates, and its changed event
 * makes the popup draw again. The search itself is a separate function, so that another screen can
 * use it with its own input field.
 */
import { dialogPaper, inputField, paperText, plainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { keepAsking, popup } from '#controls/Popup';
import { TapGuard } from '#controls/TapGuard';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import type { FriendModel } from './FriendModel';
import { FriendAddListItemRender, friendModel } from './rows';

/** Finds players by name or offers some; the friends' screen has the same on a tab. */
export class FriendAddPopup extends popup(
  viewOf(
    dialog(
      'FriendAddPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '添加好友', width: 600, height: 660 },
        inputField('NameInput', { left: 26, top: 84, width: 400, height: 56, prompt: '输入玩家名字' }),
        plainButton('Lookup', '查找', { right: 26, top: 83, width: 130, height: 58 }),
        softText('RecommendFriend', { left: 30, top: 154 }),
        list('RecommendFriendList', {
          itemRender: FriendAddListItemRender,
          repeatX: 1,
          gapY: 6,
          scale: 0.9,
          left: 37,
          top: 186,
          width: 584,
          height: 410,
        }),
        softText('None', { centerX: 0, centerY: 20, fontSize: 24 }),
        box(
          'FriendNumFrame',
          { left: 30, right: 30, bottom: 22, height: 58 },
          paperText('FriendNum', { left: 0, centerY: 0 }),
          plainButton('Refresh', '换一批', { right: 0, centerY: 0, width: 150 }),
        ),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => FriendAddPopup.open();
  #model = friendModel()!;

  override initEvent(): void {
    this.Lookup.addEventListener('click', this, this.search);
    this.Refresh.addEventListener('click', this, this.recommend);
    this.hear(this.#model, 'changed', this.commitData);
    // Friends are asked for as well, since the footer counts them and the model leaves them out of
    // the recommendations by the list it holds at that time.
    keepAsking(this, () => {
      this.#model.doGetFriend();
      this.recommend();
    });
  }

  override commitData(): void {
    const { candidates, friendInfo } = this.#model;
    this.RecommendFriendList.array = candidates ?? [];
    // Undefined means that no answer has come yet, so the text for an empty result waits for a
    // list that really has no entries.
    this.None.text = candidates?.length === 0 ? text('friend_nonerecommand') : '';
    const { values = [], numMax = 0 } = friendInfo ?? {};
    this.FriendNum.text = `${text('friend_friendnum')}${values.length}/${numMax}`;
  }

  protected recommend(): void {
    this.RecommendFriend.text = '推荐好友';
    this.#model.doGetFriendRecommand();
  }
  protected search(): void {
    // The heading goes only when a search was really sent; after an empty name the recommendations
    // stay, and so does their heading.
    if (lookUp(this.NameInput, this.#model)) this.RecommendFriend.text = '';
  }
}

/** The second of two hasty taps finds the field empty. */
const guard = new TapGuard();

/** Searches for the typed name; false when there is none. */
export function lookUp(input: { text: string }, model: FriendModel): boolean {
  // A tap that the guard turns away also gives false, but leaves the field as it is and shows no
  // alert. All callers share this one guard.
  if (!guard.pass()) return false;
  const name = input.text.trim();
  // Emptied even when only spaces were typed; the trimmed name has been kept above.
  input.text = '';
  if (name) model.doGetFriendSearch(name);
  else LabelAlert.Show(text('friend_notnull'));
  return name !== '';
}
