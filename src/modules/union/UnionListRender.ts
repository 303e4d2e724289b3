/*
 * Draws one guild as a row and hands its record on when the button is tapped. Members and
 * conditions are compared with the player's own values to decide whether the button can be used.
 * Its label gives the obstacle, or else whether a tap applies or withdraws.
 */
import { colors, ground, heading, paperText, plainButton, softText } from '#controls/kit';
import { JoinBy } from '#data/guild';
import type { FamilyApplyValue } from '#data/messages/modules/union';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** What a tap on a guild does next. */
export const Application = { apply: 1, withdraw: 2 } as const;

/** A guild that can be joined. Fires "apply". */
export class UnionListRender extends viewOf(
  box(
    'UnionListRender',
    { width: 584, height: 112 },
    ground('row'),
    heading('UnionName', { left: 18, top: 12 }),
    paperText('UserName', { fontSize: 20, left: 18, top: 48 }),
    paperText('NumMax', { fontSize: 20, left: 18, top: 78 }),
    softText('IsNum', { left: 250, top: 78 }),
    plainButton('BtnUnion', '', { right: 16, centerY: 0, width: 140 }),
  ),
) {
  declare Data: FamilyApplyValue;

  override initEvent(): void {
    this.BtnUnion.addEventListener('click', this, () => this.dispatchEvent('apply', [this.Data]));
  }

  override commitData(): void {
    const { state, family } = this.Data;
    // An entry without a guild leaves the row as it was.
    if (!family) return;
    const { name = '', level, presidentName, num, max, applyType, applyNum } = family;
    // A guild with 30 of 30 members is full, one with 29 is not.
    const isFull = num >= max;
    const { userValue } = DataManager;
    const isByPower = applyType === JoinBy.power;
    // applyNum is measured against the player's power or level, depending on applyType. Reaching
    // it is enough: with 35 asked for, level 34 is too low and 35 will do.
    const isTooLow = (isByPower ? userValue.battleNum : userValue.level) < applyNum;
    this.UnionName.text = `${name}(${text('union_dsj', level)})`;
    this.UserName.text = text('union_hzmc', presidentName);
    this.NumMax.text = `${text('union_rs')}${num}/${max}`;
    this.NumMax.color = colors.paper[isFull ? 'bad' : 'good'];
    this.IsNum.text = isByPower
      ? text('union_xydzl', StringHelper.formatNumber(applyNum))
      : text('union_xyddj', applyNum);
    this.BtnUnion.disabled = isFull || isTooLow;
    // Of several reasons only one is shown: being full comes before a condition that isn't met,
    // and the state of the application counts only when neither applies.
    if (isFull) this.BtnUnion.label = text('union_rsym');
    else if (isTooLow) this.BtnUnion.label = text('union_tjbz');
    else this.BtnUnion.label = text(state === Application.withdraw ? 'union_qxsq' : 'union_sqjr');
  }
}
