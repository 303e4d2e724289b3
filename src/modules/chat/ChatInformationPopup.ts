/*
 * Shows a player's name, level and power with four buttons: look at the lineup, ask for
 * friendship, report, and talk in private. The popup keeps no state besides the player it was
 * opened with, and each button passes that player or the id on to another popup or model. Looking
 * and talking close it first; the other two leave it open.
 */
import { ReportPopup } from '#controls/dialogs/ReportPopup';
import { offerFriendship } from '#controls/friendship';
import { dialogPaper, heading, mainButton, paperText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import type { RoleValue } from '#data/messages/common';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';

/** Who has written, and what the player can do about them. */
export class ChatInformationPopup extends popup(
  viewOf(
    dialog(
      'ChatInformationPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('chat_playinformation'), height: 360 },
        heading('Name', { fontSize: 28, centerX: 0, top: 88 }),
        paperText('Level', { left: 60, top: 140 }),
        paperText('Effectiveness', { right: 60, top: 140 }),
        plainButton('See', caption('chat_see'), { centerX: -110, top: 188, width: 200 }),
        plainButton('AddFriend', '', { centerX: 110, top: 188, width: 200 }),
        plainButton('Report', caption('chat_report'), { centerX: -110, top: 264, width: 200 }),
        mainButton('PrivateChat', caption('chat_privatechat'), { centerX: 110, top: 264, width: 200 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (player: RoleValue) => ChatInformationPopup.open(player);
  declare Data: RoleValue;

  override initEvent(): void {
    this.See.addEventListener('click', this, this.see);
    this.AddFriend.addEventListener('click', this, this.addFriend);
    this.PrivateChat.addEventListener('click', this, this.talk);
    // The id is read at the click, so the report concerns whoever is shown then.
    this.Report.addEventListener('click', this, () => ReportPopup.Show(this.Data.id));
    // Once a friend request has gone through, everything is drawn again, which brings the
    // AddFriend button up to date through offerFriendship.
    this.hear(GlobalModel.instance, 'getFriendApplyUpSuccessEvent', this.commitData);
  }

  override commitData(): void {
    const { id, nickname = '', level, battleNum = 0 } = this.Data;
    this.Name.text = nickname;
    this.Level.text = text('chat_level') + level;
    this.Effectiveness.text = text('chat_effectiveness') + StringHelper.formatNumber(battleNum);
    // The layout gives this button no caption; it is handed to offerFriendship together with the
    // player's id. The result is not awaited, so the labels above are set without waiting for it.
    void offerFriendship(this.AddFriend, id);
  }

  protected see(): void {
    this.hide();
    void showPopup('LineupPreView', this.Data.id, this.Data.nickname);
  }

  protected addFriend(): void {
    // The login data holds the server as a string, so it is parsed before the comparison: '12'
    // matches 12. If it is missing, parsing gives NaN, which equals nothing, and the player reads
    // that friends must be on the same server.
    const own = ModuleManager.getModelByName('Login')?.channelData.serverId;
    if (Number.parseInt(own ?? '') === this.Data.serverId) GlobalModel.instance.doGetFriendAdd(this.Data.id);
    else LabelAlert.Show(text('chat_differentserverfriend'));
  }

  protected talk(): void {
    this.hide();
    // The chat model finds or adds a tab for this player, makes them the partner of the next line
    // and turns to the private place.
    ModuleManager.getModelByName('Chat')?.chatPrivate(this.Data);
  }
}
