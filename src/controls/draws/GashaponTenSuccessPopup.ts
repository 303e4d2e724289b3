/*
 * Presents up to ten drawn things as cards in two rows. commitData hands the values to the cards,
 * hides the closing hint and starts a Reveal over the cards in use, whose callback shows the hint.
 * A tap goes through close, which finishes a running Reveal and closes only when none is running.
 */
import { backdrop, brushText, closeHint, ground } from '../kit';
import { popup } from '../Popup';
import { ResultCard } from '../rewards/ResultCard';
import { Reveal } from '../rewards/Reveal';
import type { ResourceValue } from '#data/messages/common';
import { caption, dialog, each, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';

const SLOTS = 10;
/**
 * Written out as a tuple so that the type checker knows the names Content1 to Content10. It has to
 * agree with SLOTS.
 */
const slots = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
const PER_ROW = 5;
/**
 * Slot 7 is the second of the second row: x is 28 + 1 * 120 = 148 and y is 430 + 1 * 170 = 600.
 */
const PITCH = { x: 120, y: 170 };

/** Up to ten things that were drawn together. A tap shows the rest of them at once, the next one closes. */
export class GashaponTenSuccessPopup extends popup(
  viewOf(
    dialog(
      'GashaponTenSuccessPopup',
      { width: 640, height: 1136 },
      ground('overlay', { top: -300, bottom: -300 }),
      backdrop(),
      brushText('Title', { text: caption('gashapon_congratulations'), centerX: 0, y: 290, fontSize: 64 }),
      each(slots, (slot) =>
        view(`Content${slot}`, ResultCard, {
          x: 28 + ((slot - 1) % PER_ROW) * PITCH.x,
          y: 430 + Math.floor((slot - 1) / PER_ROW) * PITCH.y,
        }),
      ),
      closeHint('CloseTips'),
    ),
  ),
  { life: 'kept', opening: false, closing: false, outlasts: true },
) {
  static Show = (values: readonly ResourceValue[]) => GashaponTenSuccessPopup.open(values);
  declare Data: readonly ResourceValue[];
  #reveal = new Reveal(() => (this.CloseTips.visible = true));

  override initUI(): void {
    this.CloseTips.bottom = 290;
  }

  override commitData(): void {
    const cards = numbered<GashaponTenSuccessPopup, 'Content'>(this, 'Content', 1, SLOTS);
    // Runs over all ten cards, not just the values: after three values, cards 4 to 10 are hidden
    // and get undefined, so nothing of an earlier draw stays in them.
    cards.forEach((card, index) => {
      card.visible = index < this.Data.length;
      card.Data = this.Data[index];
    });
    this.CloseTips.visible = false;
    // The hidden cards are left out, so the Reveal doesn't spend time on them.
    this.#reveal.start(cards.slice(0, this.Data.length));
  }

  override close(): void {
    if (this.#reveal.isRunning) this.#reveal.finish();
    else super.close();
  }
}
