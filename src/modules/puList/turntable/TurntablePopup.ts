/*
 * Lists the chests of a turntable in a dialog and hands a claim back to whoever opened it. Show
 * passes the chests in, commitData makes a row of each, and a claim in a row hides the dialog
 * before the caller's function runs.
 */
import { claimCell } from '#controls/claimCell';
import { dialogPaper, mainButton } from '#controls/kit';
import { hearCells } from '#controls/lists';
import { popup } from '#controls/Popup';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import type { Chest } from './chests';

/**
 * A cell sees only its own row, so the count shared by all chests is copied into each.
 */
type Row = Chest & { done: number };

const TurntableRender = claimCell(
  'TurntableRender',
  { title: 'Text', progress: 'Num', rewards: 'Rew', claim: 'Buy' },
  ({ pro, state, rewards = '', done }: Row) => ({
    title: text('puList_yaocishuhd', pro),
    progress: [done, pro],
    rewards,
    state,
    captions: [text('puList_bkl'), text('puList_lq'), text('puList_ylq')],
  }),
);

interface Chests {
  done: number;
  chests: readonly Chest[];
  claim(chest: Chest): void;
}

/** All chests of a turntable, one below the other. */
export class TurntablePopup extends popup(
  viewOf(
    dialog(
      'TurntablePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '进度奖励', width: 624, height: 640 },
        list('TurnList', {
          left: 20,
          right: 20,
          top: 92,
          bottom: 110,
          itemRender: TurntableRender,
          repeatX: 1,
          gapY: 8,
        }),
        mainButton('Yes', '确定', { centerX: 0, bottom: 28 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'Yes'] },
) {
  static Show = (chests: Chests) => TurntablePopup.open(chests);
  declare Data: Chests;

  override initEvent(): void {
    hearCells(this.TurnList, 'claim', this, (row) => {
      this.hide();
      // Rows are copies, so the chest is looked up by its id: a caller that changes its state has
      // to get its own object.
      this.Data.claim(this.Data.chests.find(({ id }) => id === row.id)!);
    });
  }

  override commitData(): void {
    const { done, chests } = this.Data;
    this.TurnList.array = chests.map((chest) => ({ ...chest, done }));
  }
}
