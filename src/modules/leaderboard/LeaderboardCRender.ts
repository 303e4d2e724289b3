/*
 * Draws one row of a ranking from a place's data and passes taps on. A tap on the row opens the
 * holder's line-up directly, while a like is only dispatched as an event with the data, for the
 * listener to handle. Drawing has an order: the value's text and margin come first, because the
 * room for the name is measured from them.
 */
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { fit } from '#controls/items/itemCell';
import { buttonLooks, claimButton, ground, heading, numberText, softText } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { placeColor } from '#controls/rankCell';
import type { RankValue } from '#data/messages/modules/leaderboard';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { kindOf, valueOf } from './kinds';

export interface Place {
  /** The row of JsonRankList. */
  type: number;
  value: RankValue;
  /** Whether the player can still like the first one today. */
  canLike: boolean;
}

const NAME = 80;

/** Who holds a place; a tap shows the player's line-up. The first one can be liked. */
export class LeaderboardCRender extends viewOf(
  box(
    'LeaderboardCRender',
    { width: 576, height: 72 },
    ground('row'),
    box('BtnUser', { left: 0, right: 0, top: 0, bottom: 0, tappable: true }),
    heading('PhNum', { left: 0, width: NAME, centerY: 0, align: 'center', fontSize: 28 }),
    heading('Name', { left: NAME, top: 9, underline: true }),
    softText('LmName', { left: NAME, top: 41 }),
    numberText('ZlNum', { centerY: 0 }),
    claimButton('BtnDz', '', { right: 10, centerY: 0, width: 88, height: 54, labelSize: 22 }),
  ),
) {
  declare Data: Place;

  override initEvent(): void {
    this.BtnUser.addEventListener('click', this, this.showLineUp);
    this.BtnDz.addEventListener('click', this, () => this.dispatchEvent('like', [this.Data]));
  }

  override commitData(): void {
    const { type, value, canLike } = this.Data;
    const { rank, role } = value;
    const kind = kindOf(type);
    const isFirst = rank === 1;
    this.PhNum.text = String(rank);
    this.PhNum.color = this.Name.color = placeColor(rank);
    this.ZlNum.text = `${text(kind.value)}：${valueOf(kind, value)}`;
    // The first place leaves room for the like button, which takes up 10 + 88 = 98 from the right
    // edge, and a gap of 14.
    this.ZlNum.right = isFirst ? 112 : 20;
    this.Name.text = role?.nickname ?? '';
    // The name gets what the value leaves: with a value 150 wide and a margin of 20 that is 576 -
    // 80 - 20 - 150 - 12 = 314.
    fit(this.Name, this.width - NAME - this.ZlNum.right - this.ZlNum.textWidth - 12, [24, 18]);
    // An empty family name shows the placeholder too, not only a missing one.
    this.LmName.text = role?.familyName || '无';
    this.BtnDz.visible = isFirst;
    Object.assign(this.BtnDz, buttonLooks[canLike ? 'claim' : 'done']);
    pulse(this.BtnDz, isFirst && canLike);
    this.BtnDz.label = text(canLike ? 'leaderboard_dianzhan' : 'leaderboard_yidianzan');
  }

  protected showLineUp(): void {
    // A place without a role has no line-up, so the tap does nothing.
    const { role } = this.Data.value;
    if (role) LineupPreView.Show(role.id, role.nickname);
  }
}
