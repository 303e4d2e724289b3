/*
 * Shows a standing figure on its pedestal and remembers which one, so that repeated calls don't
 * load it again. Loading runs on after onRender() returns; doPlay() and doStop() act at once on
 * whatever is there.
 */
import { dialog, frameAnimation, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { loadFigure, standing } from './figure';

const FRAME_TIME = 83;

/** Somebody standing on a pedestal, by the number of the look. */
export class RoleAnimItemRender extends viewOf(
  dialog(
    'RoleAnimItemRender',
    { width: 150, height: 80 },
    image('BgBottom', { centerX: 0, centerY: 0, width: 277, height: 161 }),
    image('BaseImg', { skin: 'images/Controls/diban.png', centerX: 0, centerY: 0, width: 131, height: 64 }),
    frameAnimation('Anim', { interval: FRAME_TIME, x: 75 }),
  ),
) {
  /**
   * Starts at 0, which standing() doesn't return for look 0, so even that first call clears the
   * animation.
   */
  #figure = 0;

  /** The same look again changes nothing. */
  onRender(look: number, scale = 2, autoPlay = true): void {
    const figure = standing(look);
    // Only the figure is compared: a new scale or autoPlay for the same look has no effect.
    if (figure === this.#figure) return;
    this.#figure = figure;
    this.Anim.clear();
    // Look 0 stands for nobody and leaves the pedestal empty.
    if (look !== 0) void this.#show(scale, autoPlay);
  }

  doPlay(): void {
    this.Anim.play();
    this.filters = undefined;
  }

  doStop(grey = false): void {
    this.Anim.stop();
    if (grey) this.filters = ColorHelper.GetGrayScaleFilter();
  }

  async #show(scale: number, autoPlay: boolean): Promise<void> {
    if ((await loadFigure(this.Anim, this.#figure, scale)) && autoPlay) this.Anim.play();
  }
}
