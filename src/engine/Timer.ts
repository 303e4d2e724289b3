import { callSafely } from './callSafely';

type Handler = (...values: never[]) => unknown;

interface Call {
  owner: unknown;
  handler: Handler;
  values: unknown[];
  /** Time between two runs; undefined for a single call. */
  every?: number;
  due: number;
  done: boolean;
}

/**
 * Calls handlers after a time, driven from outside by `update`. Arming the same owner and handler again replaces
 * the pending call unless told otherwise. While `scale` is 0 everything waits. An error ends only its own handler.
 */
export class Timer {
  scale = 1;
  /** Milliseconds that this timer has run, as its scale counted them. */
  now = 0;
  #calls: Call[] = [];

  /** Runs the handler every `ms`. A late frame runs it once, not once for each missed turn. */
  loop<O>(
    ms: number,
    owner: O,
    handler: (this: O, ...values: never[]) => unknown,
    values: unknown[] = [],
  ): void {
    this.#arm({ owner, handler, values, every: Math.max(ms, 1), due: this.now + ms, done: false }, true);
  }

  once<O>(
    ms: number,
    owner: O,
    handler: (this: O, ...values: never[]) => unknown,
    values: unknown[] = [],
    replace = true,
  ): void {
    this.#arm({ owner, handler, values, due: this.now + ms, done: false }, replace);
  }

  /** Runs the handler on every frame. */
  frameLoop<O>(owner: O, handler: (this: O) => unknown): void {
    this.#arm({ owner, handler, values: [], every: 0, due: this.now, done: false }, true);
  }

  clear<O>(owner: O, handler: (this: O, ...values: never[]) => unknown, onceOnly = false): void {
    this.#drop(
      (call) => call.owner === owner && call.handler === handler && (!onceOnly || call.every === undefined),
    );
  }

  clearAll(owner: unknown): void {
    this.#drop((call) => call.owner === owner);
  }

  /** How many calls are pending; a screen that left should leave none behind. */
  get pending(): number {
    return this.#calls.length;
  }

  update(ms: number): void {
    if (this.scale === 0) return;
    this.now += ms * this.scale;
    const due = this.#calls.filter((call) => call.due <= this.now).sort((a, b) => a.due - b.due);
    for (const call of due) {
      if (call.done) continue;
      if (call.every === undefined) this.#drop((other) => other === call);
      else call.due = call.due + call.every > this.now ? call.due + call.every : this.now + call.every;
      callSafely(() => call.handler.apply(call.owner as never, call.values as never[]));
    }
  }

  #arm(call: Call, replace: boolean): void {
    if (replace) this.clear(call.owner, call.handler);
    this.#calls.push(call);
  }

  #drop(which: (call: Call) => boolean): void {
    this.#calls = this.#calls.filter((call) => {
      if (!which(call)) return true;
      call.done = true;
      return false;
    });
  }
}

/** The timer of everything on screen; it stands still while the game is paused. */
export const timer = new Timer();
