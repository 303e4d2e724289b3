/*
 * Shows a hero's animation in great size. onRender() turns the hero's id into a figure number and
 * a scale, empties the old animation and starts loading; playing begins once the figure has
 * arrived.
 */
import { dialog, frameAnimation, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { loadFigure } from './figure';

const FIGURES = 10000;
const FRAME_TIME = 103;

/** A hero in great size, by the hero's id. */
export class HighRoleBigItemRender extends viewOf(
  dialog(
    'HighRoleBigItemRender',
    { width: 200, height: 130, anchorX: 0.5, anchorY: 0.5 },
    image(
      'BgBottom',
      { centerX: 0, centerY: 0, width: 380, height: 220, visible: false },
      image('', { skin: 'images/Controls/diban.png', centerX: 0, centerY: 0, width: 245, height: 120 }),
    ),
    frameAnimation('Anim', { interval: FRAME_TIME, x: 100, y: 65 }),
  ),
) {
  /** The first and the third argument have no effect. */
  onRender(_: unknown, heroId: number, _flag = true, scale = 2): void {
    const hero = DataManager.getJsonItem('JsonHero', heroId);
    // Cleared before the check, so an unknown id leaves the place empty instead of showing the
    // previous hero.
    this.Anim.clear();
    // A model_id of 12 loads figure 10012. The wanted scale is multiplied by the model's own.
    if (hero) void this.#show(hero.model_id + FIGURES, scale * hero.model_scale_A);
  }

  clear(): void {
    this.Anim.stop();
  }
  stop(): void {
    this.Anim.stop();
  }

  async #show(figure: number, scale: number): Promise<void> {
    // False means that loading failed or another figure is wanted by now; then nothing is started.
    if (await loadFigure(this.Anim, figure, scale)) this.Anim.play();
  }
}
