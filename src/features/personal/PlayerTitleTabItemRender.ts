/*
 * Draws one entry of the title list from its record: the table gives the quality for the
 * background, the record the name and whether it is chosen.
 */
import type { PlayerTitleTabData } from '#data/popupRecords';
import { button, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { colors, outline, qualitySkin } from '#controls/kit';

/** One of the titles that a player can bear. */
export class PlayerTitleTabItemRender extends viewOf(
  dialog(
    'PlayerTitleTabItemRender',
    { width: 150, height: 56 },
    button('TabButton', {
      width: 150,
      height: 56,
      labelSize: 22,
      labelStroke: outline(3).stroke,
      labelStrokeColor: outline(3).strokeColor,
    }),
  ),
) {
  declare Data: PlayerTitleTabData;

  override commitData(): void {
    const { id, name = '', selected } = this.Data;
    const title = DataManager.getJsonItem('JsonPlayerTitle', id);
    // Without a row for the id the background stays as it was.
    if (title) this.TabButton.skin = qualitySkin('item_bg', title.quality);
    this.TabButton.label = name;
    this.TabButton.selected = selected;
    // Set in both cases, so that an entry no longer chosen loses the colour of the choice.
    this.TabButton.labelColor = selected ? colors.ink.good : colors.ink.text;
  }
}
