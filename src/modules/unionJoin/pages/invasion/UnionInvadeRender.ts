/*
 * Draws an invader as a row with a life bar and, at its right, either the button to fight or the
 * time until its return. Both stand in the same place and bossState picks between them, so exactly
 * one is visible. The time left is worked out on every commitData, which is why drawing the cell
 * again is enough to move it on.
 */
import {
  ground,
  heading,
  lifeBar,
  mainButton,
  numberText,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import type { FamilySecret } from '#data/messages/modules/unionJoin';
import { box, caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/**
 * The one value of bossState with which the button shows; any other brings up the time.
 */
export const ALIVE = 1;

/** An invader with the life that is left to it, or the time until it comes back. Fires "fight". */
export class UnionInvadeRender extends viewOf(
  box(
    'UnionInvadeRender',
    { width: 584, height: 124 },
    ground('row'),
    heading('Name', { left: 18, top: 14 }),
    lifeBar('Life', { left: 18, top: 54, width: 180 }),
    paperText('Rhp', { left: 212, top: 48, fontSize: 20 }),
    softText('RewNumDesc', { left: 18, bottom: 14 }),
    mainButton('BtnBattle', caption('union_sctz'), { right: 16, centerY: 0, width: 130 }),
    box(
      'TimeBox',
      { right: 16, centerY: 0, width: 140, height: 60 },
      numberText('Time', { centerX: 0, top: 0 }),
      softText('TimeDesc', { text: caption('union_lmrqbosshf'), centerX: 0, bottom: 0 }),
    ),
  ),
) {
  declare Data: FamilySecret;

  override initEvent(): void {
    this.BtnBattle.addEventListener('click', this, () => this.dispatchEvent('fight', [this.Data]));
  }

  override commitData(): void {
    const { bossId, bossState, rebirthTime, maxHp, remainHp } = this.Data;
    const row = DataManager.getJsonItem('JsonFamilyMonster', bossId);
    // Whole percent, rounded down: 4567 of 10000 gives 45, and less than one percent gives 0. Both
    // values may be absent; life left then counts as 0. The divisor is at least 1, so a maximum of
    // 0 does not divide by zero.
    const share = Math.floor((Number(remainHp ?? 0) * 100) / Math.max(1, Number(maxHp ?? 1)));
    this.Name.text = row?.name ?? '';
    this.Name.color = qualityColor(row?.quality ?? 1, 'paper');
    // The bar takes a fraction and the text beside it the percentage. Both use the same rounded
    // share, so 45 becomes 0.45 here and they agree.
    this.Life.value = share / 100;
    this.Rhp.text = text('union_lmrqsyxl', share);
    // The third of the comma-separated fields of the reward goes into the text. Without a row the
    // optional chain ends before split, and both arguments are undefined.
    this.RewNumDesc.text = text('union_newgrgxjtgx', row?.reward.split(',')[2], row?.family_exp);
    // Rounded up, so that 0.3 seconds still show as 1 and the display does not reach 0 before the
    // time is over.
    this.Time.text = StringHelper.formatTime1(Math.ceil(secondsLeft(this.Data, rebirthTime)));
    this.BtnBattle.visible = bossState === ALIVE;
    this.TimeBox.visible = bossState !== ALIVE;
  }
}
