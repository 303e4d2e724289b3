/*
 * Ties each control to a key in storage: a change is applied where there is something to apply,
 * then stored as 1 or 0. commitData reads the same keys back to set the controls. Apart from the
 * settings, the popup sends exchange codes, whose result returns through PersonalPlayerEvent, and
 * shows the notice held by DataManager.
 */
import type { ResourceValue } from '#data/messages/common';
import type { CheckBox } from '#engine/Button';
import { caption, checkBox, dialog, group, image, type Words } from '#engine/layout';
import { sound } from '#engine/Sound';
import { storage } from '#engine/Storage';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { AnnouncementPopup } from '#controls/AnnouncementPopup';
import { chips, claimButton, dialogPaper, heading, inputField, kit, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';

/**
 * Distance from one row to the next.
 */
const PITCH = 72;
/**
 * Rows count from 0, so row 0 starts at 90 and row 4 at 90 + 4 * 72 = 378.
 */
const topOf = (row: number): number => 90 + row * PITCH;

/** What a setting is called, above the line that ends it. */
const line = <const Name extends string>(name: Name, words: Words, row: number) =>
  group(
    heading(name, { text: words, left: 44, top: topOf(row), height: 56, valign: 'middle' }),
    image('', { skin: kit('divider'), left: 40, right: 40, top: topOf(row) + 62, alpha: 0.5 }),
  );
/**
 * The box is 48 high and the heading beside it 56, so 4 more at the top centres it on the line.
 */
const check = <const Name extends string>(name: Name, row: number) =>
  checkBox(name, { skin: kit('check'), right: 42, top: topOf(row) + 4, width: 48, height: 48 });

/** What the player has chosen on this device. It works at once, and start-up applies it again. */
export class PersonalSettingPopup extends popup(
  viewOf(
    dialog(
      'PersonalSettingPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('personal_sz'), width: 550, height: 566 },
        line('Yy', caption('personal_yy'), 0),
        check('YyChe', 0),
        line('Yx', caption('personal_yx'), 1),
        check('YxChe', 1),
        line('Ts', caption('personal_tssz'), 2),
        check('TsChe', 2),
        line('', '帧率设置', 3),
        chips('Radio', ['低帧', '高帧'], { right: 40, top: topOf(3) + 4, width: 108 }),
        line('Dhm', caption('personal_dhm'), 4),
        inputField('DhmText', {
          right: 148,
          top: topOf(4) + 2,
          width: 232,
          height: 52,
          prompt: caption('personal_qsrdhm'),
          accept: 'a-zA-Z0-9|',
        }),
        claimButton('DhmBuy', '兑换', { right: 40, top: topOf(4), width: 100, height: 56 }),
        plainButton('BtnCheckBoard', '查看公告', { centerX: 0, bottom: 28, width: 200 }),
      ),
    ),
  ),
) {
  static Show = () => PersonalSettingPopup.open();

  override initEvent(): void {
    // A ticked box means that music is on, while the engine keeps whether it is muted, hence the
    // negation here and in the next line.
    this.#keep(this.YyChe, 'setting_music', (isOn) => (sound.musicMuted = !isOn));
    this.#keep(this.YxChe, 'setting_sound', (isOn) => (sound.soundMuted = !isOn));
    // Nothing is applied on the spot for this one; the choice is only stored.
    this.#keep(this.TsChe, 'setting_push');
    this.Radio.selectHandler = (rate) => this.onRateTab(rate);
    this.DhmBuy.addEventListener('click', this, this.exchange);
    this.BtnCheckBoard.addEventListener('click', this, this.showNotice);
    this.hear(GlobalModel.instance, 'PersonalPlayerEvent', this.onAnswer);
  }

  override commitData(): void {
    // Only a stored 0 switches something off. On a device where nothing was stored yet each box is
    // ticked, and the frame rate below starts with the second chip.
    this.YyChe.selected = storage.getItem('setting_music') !== '0';
    this.YxChe.selected = storage.getItem('setting_sound') !== '0';
    this.TsChe.selected = storage.getItem('setting_push') !== '0';
    this.Radio.show(storage.getItem('setting_radio') !== '0' ? 1 : 0);
  }

  /**
   * Reads the state of the box when the event arrives, not when the handler is attached. A new
   * setting needs its key both here and in commitData, or it would be stored and not shown again.
   */
  #keep(box: CheckBox, key: string, apply?: (isOn: boolean) => void): void {
    box.addEventListener('change', this, () => {
      apply?.(box.selected);
      storage.setItem(key, box.selected ? '1' : '0');
    });
  }

  /**
   * The rate is the index of the chip, 0 or 1. Without a stage there is nothing to set, but the
   * choice is stored all the same.
   */
  protected onRateTab(rate: number): void {
    if (this.stage) this.stage.frameRate = rate === 1 ? 'fast' : 'mouse';
    storage.setItem('setting_radio', String(rate));
  }

  protected exchange(): void {
    const code = this.DhmText.text;
    if (code) GlobalModel.instance.doPlayerExchange(code);
    else LabelAlert.Show(text('personal_qsrdhm'));
  }

  /**
   * The number tells what was answered: 4 brings only a message, 3 ends an exchange, and others
   * pass by. The code stays in the field until 3 arrives; then it is cleared, and rewards are
   * shown if the list has any.
   */
  protected onAnswer(change: number, values: ResourceValue[] = []): void {
    if (change === 4) LabelAlert.Show(text('personal_xgcg'));
    if (change !== 3) return;
    this.DhmText.text = '';
    if (values.length) RewardPopup.Show(values, text('personal_dhcg'), text('personal_hdjl'));
  }

  protected showNotice(): void {
    if (DataManager.Notice) AnnouncementPopup.Show(DataManager.Notice, LayerManager.modal);
    else LabelAlert.Show(text('login_nonewannoboardlabel'));
  }
}
