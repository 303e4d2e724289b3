/*
 * Picks the first presentable condition that the player's rise has just met and slides its name
 * and description in on a plate. `Show` does the lookup and passes the table row on when it opens
 * the popup; `commitData` fills the texts from that row and starts the timed end, while `onOpened`
 * adds the earlier end by a tap.
 */
import type { TableRow } from '#data/content';
import { ease } from '#engine/Ease';
import { box, dialog } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { brushText, ground, inkText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { openedAbove } from './opened';

const STAY = 3000;

/** Announces the first feature that a new level has opened. It takes no tap; the next one, wherever it goes, ends it. */
export class UpgradePopup extends popup(
  viewOf(
    dialog(
      'UpgradePopup',
      { width: 640, height: 1136, tappable: false },
      box(
        'BoxImg',
        { left: 0, right: 0, top: 400, height: 170 },
        ground('plate_ink', { left: -20, right: -20 }),
        brushText('Name', { centerX: 0, top: 22, fontSize: 48 }),
        inkText('Point', { centerX: 0, top: 106, fontSize: 24 }),
      ),
    ),
  ),
  { opening: false, closing: false, overlay: false, isRead: true },
) {
  /** Takes the level that the player had before. */
  static Show = (before: number): void => {
    // `openedAbove` reads the present level itself, so the player's level must be raised before
    // this call. From 9 to 10, only rows with an `open_point` of 10 qualify. A row without a
    // description is passed over, as `Point` would stay empty.
    const opened = openedAbove(before).find(
      ({ display, point_out_desc }) => display === 1 && point_out_desc !== '',
    );
    if (opened) UpgradePopup.open(opened, LayerManager.top);
  };
  declare Data: TableRow<'JsonOpenConditions'>;

  override commitData(): void {
    this.Name.text = StringHelper.unicodeDecode(this.Data.name);
    this.Point.text = StringHelper.unicodeDecode(this.Data.point_out_desc);
    Tween.from(this.Point, { centerX: -600 }, 300, ease.quadOut);
    Tween.from(this.Name, { centerX: 600 }, 300, ease.quadOut);
    // The wait starts with the slide-in, not after it.
    UpdateManager.instance.delayCall(this, this.hide, STAY);
  }

  override onOpened(): void {
    this.stage?.once('mousedown', this, this.hide);
  }
}
