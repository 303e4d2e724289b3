/*
 * Shows a change of battle power as a row of rolling digits, then takes it away by itself. `Show`
 * opens the popup, `commitData` takes a pooled digit for each figure, and `roll` repeats on a
 * timer until all have settled and then schedules `hide`. `clear` undoes all of this, both before
 * a new number and when the popup is removed.
 */
import { box, caption, dialog, hbox, label } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { FontHelper } from '#helpers/FontHelper';
import { Mathf } from '#helpers/Mathf';
import { UICustomEffect } from '#managers/UICustomEffect';
import { UpdateManager } from '#managers/UpdateManager';
import { colors, ground } from '../kit';
import { popup } from '../Popup';
import { NumberRender } from './NumberRender';

const TICK = 20;
const STAY = 1500;

/** Announces by how much the player's battle power has changed. Its digits roll and settle from the left. */
export class CombatPower extends popup(
  viewOf(
    dialog(
      'CombatPower',
      { width: 640, height: 1136, zOrder: 20, tappable: false },
      box(
        '',
        { left: 70, right: 70, centerY: -140, height: 88 },
        ground('toast'),
        hbox(
          'Special',
          { centerX: 0, centerY: 0, gap: 16, align: 'middle' },
          label('Name', { text: caption('limitLevel_zl'), fontSize: 34, bold: true }),
          hbox('Digital', { gap: -4, align: 'middle' }),
        ),
      ),
    ),
  ),
  {
    overlay: false,
    closedBy: [],
    opening: UICustomEffect.alphaPopupEffect,
    closing: UICustomEffect.yPosDown100CloseEffect,
  },
) {
  static Show(change: number): void {
    // Zero has nothing to announce and opens nothing.
    if (change) this.open(change);
  }
  declare Data: number;
  #digits: NumberRender[] = [];
  #settled = 0;
  #ticks = 0;

  override initEvent(): void {
    this.addEventListener('removed', this, this.clear);
  }

  /** A change that follows at once takes the place of the one before. */
  override commitData(): void {
    // Comes first, or the pending `hide` of the last number would close this one early.
    this.clear();
    const isGain = this.Data > 0;
    this.Name.color = colors.ink[isGain ? 'good' : 'bad'];
    this.#digits = Array.from(this.#text, () => {
      // A pooled digit keeps the font of its last use, so the font is set each time.
      const digit = NumberRender.getNumberTxt(this.Digital);
      digit.txt.font = isGain ? FontHelper.GreenNumFontName : FontHelper.RedNumFontName;
      return digit;
    });
    // Run at once, so that no digit shows what it held before until the timer fires.
    this.roll();
    timer.loop(TICK, this, this.roll);
  }

  /** The longer the number, the longer each of its digits rolls. */
  protected roll(): void {
    const count = this.#digits.length;
    // After every `count` calls one more digit settles. For 1234 that is at calls 5, 9, 13 and 17;
    // the first call is made directly, so the timer fires 16 times.
    if (++this.#ticks > count) {
      this.#ticks = 1;
      this.#settled += 1;
    }
    for (const [index, { txt }] of this.#digits.entries()) {
      txt.text = index < this.#settled ? this.#text[index]! : String(Mathf.randRange(0, 9));
    }
    if (this.#settled < count) return;
    timer.clear(this, this.roll);
    UpdateManager.instance.delayCall(this, this.hide, STAY);
  }

  protected clear(): void {
    timer.clear(this, this.roll);
    UpdateManager.instance.removeDelayCall(this, this.hide);
    // Digits go back to the pool before the list is emptied. A second call finds none, so no digit
    // is given back twice.
    this.#digits.forEach(NumberRender.addNumberTxt);
    this.#digits = [];
    this.#settled = 0;
    this.#ticks = 0;
  }

  /**
   * Without the sign, which colour and font tell instead: -56 rolls as 56.
   */
  get #text(): string {
    return String(Math.abs(this.Data));
  }
}
