/*
 * Shows one tactic's name and the whole list of its gains in a popup. Show hands over the tactic's
 * id and the reached level as Data, and commitData looks up the table row and lets TacticGain draw
 * each gain.
 */
import { dialogPaper, heading, qualityColor } from '#controls/kit';
import { popup } from '#controls/Popup';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { gainsOf, TacticGain } from './TacticGain';

/** What a tactic brings on each of its levels. */
export class TemperamentOpenPopup extends popup(
  viewOf(
    dialog(
      'TemperamentOpenPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '战法预览', width: 540, height: 440 },
        heading('Name', { centerX: 0, top: 84, fontSize: 28 }),
        list('AttributeList', {
          itemRender: TacticGain,
          repeatX: 1,
          gapY: 4,
          centerX: 0,
          top: 132,
          width: 276,
          height: 270,
        }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (tactic: number, level: number) => TemperamentOpenPopup.open({ tactic, level });
  /** `level` is the one that the player has reached. */
  declare Data: { tactic: number; level: number };

  override commitData(): void {
    const { tactic, level } = this.Data;
    const row = DataManager.getJsonItem('JsonTemperaments', tactic);
    // An id without a row ends the drawing here, before any of its fields is read.
    if (!row) return;
    this.Name.text = StringHelper.unicodeDecode(row.name);
    this.Name.color = qualityColor(row.quality, 'paper');
    // With level 12, a gain that starts at 10 gets the good colour and one that starts at 20 the
    // soft one.
    this.AttributeList.array = gainsOf(row, level);
  }
}
