/*
 * Lists the packages of one activity and sells them by recharge. The string given to Show supplies
 * the ids for the request, and the answer is read from DataManager.straightPackageInfo. A delivery
 * marks the package in that same object and draws it again, so the list changes without another
 * request.
 */
import { Slot } from '#data/Slot';
import { box, caption, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { numberText, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { type StraightPackage, StraightPackageRender } from '#controls/StraightPackageRender';
import { pageLayout } from '#controls/window';

/**
 * The state written into a package once its delivery has been matched.
 */
const SOLD = 2;

/** Packages that are sold once each, for a time. */
export class StraightPackagePopup extends popup(
  viewOf(
    pageLayout(
      'StraightPackagePopup',
      { title: caption('common_straight') },
      hbox('', { centerX: 0, top: 84, height: 26 }, numberText('startTime', { fontSize: 20 })),
      softText('text', { centerX: 0, top: 114 }),
      box(
        '',
        { left: 18, right: 18, top: 150, bottom: 24 },
        list('AccList', { left: 0, right: 0, top: 0, bottom: 0, itemRender: StraightPackageRender, gapY: 8 }),
      ),
    ),
  ),
  asPage,
) {
  /** With the activity, its entry and its kind as "id|pid|isTotal". */
  static Show = (activity: string) => showPage(StraightPackagePopup, activity);
  declare Data: string;

  override initEvent(): void {
    hearCells(this.AccList, 'buy', this, this.buy);
    keepAsking(this, () => this.ask());
    this.hear(GlobalModel.instance, 'GAccpulistSuccess', this.draw);
    this.hear(GlobalModel.instance, 'rechargeTaken', this.ask);
    this.hear(GlobalModel.instance, 'monthlyBuyCard', this.onDelivered);
  }

  /** The player has seen what is on offer. */
  override commitData(): void {
    // The mark is cleared when it stands at 1, so drawing again does not send the change a second
    // time once it is 0.
    if (DataManager.userValue.ext_icon[Slot.straightPackage] === 1)
      GlobalModel.instance.redChange(Slot.straightPackage, 0);
  }

  protected ask(): void {
    // "1067|1067|0" becomes 1067, 1067 and 0, and parts absent from the end count as 0. The string
    // has id before pid, but the request takes pid first.
    const [id = 0, pid = 0, isTotal = 0] = this.Data.split('|').map(Number);
    GlobalModel.instance.doStraightPackageInfo(pid, id, isTotal);
  }

  protected draw(): void {
    const info = DataManager.straightPackageInfo;
    if (!info) return;
    this.startTime.text =
      text('puList_z', StringHelper.formatTime5(info.startTime)) + StringHelper.formatTime5(info.endTime);
    this.text.text = info.desc ?? '';
    showRows(this.AccList, info.values);
  }

  /**
   * The price goes out twice: the third argument is the number that onDelivered expects back as
   * params to recognise the purchase.
   */
  protected buy({ chargeId = '', needNum, name }: StraightPackage): void {
    const [, pid = 0] = this.Data.split('|').map(Number);
    GlobalModel.instance.doRecharge(chargeId, needNum, needNum, pid, name);
  }

  protected onDelivered(id: string, _money: number, _gold: number, params: number): void {
    const sold = DataManager.straightPackageInfo?.values.find(({ chargeId }) => chargeId === id);
    // Other packages of the same price are paid the same way, and may be bought above this page.
    if (!sold || sold.needNum !== params) return;
    // This changes the stored package itself, which draw then reads again.
    sold.state = SOLD;
    this.draw();
  }
}
