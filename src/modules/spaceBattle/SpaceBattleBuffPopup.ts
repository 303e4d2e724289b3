/*
 * Draws a dialog with a list of cards, three to a row, and a line of text under it. Show opens it
 * and commitData fills the list; the card adds no code of its own, so its text comes from the
 * layout and not from the entry.
 */
import { brushText, dialogPaper, ground, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';

class SpaceBattleBuffItemRender extends viewOf(
  box(
    'SpaceBattleBuffItemRender',
    { width: 130, height: 180 },
    ground('plate_ink'),
    brushText('Name', { text: '加成效果', centerX: 0, centerY: 0, fontSize: 25 }),
  ),
) {}

/** What the player has gathered on the way. */
export class SpaceBattleBuffPopup extends popup(
  viewOf(
    dialog(
      'SpaceBattleBuffPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '加成', height: 540 },
        list('BuffList', {
          left: 60,
          right: 60,
          top: 92,
          height: 374,
          gapX: 15,
          gapY: 14,
          itemRender: SpaceBattleBuffItemRender,
          repeatX: 3,
        }),
        softText('Tips', { text: '加成在本层持续生效', centerX: 0, bottom: 30 }),
      ),
    ),
  ),
) {
  static Show = () => SpaceBattleBuffPopup.open();

  override commitData(): void {
    // Six entries make two rows, and 2 * 180 + 14 = 374 is just the height given to the list.
    this.BuffList.array = [1, 2, 3, 4, 5, 4];
  }
}
