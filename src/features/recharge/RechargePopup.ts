/*
 * Lists the amounts of gold on sale and shows how many points the player has toward the next VIP
 * level. Picking a tier sends its id and price to GlobalModel and draws nothing by itself. The
 * redraw follows when GlobalModel fires rechargeTaken or monthlyBuyCard: both run commitData,
 * which reads the table and the player's values afresh.
 */
import type { TableRow } from '#data/content';
import { caption, dialog, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { dialogPaper, goldBar, numberText, plainButton, softText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { RechargePopupRender } from './RechargePopupRender';
import { vipName, vipProgress } from '#helpers/vip';

/** Sells gold for money, and shows how far the player is from the next VIP level. */
export class RechargePopup extends popup(
  viewOf(
    dialog(
      'RechargePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '充值', width: 580, height: 636, close: 'BtnClose' },
        hbox(
          '',
          { left: 34, top: 84, height: 34, gap: 8, align: 'middle' },
          softText('dqdj', { text: caption('recharge_dqdj') }),
          numberText('VIP', { fontSize: 26 }),
        ),
        goldBar('vipjdt', { left: 34, top: 126, width: 330 }),
        softText('vipnum', { left: 34, top: 94, width: 330, align: 'right', fontSize: 18 }),
        softText('vipText', { left: 34, top: 160 }),
        plainButton('VIPPrivilege', 'VIP特权', { right: 30, top: 96, width: 150, height: 60 }),
        list('RechargeList', {
          itemRender: RechargePopupRender,
          repeatX: 3,
          gapX: 8,
          gapY: 10,
          left: 26,
          right: 26,
          top: 204,
          bottom: 34,
        }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => RechargePopup.open();

  override initEvent(): void {
    onPick(this.RechargeList, this, (tier) => this.buy(tier as TableRow<'JsonCharge'>));
    // Hides before the other popup is shown. VIPPrivilegePopup has a button that leads back here,
    // so the two take turns instead of piling up.
    this.VIPPrivilege.addEventListener('click', this, () => {
      this.hide();
      void showPopup('VIPPrivilegePopup');
    });
    this.hear(GlobalModel.instance, 'rechargeTaken', this.commitData);
    this.hear(GlobalModel.instance, 'monthlyBuyCard', this.commitData);
  }

  override commitData(): void {
    const { points, needed, next } = vipProgress();
    // Keeps the rows whose is_month is 0, cheapest first. The order of the table's keys doesn't
    // matter to the screen.
    this.RechargeList.array = Object.values(DataManager.getJson('JsonCharge'))
      .filter(({ is_month }) => is_month === 0)
      .toSorted((one, other) => one.price - other.price);
    this.VIP.text = vipName(DataManager.userValue.vip);
    // Caps the bar: 120 points of 100 would give 1.2 and are drawn as 1, while the label still
    // reads 120/100.
    this.vipjdt.value = Math.min(points / needed, 1);
    this.vipnum.text = `${points}/${needed}`;
    // With 30 points of 100 the sentence names 70 as missing. Without a next level there is
    // nothing to subtract, so a fixed text stands instead.
    this.vipText.text = next ? text('recharge_nvip', needed - points, next) : text('recharge_topvip');
  }

  protected buy({ id, price }: TableRow<'JsonCharge'>): void {
    GlobalModel.instance.doRecharge(id, price, 0);
  }
}
