/*
 * Shows one confirmation dialog for two questions, deleting a friend or blocking a player. The
 * caller hands over the question and the player, commitData picks the wording, and confirm sends
 * the matching request. Blocking goes through the global model, while deleting goes through the
 * friend module's model.
 */
import { dialogPaper, mainButton, paperText, plainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { RoleValue } from '#data/messages/common';
import { caption, dialog } from '#engine/layout';
import { storage } from '#engine/Storage';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { FriendModel } from './FriendModel';

/**
 * The values tell the two questions apart in commitData and confirm.
 */
export const Question = { delete: 1, block: 2 } as const;
type Question = (typeof Question)[keyof typeof Question];

/** A friend, or a player who is none. */
interface About {
  /**
   * All three are optional, since a row from a list is passed as it is. Without a role nothing is
   * sent, and a missing pid or fid is sent as -1.
   */
  role?: RoleValue;
  pid?: number;
  fid?: number;
}

/** Asks before a friend is deleted or a player is blocked. */
export class FriendTipPopup extends popup(
  viewOf(
    dialog(
      'FriendTipPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '提示', height: 300 },
        paperText('TxtLabel', { left: 44, right: 44, top: 96, wrap: true, align: 'center', leading: 8 }),
        plainButton('Cancel', caption('friend_cancel'), { centerX: -110, bottom: 34 }),
        mainButton('Confirm', caption('friend_confirm'), { centerX: 110, bottom: 34 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Cancel'] },
) {
  static Show = (question: Question, about: About) => FriendTipPopup.open({ question, about });
  declare Data: { question: Question; about: About };

  override initEvent(): void {
    this.Confirm.addEventListener('click', this, this.confirm);
  }

  override commitData(): void {
    const { question, about } = this.Data;
    this.TxtLabel.text = text(
      question === Question.delete ? 'friend_deletefriendtips' : 'friend_confrontationtips',
      about.role?.nickname,
    );
  }

  protected confirm(): void {
    const { question, about } = this.Data;
    const { role, pid = -1, fid = -1 } = about;
    // Hiding comes before the check of the role, so the dialog closes even when there is nobody to
    // act on.
    this.hide();
    if (!role) return;
    // Blocking returns here, so the stored chat below is removed only after a deletion.
    if (question === Question.block) return GlobalModel.instance.doAddPlayerBlack(role.id, pid, fid);
    // The model is looked up by name at the moment of the tap, and no request is sent if the
    // module is not there.
    const model = ModuleManager.getModuleByName('Friend')?.model as FriendModel | undefined;
    model?.doGetFriendDelete(pid, role.id, fid);
    // What was said with them may have been kept on the device.
    storage.removeItem(`chat_${role.id}${DataManager.userValue.id}`);
  }
}
