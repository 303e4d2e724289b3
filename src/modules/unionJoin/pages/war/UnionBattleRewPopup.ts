/*
 * Shows the war's rewards by place, in the same frame and with the same tabs as the ranking.
 */
import { dialogPaper, heading } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { listHead, PAPER, ROWS } from './listHead';

/**
 * RewBox starts at 100, just where the 100 wide place ends, and takes the rest of the row.
 */
class UnionBattleRewRender extends viewOf(
  box(
    'UnionBattleRewRender',
    { width: 550, height: 40 },
    heading('Rank', { left: 0, width: 100, align: 'center' }),
    box('RewBox', { left: 100, right: 0, height: 40 }),
  ),
) {}

/** What places in the war bring. */
export class UnionBattleRewPopup extends popup(
  viewOf(
    dialog(
      'UnionBattleRewPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { ...PAPER, title: '军团战奖励' },
        listHead(),
        list('RewList', { ...ROWS, itemRender: UnionBattleRewRender }),
      ),
    ),
  ),
  { closedBy: ['ImgClose', 'BtnClose'] },
) {
  override commitData(): void {
    // Goes back to the first tab each time data is set, as the ranking does.
    this.TypeTab.select(0);
  }
}
