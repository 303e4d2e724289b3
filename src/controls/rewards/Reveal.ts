import { timer } from '#engine/Timer';
import type { ResultCard } from './ResultCard';

const APART = 250;
/** Until the last card has told what it is. */
const LAST = 750;

/** Shows what was won card by card. Who doesn't want to wait calls `finish`. */
export class Reveal {
  #cards: readonly ResultCard[] = [];
  #next = 0;
  #done: () => void;

  constructor(done: () => void) {
    this.#done = done;
  }

  get isRunning(): boolean {
    return this.#cards.length > 0;
  }

  start(cards: readonly ResultCard[]): void {
    this.stop();
    this.#cards = cards;
    for (const card of cards) card.conceal();
    this.showNext();
  }

  finish(): void {
    if (!this.isRunning) return;
    for (const card of this.#cards) card.finish();
    this.stop();
    this.#done();
  }

  stop(): void {
    timer.clearAll(this);
    this.#cards = [];
    this.#next = 0;
  }

  protected showNext(): void {
    this.#cards[this.#next++]?.reveal();
    if (this.#next < this.#cards.length) timer.once(APART, this, this.showNext);
    else timer.once(LAST, this, this.finish);
  }
}
