import { dialog, image } from '#engine/layout';
import type { Pointer } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { jadeBar, kit } from './kit';

const WIDTH = 200;
const KNOB = 30;

/** Lets the player choose a count from 0 to a maximum by pulling a knob, or by a tap on the place where it is to stand. */
export class CountSlider extends viewOf(
  dialog(
    'CountSlider',
    { width: WIDTH, height: 52, tappable: true },
    jadeBar('Bar', { left: 0, width: WIDTH, centerY: 0 }),
    image('Knob', { skin: kit('btn_plain'), width: KNOB, height: 44, centerY: 0 }),
  ),
) {
  /** Gets the count that the player wants; what is shown changes only by `show`. */
  wanted: ((count: number) => void) | undefined;
  #maximum = 0;

  override initEvent(): void {
    for (const event of ['mousedown', 'mousemove'] as const) this.addEventListener(event, this, this.pull);
  }

  show(count: number, maximum: number): void {
    this.#maximum = maximum;
    this.Bar.value = maximum ? count / maximum : 0;
    this.Knob.x = this.Bar.value * (WIDTH - KNOB);
  }

  protected pull({ stageX, stageY }: Pointer): void {
    const share = (this.globalToLocal(stageX, stageY).x - KNOB / 2) / (WIDTH - KNOB);
    this.wanted?.(Math.round(Math.min(Math.max(share, 0), 1) * this.#maximum));
  }
}
