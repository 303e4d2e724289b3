/*
 * Shows the war's ranking under the tabs, close button and measures that it shares with the
 * rewards through listHead.
 */
import { dialogPaper, heading, numberText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { listHead, PAPER, ROWS } from './listHead';

class UnionBattleRankRender extends viewOf(
  box(
    'UnionBattleRankRender',
    { width: 550, height: 40 },
    heading('Rank', { left: 0, width: 90, align: 'center' }),
    heading('Name', { left: 110 }),
    numberText('Integral', { right: 16 }),
  ),
) {}

/** How guilds stand in the war. */
export class UnionBattleRankPopup extends popup(
  viewOf(
    dialog(
      'UnionBattleRankPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { ...PAPER, title: '军团战排名' },
        listHead(),
        list('RankList', { ...ROWS, itemRender: UnionBattleRankRender }),
      ),
    ),
  ),
  { closedBy: ['ImgClose', 'BtnClose'] },
) {
  override commitData(): void {
    // TypeTab comes from listHead. Choosing the first tab here makes the popup start at the guilds
    // again whenever its data is set, whatever was chosen before.
    this.TypeTab.select(0);
  }
}
