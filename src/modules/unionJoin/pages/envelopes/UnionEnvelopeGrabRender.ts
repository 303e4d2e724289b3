/*
 * Draws one cell of the envelope grid and hands its Data on when it is clicked. Whether the state
 * equals OPEN sets the look: full opacity with a large, pulsing text, or a faded skin with a
 * smaller, still one. The wording follows the state, while skin and title follow the kind of the
 * envelope.
 */
import { fit } from '#controls/items/itemCell';
import { colors, inkText, outline } from '#controls/kit';
import { pulse } from '#controls/pulse';
import type { FamilyRobRedGiftInfoValue } from '#data/messages/modules/unionJoin';
import { dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { kindRow, placeText, skinOf } from './kinds';

export const OPEN = 1;

/**
 * Indexed by state, so the order matters: state 1, which is OPEN, gives 'union_scrlq'.
 */
const states = ['union_scrygq', 'union_scrlq', 'union_scrylq', 'union_scryqw'] as const;
const WIDTH = 142;

/** An envelope, who gave it and what has become of it. Fires "open". */
export class UnionEnvelopeGrabRender extends viewOf(
  dialog(
    'UnionEnvelopeGrabRender',
    { width: WIDTH, height: 162 },
    image('Skin', { left: 0, right: 0, top: 0, bottom: 0 }),
    inkText('Title', { centerX: 0, top: 10, fontSize: 20, ...outline(3) }),
    label('GoldText', { centerX: 0, top: 52, bold: true, ...outline(5) }),
    inkText('Name', { centerX: 0, bottom: 34, fontSize: 20, ...outline(3) }),
    inkText('TextZ', { centerX: 0, bottom: 10, fontSize: 18, color: colors.ink.soft, ...outline(3) }),
  ),
) {
  declare Data: FamilyRobRedGiftInfoValue;

  override initEvent(): void {
    // Data is read when the click comes, so this one listener stays right however often the cell
    // is given another envelope.
    this.addEventListener('click', this, () => this.dispatchEvent('open', [this.Data]));
  }

  override commitData(): void {
    const { type, state, nickname = '', place } = this.Data;
    const isOpen = state === OPEN;
    this.Skin.skin = skinOf(type);
    this.Skin.alpha = isOpen ? 1 : 0.7;
    this.Title.text = kindRow(type)?.name ?? '';
    // A state outside 0 to 3 has no entry and gets the first text.
    this.GoldText.text = text(states[state] ?? states[0]);
    this.GoldText.color = isOpen ? colors.ink.number : colors.ink.text;
    this.GoldText.fontSize = isOpen ? 42 : 28;
    this.Name.text = nickname;
    // Leaves 14 of the 142 pixels free, so the name has 128. The text must be set first, as the
    // fit depends on its length.
    fit(this.Name, WIDTH - 14, [20, 15]);
    this.TextZ.text = placeText(place);
    // Called for both cases, since a cell can be given an envelope that is no longer open after
    // one that was.
    pulse(this.GoldText, isOpen);
  }
}
