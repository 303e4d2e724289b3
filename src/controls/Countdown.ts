import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { now } from '#helpers/clock';
import { StringHelper } from '#helpers/StringHelper';
import { LoadServiceBar } from '#network/LoadServiceBar';

/**
 * At its end a countdown mostly asks the server how to go on, and the answer may be that no time is left. It asks again a
 * second later then, and waits twice as long each further time.
 */
const BETWEEN_ENDS = 1000;
const LONGEST_WAIT = 60_000;

/**
 * Counts the seconds to a moment. It runs while its view is on display and ends there, once; a view that comes back
 * later shows what is left by then. A list needs one for all of its rows: it counts to the next end among them, and its
 * `draw` refreshes the list. Times of a record are started with `secondsLeft`.
 */
export class Countdown {
  #view: Node;
  #draw: (seconds: number) => void;
  #end: (() => void) | undefined;
  #deadline = 0;
  #lastEnd = 0;
  /** Ends in a row after which no time was left again. */
  #vain = 0;
  #running = false;

  /** `draw` gets the whole seconds that are left, down to 0. */
  constructor(view: Node, draw: (seconds: number) => void, end?: () => void) {
    this.#view = view;
    this.#draw = draw;
    this.#end = end;
    view.addEventListener('added', this, this.tick);
    view.addEventListener('removed', this, this.pause);
  }

  get seconds(): number {
    return Math.max(0, Math.ceil((this.#deadline - now()) / 1000));
  }

  start(seconds: number): void {
    if (seconds > 0) this.#vain = 0;
    else if (!this.#running) this.#vain += 1;
    this.#deadline = now() + seconds * 1000;
    this.#running = true;
    this.#draw(this.seconds);
    this.#wait();
  }

  stop(): void {
    this.#running = false;
    this.pause();
  }

  protected tick(): void {
    if (!this.#running) return;
    this.#draw(this.seconds);
    const time = now();
    if (time < Math.max(this.#deadline, this.#nextEnd())) {
      this.#wait();
      return;
    }
    this.#running = false;
    this.#lastEnd = time;
    if (this.#end) LoadServiceBar.instance.quietly(this.#end);
  }

  protected pause(): void {
    timer.clear(this, this.tick);
  }

  #nextEnd(): number {
    return this.#lastEnd + Math.min(BETWEEN_ENDS * 2 ** Math.max(0, this.#vain - 1), LONGEST_WAIT);
  }

  /** Until the next whole second, or until the next end is due. */
  #wait(): void {
    if (!this.#view.stage) return;
    const time = now();
    const left = this.#deadline - time;
    const toNextSecond = left - (Math.ceil(left / 1000) - 1) * 1000;
    const ms = left > 0 ? toNextSecond : this.#nextEnd() - time;
    timer.once(Math.max(0, ms), this, this.tick);
  }
}

/** Counts in a label, as 01:02:03 or as `write` says. */
export const countdownLabel = (
  label: Label,
  end?: () => void,
  write: (seconds: number) => string = StringHelper.formatTime1,
): Countdown => new Countdown(label, (seconds) => (label.text = write(seconds)), end);
