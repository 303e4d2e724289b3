/*
 * Draws one row of the floor rewards: the progress, the gift, and either a button or the mark of a
 * claimed gift. All of it is derived from the state and the passed floors whenever the data is
 * set. The button decides nothing itself but hands the row back to the callback in its data.
 */
import { HItemListRender4 } from '#controls/items/strips';
import { buttonLooks, colors, ground, heading, kit, plainButton, softText } from '#controls/kit';
import { ClaimState } from '#data/ClaimState';
import { dialog, effect, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { AnimHelper } from '#helpers/AnimHelper';
import { DataManager } from '#managers/DataManager';
import { text } from '#helpers/text';

/** A reward for passed floors. */
export interface PassRewardRow {
  /** The floors that it takes. */
  id: number;
  state: number;
  /**
   * The same number in every row, not one counted for this reward.
   */
  passed: number;
  /** The player claims it or, as long as it is closed, wants to go on. */
  tapped: (row: PassRewardRow) => void;
}

export class HangupThreeClearRednder extends viewOf(
  dialog(
    'HangupThreeClearRednder',
    { width: 560, height: 100 },
    ground('row'),
    heading('ClearLab', { left: 18, top: 14 }),
    softText('ClearNum', { right: 148, top: 17 }),
    view('RewBox', HItemListRender4, { left: 18, top: 50 }),
    plainButton(
      'BtnBuy',
      '',
      { width: 116, height: 56, right: 14, centerY: 0, labelSize: 24 },
      effect('Amin', 'ButtonScaleSUI'),
    ),
    image('Taken', { skin: kit('taken'), right: 24, centerY: 0 }),
  ),
) {
  declare Data: PassRewardRow;

  override initEvent(): void {
    // The data is read at the tap, so this one listener serves whichever row the renderer shows by
    // then.
    this.BtnBuy.addEventListener('click', this, () => this.Data.tapped(this.Data));
  }

  override commitData(): void {
    const { id, state, passed } = this.Data;
    const row = DataManager.getJsonItem('JsonHangupGift', id);
    const isClaimable = state === ClaimState.claimable;
    this.ClearLab.text = text('hangup_dqtg', id);
    // The floor itself counts as passed only when its gift is claimed.
    const reached = isClaimable ? id : passed;
    // With 60 floors passed, a claimable reward for 45 shows 45/45, while a closed one for 65
    // shows 60/65 in the bad colour.
    this.ClearNum.text = `${reached}/${id}`;
    this.ClearNum.color = colors.paper[reached < id ? 'bad' : 'good'];
    // Only the part of the gift before the first # is shown; without a table row the box gets
    // undefined.
    this.RewBox.setData(undefined, row?.gift.split('#')[0], 420, 40);
    this.BtnBuy.visible = state !== ClaimState.claimed;
    this.Taken.visible = state === ClaimState.claimed;
    this.BtnBuy.label = text(isClaimable ? 'hangup_lq' : 'hangup_qw');
    // The plain look is assigned too, so that a row loses the claim look once it is no longer
    // claimable.
    Object.assign(this.BtnBuy, buttonLooks[isClaimable ? 'claim' : 'plain']);
    AnimHelper.planAndStopAnim('Amin', isClaimable, this);
  }
}
