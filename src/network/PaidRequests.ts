import type { Message } from '#data/codec';
import { timer } from '#engine/Timer';

/** After this many milliseconds without an answer a request holds up the next ones no longer. */
const PATIENCE = 15_000;

interface Sending {
  /** Gives the number of the request, or 0 when it could not be sent. */
  send(message: Message): number;
  /** Whether its answer may still come. */
  isExpected(sn: number): boolean;
}

/**
 * Requests of one kind that cost the player something go out one by one, so that an impatient second tap doesn't pay
 * twice: an equal one is dropped while the first is under way, another one waits for its turn.
 */
export class PaidRequests {
  #sending: Sending;
  #underWay: { text: string; sn: number; since: number } | undefined;
  #waiting: Message[] = [];

  constructor(sending: Sending) {
    this.#sending = sending;
  }

  request(message: Message): void {
    this.#forgetLost();
    const text = textOf(message);
    if (text === this.#underWay?.text || this.#waiting.some((other) => textOf(other) === text)) return;
    this.#waiting.push(message);
    this.sendNext();
  }

  /** Something has arrived: if it was the answer, an equal request may go out again. */
  release(): void {
    if (this.#underWay && !this.#sending.isExpected(this.#underWay.sn)) this.#underWay = undefined;
  }

  sendNext(): void {
    while (!this.#underWay && this.#waiting.length > 0) {
      const next = this.#waiting.shift()!;
      const sn = this.#sending.send(next);
      if (sn) this.#underWay = { text: textOf(next), sn, since: timer.now };
    }
  }

  /** What waited behind a request without an answer was meant for another moment. */
  #forgetLost(): void {
    if (!this.#underWay) return;
    const { sn, since } = this.#underWay;
    if (this.#sending.isExpected(sn) && timer.now - since < PATIENCE) return;
    this.#underWay = undefined;
    this.#waiting = [];
  }
}

/** What can't be written fails here, before it waits for its turn. */
const textOf = (message: Message): string => message.encode().join();
