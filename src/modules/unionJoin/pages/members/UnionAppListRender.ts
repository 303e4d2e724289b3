/*
 * Draws an applicant with name, level, battle number and online state, and turns the two buttons
 * into events that carry the Data of the row. Nothing is decided here: the popup that hears
 * "agree" and "refuse" checks for room and sends the answer.
 */
import { fit } from '#controls/items/itemCell';
import { claimButton, colors, ground, heading, plainButton, softText } from '#controls/kit';
import type { FamilyApplyListValue } from '#data/messages/modules/unionJoin';
import { box, caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { fullName } from './fullName';

/**
 * Shared by both buttons. With a width of 96 and right edges at 12 and 116, they stand 8 pixels
 * apart.
 */
const BUTTON = { centerY: 0, width: 96, height: 56 } as const;
/** For the name, before the buttons. */
const ROOM = 300;

/** Somebody who wants to join. Fires "agree" and "refuse". */
export class UnionAppListRender extends viewOf(
  box(
    'UnionAppListRender',
    { width: 544, height: 104 },
    ground('row'),
    heading('Name', { left: 18, top: 10 }),
    softText('Level', { left: 18, top: 44 }),
    softText('Btlle', { left: 96, top: 44 }),
    softText('Online', { left: 18, top: 72 }),
    claimButton('BtnYes', caption('union_sty'), { ...BUTTON, right: 116 }),
    plainButton('BtnNo', caption('union_sjj'), { ...BUTTON, right: 12 }),
  ),
) {
  declare Data: FamilyApplyListValue;

  override initEvent(): void {
    this.BtnYes.addEventListener('click', this, () => this.dispatchEvent('agree', [this.Data]));
    this.BtnNo.addEventListener('click', this, () => this.dispatchEvent('refuse', [this.Data]));
  }

  override commitData(): void {
    const { role, online } = this.Data;
    this.Name.text = fullName(role);
    // A name that starts at 18 and takes at most 300 pixels ends by 318, short of BtnYes at 544 -
    // 116 - 96 = 332.
    fit(this.Name, ROOM, [24, 18]);
    // An absent role does not break the row: level and battle number then show as 0.
    this.Level.text = `${role?.level ?? 0}级`;
    this.Btlle.text = text('union_zhanli') + (role?.battleNum ?? 0);
    // Above 0, online is a span of time that goes into the text; at 0 or below a fixed text is
    // used. The colour on the next line tests the same condition and has to change with it.
    this.Online.text = online > 0 ? text('union_slxsc', StringHelper.formatTime8(online)) : text('union_szx');
    this.Online.color = colors.paper[online > 0 ? 'bad' : 'good'];
  }
}
