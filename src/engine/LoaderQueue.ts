import { host } from './host';

/** Browsers open no more connections to one server, so whatever they get beyond that they would order themselves. */
const AT_ONCE = 6;

interface Order {
  /** Shared with the load that needs the file, which may become more urgent while it waits. */
  urgency: { priority: number };
  start: () => void;
}

/** Fetches a few files at a time: those with the lowest priority number first, equal ones in the order they came. */
export class LoaderQueue {
  #waiting: Order[] = [];
  #running = 0;

  async fetch(address: string, urgency: { priority: number }): Promise<ArrayBuffer> {
    if (this.#running >= AT_ONCE) {
      await new Promise<void>((start) => this.#waiting.push({ urgency, start }));
    } else {
      this.#running += 1;
    }
    try {
      return await host.fetchFile(address);
    } finally {
      this.#startNext();
    }
  }

  /** Hands the place of a finished file to the next one. */
  #startNext(): void {
    const [first, ...others] = this.#waiting;
    if (!first) {
      this.#running -= 1;
      return;
    }
    const next = others.reduce(
      (best, order) => (order.urgency.priority < best.urgency.priority ? order : best),
      first,
    );
    this.#waiting.splice(this.#waiting.indexOf(next), 1);
    next.start();
  }
}
