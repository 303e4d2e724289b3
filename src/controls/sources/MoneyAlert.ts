/*
 * Tells a player who is short of the paid currency what recharging would bring. On opening,
 * commitData reads the player's level and points and looks up the row of the next level. If there
 * is one, the dialog shows the missing amount and that level's gifts; at the highest level a plain
 * sentence takes their place. The charge button appears only where payments are on, and the
 * frame's height follows from both choices.
 */
import { caption, dialog, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { goTo } from '../goTo';
import { GoodsItemRender } from '../items/GoodsItemRender';
import { dialogPaper, heading, mainButton, numberText, paperText, softText } from '../kit';
import { popup } from '../Popup';

const GIFTS_IN_VIEW = 4;

/** The paid currency does not suffice: what recharging would bring. */
export class MoneyAlert extends popup(
  viewOf(
    dialog(
      'MoneyAlert',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('common_notenoughdiamondlabel'), close: 'BtnClose' },
        hbox(
          'Tips1',
          { centerX: 0, top: 96, gap: 4, align: 'middle' },
          softText('Label1', { text: caption('common_curviplevellabel'), fontSize: 22 }),
          numberText('LblVip1'),
        ),
        hbox(
          'Tips2',
          { centerX: 0, top: 134, gap: 6, align: 'middle' },
          paperText('Label2', { text: caption('common_rechargelabel') }),
          numberText('ReChargeNum'),
          paperText('Label3', { text: caption('common_willbecomelabel') }),
          numberText('LblVip2'),
        ),
        paperText('Label5', { text: '您的元宝不足，是否前往充值', centerX: 0, top: 134 }),
        hbox(
          'Tips3',
          { centerX: 0, top: 184, gap: 6, align: 'middle' },
          heading('LblVip3'),
          heading('Label4', { text: caption('common_honorablebaglabel') }),
        ),
        list('RewardList', { itemRender: GoodsItemRender, vertical: false, centerX: 0, top: 222, gapX: 14 }),
        mainButton('BtnCharge', caption('common_gochargelabel'), { centerX: 0, bottom: 30, width: 220 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['BtnClose'] },
) {
  static Show = () => MoneyAlert.open();

  override initEvent(): void {
    this.BtnCharge.addEventListener('click', this, this.recharge);
  }

  override commitData(): void {
    const { vip, vip_point } = DataManager.userValue;
    const next = DataManager.getJsonItem('JsonVipLevelup', vip + 1);
    this.LblVip1.text = nameOf(vip);
    // Tips2 and Label5 share the top 134, so exactly one of them may be visible.
    for (const node of [this.Tips2, this.Tips3, this.RewardList]) node.visible = next !== undefined;
    this.Label5.visible = !next;
    if (next) {
      // With 1980 points needed and 1200 held, 780 are missing.
      const missing = StringHelper.formatNumber7(next.need_charge - vip_point);
      this.ReChargeNum.text = `${missing}${DataManager.GetLanguage('common_goldlabel')}`;
      this.LblVip2.text = this.LblVip3.text = nameOf(vip + 1);
      const gifts = ResourceHelper.itemStrToValue(next.rewards_desc) ?? [];
      // Two gifts make two columns, while six make four and the list clips the rest.
      this.RewardList.repeatX = Math.min(gifts.length, GIFTS_IN_VIEW);
      this.RewardList.clips = gifts.length > GIFTS_IN_VIEW;
      this.RewardList.array = gifts;
      // Begins at the first gift again, wherever the list was scrolled before.
      this.RewardList.scrollTo(0);
    }
    this.BtnCharge.visible = GameConfig.isPay;
    // With a next level and payments the frame is 346 + 106 = 452 high; with neither it is 184 +
    // 24 = 208.
    this.Box.height = (next ? 346 : 184) + (GameConfig.isPay ? 106 : 24);
  }

  /**
   * BtnCharge is not listed in closedBy, so the dialog has to hide itself before the recharge
   * screen is opened.
   */
  protected recharge(): void {
    this.hide();
    goTo('RechargePopup');
  }
}

/**
 * A level without a row gives an empty name instead of failing.
 */
const nameOf = (vip: number): string =>
  StringHelper.unicodeDecode(DataManager.getJsonItem('JsonVipLevelup', vip)?.display_name ?? '');
