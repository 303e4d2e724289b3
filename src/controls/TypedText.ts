import type { Label } from '#engine/Label';
import { UpdateManager } from '#managers/UpdateManager';

/** Milliseconds from one character to the next. */
const PACE = 100;

/** Writes a text into a label as if somebody were typing it. */
export class TypedText {
  /** The player has asked for the whole text; it is there with the next character. */
  isHurried = false;
  #label: Label;
  #characters: string[] = [];
  #shown = 0;

  constructor(label: Label) {
    this.#label = label;
  }

  get isComplete(): boolean {
    return this.#shown === this.#characters.length;
  }

  /** Starts anew, in place of the text before. */
  type(text: string): void {
    this.#characters = Array.from(text);
    this.#shown = 0;
    this.isHurried = false;
    this.next();
  }

  stop(): void {
    UpdateManager.instance.removeDelayCall(this, this.next);
  }

  /** The player has tapped: the first tap shows the whole text. Tells whether it was there already. */
  hurry(): boolean {
    const isRead = this.isComplete || this.isHurried;
    this.isHurried = true;
    return isRead;
  }

  protected next(): void {
    this.#shown = this.isHurried ? this.#characters.length : this.#shown + 1;
    this.#label.text = this.#characters.slice(0, this.#shown).join('');
    if (!this.isComplete) UpdateManager.instance.delayCall(this, this.next, PACE);
  }
}
