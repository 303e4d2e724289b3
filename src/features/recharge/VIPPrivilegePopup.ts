/*
 * Shows the player's VIP progress above, and below it the rights and the gift of one chosen level.
 * The private level ties the lower part together: picking a tab changes it through turnTo, and the
 * table row, the gift and the marked tab are all looked up from it at each draw. Buying goes to
 * GlobalModel, and its success event brings the reward popup and a redraw.
 */
import type { ResourceValue } from '#data/messages/common';
import { box, caption, dialog, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ChipRender } from '#controls/ChipRender';
import { CustomAlert } from '#controls/CustomAlert';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import {
  dialogPaper,
  goldBar,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
  struckText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { hasGold } from '#controls/sources/UseItemAlert';
import { vipName, vipProgress } from '#helpers/vip';

/** The page of the shop that sells the gifts of VIP levels. */
const GIFTS = 11;

/** What each VIP level takes, what it brings, and the gift that it may buy once. */
export class VIPPrivilegePopup extends popup(
  viewOf(
    dialog(
      'VIPPrivilegePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('common_vipgiftlabel'), width: 580, height: 776, close: 'BtnClose' },
        hbox(
          '',
          { left: 34, top: 80, height: 34, gap: 10, align: 'middle' },
          numberText('VIP', { fontSize: 26 }),
          softText('Info'),
        ),
        goldBar('ProgressBarValue', { left: 34, top: 118, width: 360 }),
        softText('ProgressBarValueLabel', { left: 34, top: 136, width: 360, align: 'right', fontSize: 18 }),
        plainButton('Recharge', '充值', { right: 30, top: 96, width: 130, height: 58 }),
        list('VIPList', {
          itemRender: ChipRender,
          vertical: false,
          gapX: 8,
          left: 28,
          right: 28,
          top: 172,
          height: 48,
        }),
        box(
          '',
          { left: 28, right: 28, top: 232, height: 212 },
          ground('row'),
          heading('VIPPrivilege', { left: 20, top: 12 }),
          softText('CumulativeRecharge', { left: 20, top: 46 }),
          paperText('Rights', { left: 20, right: 20, top: 76 }),
        ),
        heading('PrivilegGift', { text: caption('commom_privilegegift'), centerX: 0, top: 460 }),
        list('RewardList', { itemRender: GoodsItemRender, vertical: false, centerX: 0, top: 500, gapX: 14 }),
        hbox(
          '',
          { centerX: 0, top: 626, height: 30, gap: 24, align: 'middle' },
          struckText('OriginalPrice'),
          numberText('Price', { fontSize: 24 }),
        ),
        mainButton('Buy', caption('shop_buy'), { centerX: 0, bottom: 34, width: 240 }),
        softText('BuyAlready', { text: caption('shop_alreadybuy'), centerX: 0, bottom: 56 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => VIPPrivilegePopup.open();
  /** The level that is looked at. */
  #level = 0;

  override initEvent(): void {
    const { instance } = GlobalModel;
    onPick(this.VIPList, this, (_tab, level) => this.turnTo(level));
    this.Buy.addEventListener('click', this, this.buy);
    this.Recharge.addEventListener('click', this, this.recharge);
    this.hear(instance, 'getBuyShopSuccess', this.onBought);
    // Asks for a new drawing without touching the level, so the player stays on the tab that was
    // being looked at.
    this.hear(instance, 'monthlyBuyCard', this.invalidNow);
  }

  /**
   * Opening starts at the player's own level, whichever one was looked at before.
   */
  override onOpened(): void {
    this.turnTo(DataManager.userValue.vip);
    // The level serves as a position here and as a row id in commitData. The ids of JsonVipLevelup
    // therefore have to run from 0 without gaps, so that level 3 is the fourth tab; otherwise the
    // list would scroll to a different tab than the marked one.
    this.VIPList.scrollToIndex(this.#level);
  }

  /**
   * The upper part describes the player and the lower part the chosen level, so the two differ as
   * soon as another tab is picked.
   */
  override commitData(): void {
    const { points, needed, next } = vipProgress();
    this.VIP.text = vipName(DataManager.userValue.vip);
    this.Info.text = next ? text('recharge_nvip', needed - points, next) : text('recharge_topvip');
    this.ProgressBarValue.value = Math.min(points / needed, 1);
    this.ProgressBarValueLabel.text = `${points}/${needed}`;
    // The tabs are built anew at each draw because the selected mark is part of their data; that
    // is how it follows the level.
    this.VIPList.array = Object.values(DataManager.getJson('JsonVipLevelup')).map(({ id }) => ({
      name: vipName(id),
      selected: id === this.#level,
    }));
    this.#drawLevel();
  }

  protected turnTo(level: number): void {
    this.#level = level;
    this.invalidNow();
  }

  protected buy(): void {
    // A level above the player's own isn't sold. At VIP 3, a tap on Buy for level 5 asks whether
    // to go and recharge, and only a yes leads there; for level 3 or below the purchase goes on.
    if (this.#level > DataManager.userValue.vip) {
      const done = (isSure: boolean): void => {
        if (isSure) this.recharge();
      };
      CustomAlert.Show({ text: 'VIP等级不足，是否跳转充值提升VIP等级？', cancel: '取消', done });
      return;
    }
    const gift = this.#gift;
    // The gift is found through the purchase_id of the row, so where there is a gift there is a
    // row. The request goes out only if hasGold agrees to the row's price.
    if (gift && hasGold(this.#row!.gold_cost)) GlobalModel.instance.doGetBuyShop(gift.id, 1, GIFTS);
  }

  /**
   * Serves both the Recharge button and a yes to the question in buy. Hiding comes first, as
   * RechargePopup can lead back here.
   */
  protected recharge(): void {
    this.hide();
    void showPopup('RechargePopup');
  }

  protected onBought(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('shop_buysuccess'), text('shop_getgoods'));
    // Draws again because bnum in the shop's data decides which of Buy and BuyAlready is seen.
    this.commitData();
  }

  get #row() {
    return DataManager.getJsonItem('JsonVipLevelup', this.#level);
  }
  /** The level's gift as the shop has it. */
  get #gift() {
    // Before shopInfo is there, or when it has no such page, this finds no gift, and buy then
    // sends nothing.
    const page = GlobalModel.instance.shopInfo?.find(({ type }) => type === GIFTS);
    return page?.items.find(({ id }) => id === this.#row?.purchase_id);
  }

  #drawLevel(): void {
    const row = this.#row;
    if (!row) return;
    const gold = (price: number): string => StringHelper.formatNumber(price) + text('shop_diamonds');
    this.VIPPrivilege.text = text('shop_vipprivilege', vipName(this.#level));
    this.CumulativeRecharge.text = text('shop_cumulativerecharge', row.need_charge);
    this.Rights.text = row.rewards_one;
    // A text that yields no rewards gives an empty list, which clears the gift of the level shown
    // before.
    this.RewardList.array = ResourceHelper.itemStrToValue(row.rewards_desc) ?? [];
    this.OriginalPrice.text = `${text('commom_originalpricelabel')}：${gold(row.gold_cost_ex)}`;
    this.Price.text = `${text('commom_pricelabel')}：${gold(row.gold_cost)}`;
    // A gift that the shop doesn't have can't be bought.
    this.Buy.visible = this.#gift?.bnum === 0;
    // A bnum of 0 shows Buy, and a bnum of 1 shows this text. Without a gift both tests fail, so
    // neither is seen.
    this.BuyAlready.visible = (this.#gift?.bnum ?? 0) > 0;
  }
}
