import type { Button } from '#engine/Button';
import { timer } from '#engine/Timer';

/** After so long a press counts as held; from then on each step comes so long after the last one. */
const HELD = 500;
const STEP = 300;

/**
 * Does with a tap on the button what it says, and again and again while the button is held down, for as long as `canGoOn`
 * and nothing covers the button.
 */
export class HeldButton {
  #button: Button;
  #step: () => void;
  #canGoOn: () => boolean;
  #hasRepeated = false;

  constructor(button: Button, step: () => void, canGoOn: () => boolean) {
    this.#button = button;
    this.#step = step;
    this.#canGoOn = canGoOn;
    button.addEventListener('mousedown', this, this.press);
    button.addEventListener('mouseup', this, this.release);
    button.addEventListener('mouseout', this, this.release);
    button.addEventListener('removed', this, this.release);
    button.addEventListener('click', this, this.tap);
  }

  protected press(): void {
    this.#hasRepeated = false;
    timer.once(HELD, this, this.goOn);
  }

  protected release(): void {
    timer.clear(this, this.goOn);
  }

  protected goOn(): void {
    if (!this.#isOpen || !this.#canGoOn()) return;
    this.#hasRepeated = true;
    this.#step();
    timer.once(STEP, this, this.goOn);
  }

  /** The end of a long press is no further step. */
  protected tap(): void {
    if (!this.#hasRepeated) this.#step();
  }

  get #isOpen(): boolean {
    const { width, height, disabled, stage } = this.#button;
    const { x, y } = this.#button.localToGlobal(width / 2, height / 2);
    return !disabled && stage?.nodeAt(x, y) === this.#button;
  }
}
