/*
 * Shows a friend's card and offers a chat, a report, a block, a look at the lineup and a fight. It
 * opens with the little that the friends' list knows, and draws again when the full card has
 * arrived. Everything the buttons do needs that full card, so each action fetches it at the moment
 * of the tap and does nothing without it.
 */
import { openPrivateChat } from '#controls/contact';
import { ReportPopup } from '#controls/dialogs/ReportPopup';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { mainButton, plainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { cardOf, drawCard, playerCard } from '#controls/playerCard';
import type { RoleValue } from '#data/messages/common';
import type { FriendValue } from '#data/messages/modules/friend';
import type { HeroSelectData } from '#data/selection';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { BattleHelper } from '#helpers/BattleHelper';
import { StringHelper } from '#helpers/StringHelper';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { FriendTipPopup, Question } from './FriendTipPopup';

const half = { width: 200 } as const;

/** A friend's card, and all that the player can do with them. */
export class FriendInformatioPopup extends popup(
  viewOf(
    dialog(
      'FriendInformatioPopup',
      { width: 640, height: 1136 },
      playerCard(
        plainButton('See', '查看阵容', { ...half, centerX: -110, top: 320 }),
        plainButton('Chat', caption('friend_chat'), { ...half, centerX: 110, top: 320 }),
        plainButton('Report', caption('friend_report'), { width: 120, centerX: -150, top: 398 }),
        plainButton('Shield', caption('friend_shield'), { width: 120, centerX: -20, top: 398 }),
        mainButton('Confrontation', caption('friend_confrontation'), { width: 160, centerX: 130, top: 398 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (friend: FriendValue) => FriendInformatioPopup.open(friend);
  /**
   * Only narrows the type; declare creates no field, so the value that the base class holds isn't
   * overwritten.
   */
  declare Data: FriendValue;

  override initEvent(): void {
    // The event may be about another player. Drawing again does no harm then, since the card is
    // looked up by this friend's id.
    this.hear(GlobalModel.instance, 'GetCheckPlayerSimpleSuccessEvent', this.commitData);
    this.Report.addEventListener('click', this, () => this.#do((card) => ReportPopup.Show(card.id)));
    this.See.addEventListener('click', this, () =>
      this.#do((card) => showPopup('LineupPreView', card.id, card.nickname)),
    );
    this.Shield.addEventListener('click', this, () =>
      this.#do((role) => (this.hide(), FriendTipPopup.Show(Question.block, { role }))),
    );
    this.Chat.addEventListener('click', this, () => this.#do((card) => (this.hide(), openPrivateChat(card))));
    this.Confrontation.addEventListener('click', this, this.challenge);
  }

  override commitData(): void {
    const { role } = this.Data;
    const card = this.#card;
    // Until the card is there, the role from the friends' list fills the popup and the buttons
    // stay disabled.
    const shown = card ?? role;
    for (const button of [this.See, this.Chat, this.Report, this.Shield, this.Confrontation])
      button.disabled = !card;
    // Without a role or a level the entry for 0 is used.
    const vip = DataManager.getJson('JsonVipLevelup')[shown?.vip ?? 0];
    this.VIP.text = StringHelper.unicodeDecode(vip?.display_name);
    drawCard(this, card, shown);
  }

  /** The friend's card, once the server has sent it. */
  get #card(): RoleValue | undefined {
    return cardOf(this.Data.role?.id);
  }

  /**
   * Passes the card on as a definite value, so the actions above needn't check for it themselves.
   */
  #do(act: (card: RoleValue) => unknown): void {
    if (this.#card) act(this.#card);
  }

  protected challenge(): void {
    // The popup goes along with the method, because fight reads private members and needs this
    // popup as its receiver.
    HeroFightSelectPopup.Show(this, this.fight);
  }
  protected fight(heroes: HeroSelectData[]): void {
    const card = this.#card;
    // Looked up again, since choosing heroes takes time and the card from before isn't carried
    // along.
    if (!card) return;
    GlobalModel.instance.doPlayerBattle(card.id, BattleHelper.getFightHeroListStr(heroes));
    this.hide();
    // The contact window would otherwise stay open over the fight; when its module isn't there,
    // undefined is passed.
    CustomPopUpManager.removePopUp(ModuleManager.getModuleByName('Contact')?.view);
  }
}
