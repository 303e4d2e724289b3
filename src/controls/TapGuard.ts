import { timer } from '#engine/Timer';

/** Ignores the second of two hasty taps on what spends something: `if (!this.#guard.pass()) return;` */
export class TapGuard {
  #openAt = -Infinity;

  pass(ms = 250): boolean {
    if (timer.now < this.#openAt) return false;
    this.#openAt = timer.now + ms;
    return true;
  }
}
