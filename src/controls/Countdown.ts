import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';

/** An end may come back with no time left; what it asks the server then is asked once a second at the most. */
const BETWEEN_ENDS = 1000;

/**
 * Counts the seconds to a moment. It runs while its view is on display and ends there, once; a view that comes back
 * later shows what is left by then. A list needs one for all of its rows.
 */
export class Countdown {
  #view: Node;
  #draw: (seconds: number) => void;
  #end: (() => void) | undefined;
  #deadline = 0;
  #lastEnd = 0;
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
    return Math.max(0, Math.ceil((this.#deadline - Date.now()) / 1000));
  }

  start(seconds: number): void {
    this.#deadline = Date.now() + seconds * 1000;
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
    const now = Date.now();
    if (now < Math.max(this.#deadline, this.#lastEnd + BETWEEN_ENDS)) {
      this.#wait();
      return;
    }
    this.#running = false;
    this.#lastEnd = now;
    this.#end?.();
  }

  protected pause(): void {
    timer.clear(this, this.tick);
  }

  /** Until the next whole second, or until the next end is due. */
  #wait(): void {
    if (!this.#view.stage) return;
    const now = Date.now();
    const left = this.#deadline - now;
    const toNextSecond = left - (Math.ceil(left / 1000) - 1) * 1000;
    const ms = left > 0 ? toNextSecond : this.#lastEnd + BETWEEN_ENDS - now;
    timer.once(Math.max(0, ms), this, this.tick);
  }
}
