/*
 * Tells the player the amount that opens the chat and offers the way to recharge. Show passes the
 * amount on, commitData reads it as Data and puts it into the text, and the button leads to the
 * recharge popup.
 */
import { dialogPaper, mainButton, paperText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';

/** How much has to be recharged before the player may write here. */
export class UnlockChatPopup extends popup(
  viewOf(
    dialog(
      'UnlockChatPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '聊天解锁', height: 280 },
        paperText('Tips', { left: 44, right: 44, top: 96, wrap: true, align: 'center' }),
        mainButton('BtnCharge', caption('common_gochargelabel'), { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
) {
  static Show = (gold: number) => UnlockChatPopup.open(gold);
  declare Data: number;

  override initEvent(): void {
    this.BtnCharge.addEventListener('click', this, this.recharge);
  }

  override commitData(): void {
    this.Tips.text = text('27_1_10', this.Data);
    // Where payment is off, the popup only informs and has no button.
    this.BtnCharge.visible = GameConfig.isPay;
  }

  protected recharge(): void {
    // Closes this popup before the next one is asked for, so the two aren't stacked.
    this.hide();
    void showPopup('RechargePopup');
  }
}
