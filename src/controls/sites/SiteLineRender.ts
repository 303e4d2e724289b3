/*
 * Writes a ready-made string on one line of 500 by 32, fitted to the width less 12, which leaves 6
 * on either side.
 */
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { fit } from '../items/itemCell';
import { paperText } from '../kit';

/** One line of what has happened to sites. */
export class SiteLineRender extends viewOf(
  dialog('SiteLineRender', { width: 500, height: 32 }, paperText('Record', { left: 6, centerY: 0 })),
) {
  declare Data: string;

  override commitData(): void {
    this.Record.text = this.Data;
    fit(this.Record, this.width - 12, [20, 16]);
  }
}
