import { caption, dialog } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { outlinedText, turningRing } from '../boot/waiting';
import { goldBar } from '../kit';
import { popup } from '../Popup';

const STEP = 0.02;
const FULL = 0.95;
/** An answer that stays away this long doesn't keep the player any longer. */
const LONGEST_WAIT = 15_000;

/** Covers the screen while a slow answer is awaited. Nobody knows how long it takes, so the bar fills by itself. */
export class LoadBar1 extends popup(
  viewOf(
    dialog(
      'LoadBar1',
      { width: 640, height: 1136, tappable: true },
      turningRing({ centerX: 0, centerY: -110 }),
      goldBar('LoadProgressBar', { width: 514, centerX: 0, centerY: 0 }),
      outlinedText('LblProgress', { fontSize: 20, centerX: 0, centerY: -28 }),
      outlinedText('LblLoadText', { text: caption('recharge_lodeing'), centerX: 0, centerY: 45 }),
    ),
  ),
  { life: 'kept', opening: false, closing: false },
) {
  static Show(): void {
    const bar = LoadBar1.open();
    timer.loop(20, bar, bar.fill);
  }

  override initUI(): void {
    this.loading.play(0, true);
    this.#draw(0);
  }

  fill(): void {
    const { value } = this.LoadProgressBar;
    if (value >= FULL) {
      timer.clear(this, this.fill);
      timer.once(LONGEST_WAIT, this, this.hide);
    }
    this.#draw(value + STEP);
  }

  override hide(): void {
    timer.clearAll(this);
    this.#draw(0);
    super.hide();
  }

  #draw(share: number): void {
    this.LoadProgressBar.value = share;
    this.LblProgress.text = `${Math.round(share * 100)}%`;
  }
}
