/*
 * Draws one member's rank, name and damage, with a button to honour those in front. The row only
 * reports the click together with its Data; the popup sends the request and later supplies new
 * rows.
 */
import { fit } from '#controls/items/itemCell';
import { ground, heading, numberText, plainButton } from '#controls/kit';
import { placeColor } from '#controls/rankCell';
import type { FamilyHurtValue } from '#data/messages/modules/unionJoin';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';

/** The first places can be honoured. */
const HONOURED = 3;

/** What a member has done to a boss. Fires "honour". */
export class UnionCopyRankingRender extends viewOf(
  box(
    'UnionCopyRankingRender',
    { width: 584, height: 72 },
    ground('row'),
    heading('RankText', { left: 0, width: 70, centerY: 0, align: 'center' }),
    heading('Name', { left: 76, centerY: 0 }),
    numberText('BattleNum', { right: 160, centerY: 0 }),
    plainButton('BtnMb', '', { right: 14, centerY: 0, width: 130, height: 54 }),
  ),
) {
  declare Data: FamilyHurtValue;

  override initEvent(): void {
    // Data is read at the click and not when the listener is added, so a row that has been
    // refilled since sends the member it shows now.
    this.BtnMb.addEventListener('click', this, () => this.dispatchEvent('honour', [this.Data]));
  }

  override commitData(): void {
    const { rank, role, hurtNum, state, stateNum } = this.Data;
    this.RankText.text = String(rank);
    this.RankText.color = this.Name.color = placeColor(rank);
    this.Name.text = role?.nickname ?? '';
    fit(this.Name, 220, [24, 18]);
    this.BattleNum.text = StringHelper.formatNumber7(Number(hurtNum));
    // Rank 3 still has the button and rank 4 does not.
    this.BtnMb.visible = rank <= HONOURED;
    this.BtnMb.label = text('union_mb', stateNum);
    // State 0 disables the button, while its label goes on showing stateNum.
    this.BtnMb.disabled = state === 0;
  }
}
