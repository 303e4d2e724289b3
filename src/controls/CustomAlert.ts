/*
 * Asks the player something in a box that grows with its text, and reports the answer through the
 * `done` callback of the alert. `commitData` sets the texts first, then measures them to place the
 * note and size the box, and last decides which ways out are open. A countdown can hold back the
 * confirm button for some seconds.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { Alert } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { UICustomEffect } from '#managers/UICustomEffect';
import { Countdown } from './Countdown';
import { dialogPaper, mainButton, numberText, paperText, plainButton } from './kit';
import { popup } from './Popup';
import { showTitle } from './titles';

/** From the upper edge to the text, and from the text to the lower edge. */
const ABOVE = 104;
const BELOW = 128;

/** Says something that the player has to answer. */
export class CustomAlert extends popup(
  viewOf(
    dialog(
      'Alert',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '提示', close: 'BtnClose' },
        paperText('TxtLabel', {
          fontSize: 24,
          wrap: true,
          align: 'center',
          leading: 8,
          left: 44,
          right: 44,
          top: ABOVE,
        }),
        numberText('IsTest', { wrap: true, align: 'center', left: 44, right: 44 }),
        plainButton('BtnCancel', '取消', { left: 60, bottom: 30, width: 190 }),
        mainButton('BtnConfirm', '确定', { right: 60, bottom: 30, width: 190 }),
      ),
    ),
  ),
  { life: 'many', closing: UICustomEffect.alphaCloseEffect, closedBy: ['BtnClose'], outlasts: true },
) {
  static Show = (alert: Alert) => CustomAlert.open(alert);
  declare Data: Alert;
  /**
   * Has no `end` callback: the draw with 0 seconds is what enables the button again.
   */
  #wait = new Countdown(this, (seconds) => this.#drawConfirm(seconds));

  override initEvent(): void {
    this.BtnConfirm.addEventListener('click', this, this.answer, [true]);
    this.BtnCancel.addEventListener('click', this, this.answer, [false]);
  }

  override commitData(): void {
    const { title, text, note, cancel, done, wait = 0 } = this.Data;
    // Unless the alert says otherwise, one with a `done` but no cancel button can't be closed, so
    // the player has to confirm it.
    const { closable = !done || cancel !== undefined } = this.Data;
    showTitle(this.Title, title || DataManager.GetLanguage('common_tipslabel'));
    this.TxtLabel.text = text;
    this.IsTest.text = note ?? '';
    // Needs the text set above, as its height depends on the wrapping. With a text 60 high the
    // note starts at 104 + 60 + 14 = 178; a note 30 high makes the box 104 + 60 + 44 + 128 = 336,
    // no note 292.
    this.IsTest.top = ABOVE + this.TxtLabel.textHeight + 14;
    this.Box.height = ABOVE + this.TxtLabel.textHeight + (note ? this.IsTest.textHeight + 14 : 0) + BELOW;

    this.BtnCancel.visible = cancel !== undefined;
    this.BtnCancel.label = cancel || DataManager.GetLanguage('common_cancelabel');
    if (cancel === undefined) Object.assign(this.BtnConfirm, { right: undefined, centerX: 0 });
    // Leaves the button enabled when there is no wait; otherwise `start` draws at once and
    // disables it.
    this.#drawConfirm(0);
    if (wait > 0) this.#wait.start(wait);

    this.BtnClose.visible = closable;
    this.CloseTips.visible = closable;
  }

  /**
   * Closing without an answer reaches `done` as false only if the alert asks for that; otherwise
   * `done` isn't called here.
   */
  override close(): void {
    super.close();
    if (this.Data.closingCancels) this.Data.done?.(false);
  }

  protected answer(confirmed: boolean): void {
    // Hidden before `done` runs, so what `done` opens comes after this alert has gone.
    this.hide();
    this.Data.done?.(confirmed);
  }

  #drawConfirm(seconds: number): void {
    const text = this.Data.confirm || DataManager.GetLanguage('common_comfirmlabel');
    this.BtnConfirm.label = seconds ? `${text}(${seconds})` : text;
    this.BtnConfirm.disabled = seconds > 0;
  }
}
