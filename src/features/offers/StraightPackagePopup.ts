import type { AccChargeGiftValue } from '#data/messages/pulist';
import { box, caption, dialog, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { showClaimButton } from '#controls/claims';
import { HItemListRender } from '#controls/items/strips';
import { claimButton, ground, heading, numberText, softText } from '#controls/kit';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { pageLayout } from '#controls/window';

const SOLD = 2;

/** A package for money; "buy" is fired with it. */
class StraightPackageRender extends viewOf(
  dialog(
    'StraightPackageRender',
    { width: 584, height: 124 },
    ground('row'),
    heading('Htext1', { left: 18, top: 10, fontSize: 22 }),
    view('ImgList', HItemListRender, { x: 16, y: 40, scale: 0.78 }),
    claimButton('Buy', '', { right: 16, centerY: 0, width: 134, height: 60 }),
  ),
) {
  declare Data: AccChargeGiftValue;

  override initEvent(): void {
    this.Buy.addEventListener('click', this, () => this.dispatchEvent('buy', [this.Data]));
  }

  override commitData(): void {
    const { name = '', rewards = '', state, needNum } = this.Data;
    this.Htext1.text = name;
    this.ImgList.setData(undefined, rewards, 500);
    // What is on sale can be had at once.
    const price = `￥${needNum}`;
    showClaimButton(this.Buy, {
      state: state === SOLD ? 2 : 1,
      captions: [price, price, text('puList_ygm')],
    });
  }
}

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
  #isNew = true;

  override initUI(): void {
    this.AccList.renderHandler = (cell) => {
      cell.addEventListener('buy', this, this.buy);
      cell.commitData();
    };
  }

  override initEvent(): void {
    keepAsking(this, () => this.ask());
    this.hear(GlobalModel.instance, 'GAccpulistSuccess', this.draw);
    this.hear(GlobalModel.instance, 'rechargeTaken', this.ask);
    this.hear(GlobalModel.instance, 'monthlyBuyCard', this.onDelivered);
  }

  protected ask(): void {
    const [id = 0, pid = 0, isTotal = 0] = this.Data.split('|').map(Number);
    GlobalModel.instance.doStraightPackageInfo(pid, id, isTotal);
  }

  protected draw(): void {
    const info = DataManager.straightPackageInfo;
    if (!info) return;
    this.startTime.text =
      text('puList_z', StringHelper.formatTime5(info.startTime)) + StringHelper.formatTime5(info.endTime);
    this.text.text = info.desc ?? '';
    this.AccList.array = info.values;
    if (this.#isNew) ControlsHelper.startListAnimation(this.AccList, 1);
    this.#isNew = false;
  }

  protected buy({ chargeId = '', needNum, name }: AccChargeGiftValue): void {
    const [, pid = 0] = this.Data.split('|').map(Number);
    GlobalModel.instance.doRecharge(chargeId, needNum, needNum, pid, name);
  }

  protected onDelivered(id: string, _money: number, _gold: number, params: number): void {
    const sold = DataManager.straightPackageInfo?.values.find(({ chargeId }) => chargeId === id);
    // Other packages of the same price are paid the same way, and may be bought above this page.
    if (!sold || sold.needNum !== params) return;
    sold.state = SOLD;
    this.draw();
  }
}
