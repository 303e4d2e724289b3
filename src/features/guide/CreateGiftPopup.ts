/*
 * Shows the starting gift, asks the model for it on a tap, and hands over to the reward popup once
 * the model reports success. `Data` holds the tutorial step, and `guide` may start that step from
 * two places: a delayed call after opening, and the arrival of the gift. Both calls rely on its
 * check of the player's current step, so the second one does nothing if the tutorial is already
 * showing or has moved on.
 */
import type { ResourceValue } from '#data/messages/common';
import { box, caption, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { GuidePopup } from '#controls/GuidePopup';
import { HItemListRender } from '#controls/items/strips';
import { dialogPaper, ground, heading, mainButton, numberText, paperText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';

/** The row of JsonGifts that every new character gets. */
const GIFT = 20001;
const GUIDE_DELAY = 300;

/** Welcomes a new character with a gift; the tutorial begins with taking it. */
export class CreateGiftPopup extends popup(
  viewOf(
    dialog(
      'CreateGiftPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        // Low enough for what guests read above it: the name and password of their account.
        { title: caption('common_creategift'), width: 540, height: 480, centerY: 130 },
        box(
          '',
          { left: 28, right: 28, top: 84, height: 148 },
          ground('row'),
          numberText('Tips1', { text: caption('common_creategifttips1'), left: 24, top: 16 }),
          heading('Tips2', { text: caption('common_creategifttips2'), centerX: 0, top: 54 }),
          heading('Tips3', { text: caption('common_creategifttips3'), centerX: 0, top: 94 }),
        ),
        paperText('Tips4', { text: caption('common_creategifttips4'), centerX: 0, top: 248 }),
        view('RewardList', HItemListRender, { x: 30, y: 282 }),
        mainButton('Receive', caption('common_getlabel'), { centerX: 0, bottom: 24, width: 240 }),
      ),
    ),
  ),
  { closedBy: [], outlasts: true },
) {
  static Show = (guideStep: number) => CreateGiftPopup.open(guideStep, LayerManager.top);
  /** The step with which the tutorial begins. */
  declare Data: number;

  override initUI(): void {
    // `closedBy` is empty as well, so the popup offers no closing hint; it hides itself in
    // `onReceived`.
    this.CloseTips.visible = false;
    this.RewardList.isCenter = true;
  }

  override initEvent(): void {
    // The tap just sends the request. The popup stays open until the success event arrives, so an
    // unanswered request leaves the button there to be tapped again.
    this.Receive.addEventListener('click', this, () => GlobalModel.instance.doCreatGift());
    this.hear(GlobalModel.instance, 'getCreatGiftSuccessEvent', this.onReceived);
  }

  override commitData(): void {
    // 480 is the paper's width of 540 less 30 on either side, matching the list's `x`. If the row
    // is missing, the list gets undefined instead of an error.
    this.RewardList.setData(undefined, DataManager.getJsonItem('JsonGifts', GIFT)?.drop_fix, 480);
  }

  override onOpened(): void {
    UpdateManager.instance.delayCall(this, this.guide, GUIDE_DELAY);
  }
  protected guide(): void {
    // With `Data` 5, the finger appears while `step_point` is still 5 and no guide is shown; at 6
    // the call is ignored.
    const isNext = DataManager.userValue.step_point === this.Data && !GuidePopup.instance.isShow;
    if (this.isOpen && isNext) GuidePopup.Show(this.Data);
  }

  protected onReceived(values: ResourceValue[]): void {
    // Who is quick has taken it before the finger came.
    this.guide();
    RewardPopup.Show(values, text('shop_get'), text('shop_getreward'));
    this.hide();
  }
}
