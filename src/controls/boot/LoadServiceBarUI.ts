/*
 * Covers the screen with a tappable layer, a turning ring and a line of text. The single instance
 * is made by the first show() and kept after hide(), so later requests reuse it; showing it does
 * not count how many are waiting.
 */
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { LayerManager } from '#managers/LayerManager';
import { outlinedText, turningRing } from './waiting';

let instance: LoadServiceBarUI | undefined;

/** Keeps the player from acting while an answer is awaited. */
export class LoadServiceBarUI extends viewOf(
  dialog(
    'LoadServiceBar',
    { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
    turningRing({ centerX: 0, centerY: -41 }),
    outlinedText('LblTips', { text: caption('load_reqtipslabel'), centerX: 0, centerY: 41 }),
  ),
) {
  static show(): void {
    instance ??= LoadServiceBarUI.create();
    CustomPopUpManager.addDialog(instance, LayerManager.modal, true, true, false);
  }
  static hide(): void {
    CustomPopUpManager.removeDialog(instance);
  }

  override initUI(): void {
    this.loading.play(0, true);
  }
}
