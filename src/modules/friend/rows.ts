/*
 * Builds the rows of the four friend lists from one common shape: the player's name, time away and
 * strength on the left, buttons on the right. Each renderer fills the left part with drawPlayer
 * and wires its own buttons to the global model, the friend model or a dialog. Friends open the
 * friend card from their name, while the other three lists open the general player card. The rows
 * change no list themselves; they only send requests or open something.
 */
import { openPrivateChat } from '#controls/contact';
import { claimButton, colors, ground, heading, paperText, plainButton, softText } from '#controls/kit';
import { showPopup } from '#controls/popups';
import type { FriendSimpleValue, FriendValue } from '#data/messages/modules/friend';
import { box, caption, type Definition, type Group } from '#engine/layout';
import type { Label } from '#engine/Label';
import { type View, viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { FriendInformatioPopup } from './FriendInformatioPopup';
import type { FriendModel } from './FriendModel';
import { FriendTipPopup, Question } from './FriendTipPopup';

const HEIGHT = 92;
/**
 * Spread into the buttons of the rows first, so a single button can still override the width.
 */
const small = { width: 96, height: 54, labelSize: 20, centerY: 0 } as const;

/** A player on the left, and what can be done with them on the right. */
const row = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  ...children: C
) =>
  box(
    name,
    { width: 584, height: HEIGHT },
    ground('row'),
    heading('Name', { fontSize: 22, left: 18, top: 10, height: 34, valign: 'middle' }),
    softText('IfOnline', { fontSize: 18, left: 18, bottom: 14 }),
    paperText('BattleNum', { fontSize: 18, left: 164, bottom: 14 }),
    ...children,
  );

/**
 * Must run from the largest unit to the smallest, because seenText takes the first one that fits.
 * With seconds in front, each time away would be shown in seconds.
 */
const units = [
  [86_400, 'friend_day'],
  [3600, 'friend_hour'],
  [60, 'friend_minute'],
  [1, 'friend_second'],
] as const;

/** How long ago a player was in the game, in the largest unit that fits. */
export function seenText(seconds: number): string {
  // For 3599, a day and an hour are too long and 60 fits, so the result is 59 with the text for
  // minutes. For 0 no unit fits, which means that the player is in the game now.
  const unit = units.find(([length]) => seconds >= length);
  return unit ? Math.floor(seconds / unit[0]) + text(unit[1]) : text('friend_online');
}

/**
 * The parts that drawPlayer needs, so that it can serve all four renderers although their data
 * differ.
 */
interface Row {
  Data: Pick<FriendSimpleValue, 'online' | 'role'>;
  Name: Label;
  IfOnline: Label;
  BattleNum: Label;
}

/**
 * A missing role leaves the name blank and shows a strength of 0, so an incomplete entry still
 * draws.
 */
function drawPlayer({ Data: { online, role }, Name, IfOnline, BattleNum }: Row): void {
  Name.text = role?.nickname ?? '';
  IfOnline.text = seenText(online);
  // online counts the seconds since the player was there, so 0 is the good case and anything above
  // it gets the soft colour.
  IfOnline.color = online ? colors.paper.soft : colors.paper.good;
  BattleNum.text = text('friend_battlenum') + StringHelper.formatNumber(role?.battleNum ?? 0);
}

/** Who is no friend yet, or no more, shows the card that all players have. */
function introduce(row: Row & View): void {
  // Underlining shows that the name can be tapped, and both flags are set together.
  row.Name.underline = row.Name.tappable = true;
  // Data is read at the moment of the tap, so the card matches the player whom the row shows then,
  // not the one it had when it was wired.
  row.Name.addEventListener('click', row, () => {
    if (row.Data.role) void showPopup('PersonalInformationPopup', row.Data.role.id);
  });
}

/**
 * Looked up at each call instead of being kept. It is undefined while the module is not there, so
 * callers use "?." and a tap then does nothing.
 */
export const friendModel = (): FriendModel | undefined =>
  ModuleManager.getModuleByName('Friend')?.model as never;

/**
 * The row of a friend. Deleting and blocking only open the question dialog, which sends the
 * request after a confirmation, while the chat opens at once.
 */
export class FriendListItemRender extends viewOf(
  row(
    'FriendListItemRender',
    plainButton('Delete', '删除', { ...small, width: 80, right: 202 }),
    plainButton('Black', '拉黑', { ...small, width: 80, right: 116 }),
    claimButton('Chat', caption('friend_chat'), { ...small, right: 14 }),
  ),
) {
  declare Data: FriendValue;
  declare dataSource: FriendValue;

  override initEvent(): void {
    this.Name.underline = this.Name.tappable = true;
    this.Name.addEventListener('click', this, this.meet);
    // Without a role there is nobody to talk to, and the tap has no effect.
    this.Chat.addEventListener('click', this, () => this.Data.role && openPrivateChat(this.Data.role));
    this.Delete.addEventListener('click', this, () => FriendTipPopup.Show(Question.delete, this.Data));
    this.Black.addEventListener('click', this, () => FriendTipPopup.Show(Question.block, this.Data));
  }

  override commitData(): void {
    drawPlayer(this);
  }

  /**
   * Requests the player's details first and then opens the card with the data of the row, without
   * waiting for the answer.
   */
  protected meet(): void {
    if (!this.Data.role) return;
    GlobalModel.instance.doCheckPlayerSimple(this.Data.role.id);
    FriendInformatioPopup.Show(this.Data);
  }
}

/**
 * The row of a player who can be asked. Its button carries the state as well: free to ask, already
 * asked, or a friend already.
 */
export class FriendAddListItemRender extends viewOf(
  row(
    'FriendAddListItemRender',
    claimButton('AddFriend', caption('friend_addfriend'), { ...small, width: 130, right: 14 }),
  ),
) {
  declare Data: FriendSimpleValue;
  declare dataSource: FriendSimpleValue;

  override initEvent(): void {
    introduce(this);
    // Goes through the global model and not the friend model, and sends id 0 when the entry has no
    // role.
    this.AddFriend.addEventListener('click', this, () =>
      GlobalModel.instance.doGetFriendAdd(this.Data.role?.id ?? 0),
    );
  }

  override commitData(): void {
    drawPlayer(this);
    // Looked up at each drawing, so a player who has become a friend meanwhile is shown as one
    // after the next redraw.
    const isFriend = friendModel()?.isFriend(this.Data.role?.id ?? 0);
    const isAsked = this.Data.isAppling === 1;
    const asked = isAsked ? 'friend_waitagree' : 'friend_addfriend';
    // Being a friend wins over having been asked, so an accepted application does not go on
    // reading as waiting.
    this.AddFriend.label = text(isFriend ? 'friend_isfriend' : asked);
    // Either state locks the button, so the same player cannot be asked again from this row.
    this.AddFriend.disabled = isFriend || isAsked;
  }
}

/**
 * The row of somebody who has applied, with one button for each answer.
 */
export class FriendApplyListItemRender extends viewOf(
  row(
    'FriendApplyListItemRender',
    plainButton('Refuse', caption('friend_refuse'), { ...small, right: 124 }),
    claimButton('Agree', caption('friend_pass'), { ...small, right: 14 }),
  ),
) {
  declare Data: FriendValue;
  declare dataSource: FriendValue;

  override initEvent(): void {
    introduce(this);
    // Both answers name the application by fid, not by the id of the player.
    this.Agree.addEventListener('click', this, () => friendModel()?.doGetFriendApply(this.Data.fid));
    this.Refuse.addEventListener('click', this, () => friendModel()?.doGetFriendRefuse(this.Data.fid));
  }

  override commitData(): void {
    drawPlayer(this);
  }
}

/**
 * The row of a blocked player. Its only button lifts the block.
 */
export class FriendBlacklistListItemRender extends viewOf(
  row(
    'FriendBlacklistListItemRender',
    plainButton('Remove', caption('friend_remove'), { ...small, right: 14 }),
  ),
) {
  declare Data: FriendSimpleValue;
  declare dataSource: FriendSimpleValue;

  override initEvent(): void {
    introduce(this);
    // Here the id of the player is sent, unlike the answers to applications, which use fid. No
    // question is asked first.
    this.Remove.addEventListener('click', this, () =>
      friendModel()?.doGetFriendBlackRemove(this.Data.role?.id ?? 0),
    );
  }

  override commitData(): void {
    drawPlayer(this);
  }
}
