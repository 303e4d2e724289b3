import { UpdateManager } from '#managers/UpdateManager';

/** Longer than an HTTP request may take, and short enough for a player who sees nothing happen. */
const PATIENCE = 11_000;

/** Sees to it that no step of the login keeps the player waiting for ever. */
export class LoginWatchdog {
  #gaveUp: (() => void) | undefined;

  /** Whether a step is under way. */
  get isWatching(): boolean {
    return this.#gaveUp !== undefined;
  }

  /** A step has begun, in place of the one before, that comes to an end by itself. */
  begin(): void {
    this.rest();
    this.#gaveUp = () => {};
  }

  /** The same for one that may lead nowhere: then `gaveUp` runs. */
  watch(gaveUp: () => void): void {
    this.#gaveUp = gaveUp;
    UpdateManager.instance.delayCall(this, this.giveUp, PATIENCE);
  }

  rest(): void {
    this.#gaveUp = undefined;
    UpdateManager.instance.removeDelayCall(this, this.giveUp);
  }

  protected giveUp(): void {
    const gaveUp = this.#gaveUp;
    this.rest();
    gaveUp?.();
  }
}
