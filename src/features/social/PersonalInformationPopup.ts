/*
 * Shows another player's card with buttons to visit, report, befriend or chat. Show sends the
 * question and opens the popup at once with the player's id as Data, so the first draw may find no
 * card. When the answer is announced, commitData looks the card up by that id and enables the
 * buttons.
 */
import type { RoleValue } from '#data/messages/common';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { vipBadge } from '#helpers/vip';
import { GlobalModel } from '#managers/GlobalModel';
import { openPrivateChat } from '#controls/contact';
import { ReportPopup } from '#controls/dialogs/ReportPopup';
import { offerFriendship } from '#controls/friendship';
import { mainButton, plainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { cardOf, drawCard, playerCard } from '#controls/playerCard';

const half = { width: 200 } as const;

/** The card of any other player. */
export class PersonalInformationPopup extends popup(
  viewOf(
    dialog(
      'PersonalInformationPopup',
      { width: 640, height: 1136 },
      playerCard(
        plainButton('PersonalSpace', '个人空间', { ...half, centerX: -110, top: 320 }),
        plainButton('Report', caption('friend_report'), { ...half, centerX: 110, top: 320 }),
        plainButton('AddFriend', caption('friend_addfriend'), { ...half, centerX: -110, top: 398 }),
        mainButton('Chat', caption('friend_chat'), { ...half, centerX: 110, top: 398 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /** Asks for the player; until the answer is there the card is empty and can do nothing. */
  static Show(characterId: number): PersonalInformationPopup {
    GlobalModel.instance.doCheckPlayerSimple(characterId);
    return PersonalInformationPopup.open(characterId);
  }
  declare Data: number;

  override initEvent(): void {
    const { instance } = GlobalModel;
    // The event's own values are not used: commitData looks up the card of its own Data, so an
    // answer about somebody else can't put a wrong player here.
    this.hear(instance, 'GetCheckPlayerSimpleSuccessEvent', this.commitData);
    this.hear(instance, 'getFriendApplyUpSuccessEvent', this.commitData);
    // The lineup and the chat take this popup's place, while a report or a friend request leaves
    // it open.
    this.PersonalSpace.addEventListener('click', this, () =>
      this.#do(({ id, nickname }) => (this.hide(), showPopup('LineupPreView', id, nickname))),
    );
    this.Report.addEventListener('click', this, () => this.#do(({ id }) => ReportPopup.Show(id)));
    this.AddFriend.addEventListener('click', this, () => this.#do(({ id }) => instance.doGetFriendAdd(id)));
    this.Chat.addEventListener('click', this, () => this.#do((card) => (this.hide(), openPrivateChat(card))));
  }

  override commitData(): void {
    const card = cardOf(this.Data);
    for (const button of [this.PersonalSpace, this.Report, this.AddFriend, this.Chat])
      button.disabled = !card;
    // Has to follow the loop above, which sets disabled on this button too and would overwrite a
    // state given earlier.
    if (card) void offerFriendship(this.AddFriend, card.id);
    drawCard(this, card);
    const vip = card?.vip ?? 0;
    this.VIP.text = vipBadge(vip);
    // Visibility depends on the card and not on the level, so a player at level 0 gets a badge as
    // well.
    this.VIP.visible = card !== undefined;
  }

  #do(act: (card: RoleValue) => unknown): void {
    // Looks the card up at the moment of the tap, since the listeners are set up once and Data may
    // name another player by then. Without a card the tap does nothing.
    const card = cardOf(this.Data);
    if (card) act(card);
  }
}
