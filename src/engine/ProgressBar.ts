/*
 * Paints a second picture over an image, as wide as a value between 0 and 1 asks.
 */
import { Change, observe } from './Node';
import { Image } from './Image';
import type { Painter } from './Painter';
import { pictures } from './Picture';

/** Shows how far something is; the filling "x_bar.png" lies on the track "x.png". */
export class ProgressBar extends Image {
  /** From 0 to 1. */
  declare value: number;

  override paint(painter: Painter): void {
    super.paint(painter);
    const share = Math.min(Math.max(this.value, 0), 1);
    const filling = pictures.get(this.skin.replace(/(\.\w+)$/, '_bar$1'));
    if (!filling || !(share > 0)) return;
    const [, right, , left] = filling.grid ?? [0, 0, 0, 0];
    // Keeps both fixed edges whole: with edges of 10 each on a bar of 200, a share of 0.05 gives
    // 20, not 10.
    const width = Math.max(this.width * share, Math.min(left + right, this.width));
    painter.picture(filling, 0, 0, width, this.height, filling.grid);
  }
}

observe(ProgressBar, { value: 1 }, Change.Drawing);
