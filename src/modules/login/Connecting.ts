/*
 * Tries to open a connection and reports one outcome, opened or gaveUp. start listens and
 * connects, an error leads to the next attempt, and both ends call stop before they report, so
 * that later events of the connection no longer arrive here.
 */
import type { Connection } from '#network/Connection';

const ATTEMPTS = 4;

interface Outcome {
  opened(): void;
  /** All attempts have failed. */
  gaveUp(): void;
}

/** Opens a connection. A failed attempt is followed by the next one at once, a few times. */
export class Connecting {
  #connection: Connection;
  #outcome: Outcome;
  #failures = 0;

  constructor(connection: Connection, outcome: Outcome) {
    this.#connection = connection;
    this.#outcome = outcome;
  }

  start(host: string, port: number): void {
    this.#failures = 0;
    this.#connection.addEventListener('connect', this, this.onConnect);
    this.#connection.addEventListener('error', this, this.onConnectError);
    this.#connection.connect(host, port);
  }

  /**
   * Only stops listening; the connection itself is left as it is.
   */
  stop(): void {
    this.#connection.removeEventListener('connect', this, this.onConnect);
    this.#connection.removeEventListener('error', this, this.onConnectError);
  }

  protected onConnect(): void {
    this.stop();
    this.#outcome.opened();
  }

  protected onConnectError(): void {
    this.#failures += 1;
    // Failures 1 to 3 connect again, without repeating host and port; the fourth gives up.
    if (this.#failures < ATTEMPTS) return this.#connection.connect();
    this.stop();
    this.#outcome.gaveUp();
  }
}
