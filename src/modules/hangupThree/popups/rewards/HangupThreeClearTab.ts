/*
 * Draws one chapter tab from its data alone. It has no listener and keeps no state; the popup
 * hands it new data whenever a choice or an answer changes the tabs.
 */
import { colors, kit, redDot } from '#controls/kit';
import { button, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

interface Chapter {
  id: number;
  /**
   * True for one tab at most, since the popup compares every id with its single chosen chapter.
   */
  isChosen: boolean;
  /** A reward waits in it. */
  isRed: boolean;
}

/** A chapter of the rewards for passed floors. */
export class HangupThreeClearTab extends viewOf(
  dialog(
    'HangupThreeClearTab',
    { width: 120, height: 54 },
    button(
      'BtnTab',
      {
        skin: kit('tab'),
        width: 120,
        height: 54,
        labelSize: 22,
        labelColor: colors.paper.text,
        labelSelectedColor: '#fff3d6',
      },
      redDot('Red', { right: 0, top: 0 }),
    ),
  ),
) {
  declare Data: Chapter;

  override commitData(): void {
    const { id, isChosen, isRed } = this.Data;
    this.BtnTab.label = text('hangup_djz', id);
    this.BtnTab.selected = isChosen;
    this.Red.visible = isRed;
  }
}
