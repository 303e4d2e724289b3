/*
 * Covers an entry with a shade and a lock while the player's level is below the number in Data.
 * New data decides whether the cover shows, and a tap checks the level again before it says
 * anything.
 */
import { box, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { fit } from '../items/itemCell';
import { ground, inkText, kit } from '../kit';
import { LabelAlert } from '../LabelAlert';

/** Lies over an entry until the player has the level that opens it; a tap tells which. */
export class LevellimitRender extends viewOf(
  dialog(
    'LevellimitRender',
    { width: 80, height: 80, visible: false },
    box(
      'Cliimg',
      { left: 0, right: 0, top: 0, bottom: 0 },
      ground('shade'),
      image('', { skin: kit('lock'), centerX: 0, top: 12 }),
      inkText('Livel', { centerX: 0, bottom: 8, fontSize: 18, bold: true }),
    ),
  ),
) {
  declare Data: number | undefined;

  override initEvent(): void {
    this.Cliimg.addEventListener('click', this, this.tell);
  }

  override commitData(): void {
    this.visible = this.#isLocked();
    this.Livel.text = text('limitLevel_djbzt', this.Data);
    fit(this.Livel, this.width - 8, [18, 14]);
  }

  protected tell(): void {
    // The level may have risen since the last commitData; a cover that is still there then stays
    // silent.
    if (this.#isLocked()) LabelAlert.Show(text('limitLevel_gnkf', this.Data));
  }

  #isLocked(): boolean {
    // With 30 in Data, level 29 is locked and level 30 is not. Without Data the limit is 0.
    return DataManager.userValue.level < (this.Data ?? 0);
  }
}
