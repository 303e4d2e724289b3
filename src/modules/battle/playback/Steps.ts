import { Logger } from '#engine/Logger';
import { timer } from '#engine/Timer';
import type { Shown } from '../BattleScene';

/** No step takes so long. One whose end was lost must not hold up the battle. */
const PATIENCE = 10_000;

/**
 * The waits of one battle. After `hurry` nothing takes time until `calm`, and what is being waited for is over. After `end`
 * no wait comes back, so nothing of this battle reaches the next one.
 */
export class Steps {
  #isHurried = false;
  #isEnded = false;
  #waiting = new Set<() => void>();

  get isHurried(): boolean {
    return this.#isHurried;
  }

  /** Shows something and waits until it was seen. What can't be shown holds up nothing. */
  show(step: () => Shown): Promise<void> {
    return this.#wait((goOn) => {
      const giveUp = (error: unknown): void => {
        Logger.log(`A step of the battle could not be shown: ${String(error)}`);
        goOn();
      };
      try {
        const shown = step();
        if (!shown) return goOn();
        timer.once(PATIENCE, this, goOn, [], false);
        shown.then(goOn, giveUp);
      } catch (error) {
        giveUp(error);
      }
    });
  }

  pause(ms: number): Promise<void> {
    return this.#wait((goOn) => timer.once(ms, this, goOn, [], false));
  }

  hurry(): void {
    this.#isHurried = true;
    for (const goOn of [...this.#waiting]) goOn();
  }

  calm(): void {
    this.#isHurried = false;
  }

  end(): void {
    this.#isEnded = true;
    this.#waiting.clear();
    timer.clearAll(this);
  }

  #wait(begin: (goOn: () => void) => void): Promise<void> {
    return new Promise((resolve) => {
      if (this.#isEnded) return;
      if (this.#isHurried) return resolve();
      const goOn = (): void => {
        timer.clear(this, goOn);
        if (this.#waiting.delete(goOn)) resolve();
      };
      this.#waiting.add(goOn);
      begin(goOn);
    });
  }
}
