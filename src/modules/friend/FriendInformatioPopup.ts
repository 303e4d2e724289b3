import { openPrivateChat } from '#controls/contact';
import { ReportPopup } from '#controls/dialogs/ReportPopup';
import { HeroFightSelectPopup } from '#controls/HeroFightSelectPopup';
import { GoodsItemRender5 } from '#controls/items/lines';
import { dialogPaper, ground, heading, mainButton, paperText, plainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { type RoleValue, ResourceValue } from '#data/messages/common';
import type { FriendValue } from '#data/messages/modules/friend';
import { ResourceType } from '#data/ResourceType';
import type { HeroSelectData } from '#data/selection';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { BattleHelper } from '#helpers/BattleHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { FriendTipPopup, Question } from './FriendTipPopup';

const half = { width: 200 } as const;

/** A friend's card, and all that the player can do with them. */
export class FriendInformatioPopup extends popup(
  viewOf(
    dialog(
      'FriendInformatioPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '个人信息', height: 496 },
        heading('Name', { fontSize: 28, left: 44, top: 88 }),
        paperText('VIP', { right: 44, top: 94 }),
        paperText('Rank', { left: 44, top: 138 }),
        paperText('Guild', { left: 300, top: 138 }),
        paperText('BattleNum', { left: 44, top: 174 }),
        softText('', { text: '当前阵容', left: 44, top: 216 }),
        box(
          '',
          { left: 36, right: 36, top: 246, height: 56 },
          ground('hollow'),
          list('HeroList', {
            ...{ left: 12, right: 12, top: 8, height: 40, gapX: 12 },
            ...{ itemRender: GoodsItemRender5, repeatY: 1, vertical: false },
          }),
        ),
        box(
          'BottomFrame',
          { left: 0, right: 0, top: 320, height: 200 },
          plainButton('See', '查看阵容', { ...half, centerX: -110, top: 0 }),
          plainButton('Chat', caption('friend_chat'), { ...half, centerX: 110, top: 0 }),
          plainButton('Report', caption('friend_report'), { width: 120, centerX: -150, top: 84 }),
          plainButton('Shield', caption('friend_shield'), { width: 120, centerX: -20, top: 84 }),
          mainButton('Confrontation', caption('friend_confrontation'), { width: 160, centerX: 130, top: 84 }),
        ),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (friend: FriendValue) => FriendInformatioPopup.open(friend);
  declare Data: FriendValue;

  override initEvent(): void {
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
    const shown = card ?? role;
    for (const button of [this.See, this.Chat, this.Report, this.Shield, this.Confrontation])
      button.disabled = !card;
    this.Name.text = shown?.nickname ?? '';
    const vip = DataManager.getJson('JsonVipLevelup')[shown?.vip ?? 0];
    this.VIP.text = StringHelper.unicodeDecode(vip?.display_name);
    const rank = DataManager.getJson('JsonRankMatchLevel')[card?.familyPlace ?? 0];
    this.Rank.text =
      text('friend_rank') + (rank ? StringHelper.unicodeDecode(rank.name) : text('friend_none'));
    this.Guild.text = text('friend_guild') + text('friend_none');
    this.BattleNum.text = text('friend_battlenum') + StringHelper.formatNumber(shown?.battleNum ?? 0);
    const heroes = (card && GlobalModel.instance.playerSimple?.heros) || [];
    this.HeroList.array = heroes.map(
      ({ heroValue }) => new ResourceValue({ bid: ResourceType.HeroBid, id: heroValue?.id, num: 1 }),
    );
  }

  /** The friend's card, once the server has sent it. */
  get #card(): RoleValue | undefined {
    const role = GlobalModel.instance.playerSimple?.role;
    return role?.id === this.Data.role?.id ? role : undefined;
  }

  #do(act: (card: RoleValue) => unknown): void {
    if (this.#card) act(this.#card);
  }

  protected challenge(): void {
    HeroFightSelectPopup.Show(LayerManager.modal, this, this.fight);
  }
  protected fight(heroes: HeroSelectData[]): void {
    const card = this.#card;
    if (!card) return;
    GlobalModel.instance.doPlayerBattle(card.id, BattleHelper.getFightHeroListStr(heroes));
    this.hide();
    CustomPopUpManager.removePopUp(ModuleManager.getModuleByName('Contact')?.view);
  }
}
