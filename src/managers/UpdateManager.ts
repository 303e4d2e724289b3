import { Logger } from '#engine/Logger';
import { timer } from '#engine/Timer';

interface Ticking {
  key: string;
  caller: unknown;
  handler: () => unknown;
}

let ticking: Ticking[] = [];
let ticker: ReturnType<typeof setInterval> | undefined;

function tick(): void {
  for (const { caller, handler } of ticking.toReversed()) handler.call(caller);
}

const instance = {
  /** Calls the per-second handlers from now on, also while the game is paused. */
  startUpdate(): void {
    ticker ??= setInterval(tick, 1000);
  },
  stopUpdate(): void {
    clearInterval(ticker);
    ticker = undefined;
  },

  addTimerHandler<C>(key: string, caller: C, handler: (this: C) => unknown): void {
    if (ticking.some((other) => other.key === key)) Logger.log(`秒处理函数：${key}已在队列中！`);
    ticking.push({ key, caller, handler: handler as () => unknown });
  },
  removeTimerHandler(key: string): void {
    const first = ticking.findIndex((other) => other.key === key);
    ticking = ticking.filter((_, index) => index !== first);
  },

  /**
   * Calls the handler once after some milliseconds; a pause of the game holds it up. A later call for the same caller
   * and handler replaces it.
   */
  delayCall<C, A>(
    caller: C,
    handler: (this: C, argument: A) => unknown,
    delay: number,
    argument?: A,
    replace = true,
  ): void {
    timer.once(delay, caller, handler, [argument], replace);
  },
  removeDelayCall<C>(caller: C, handler: (this: C, ...values: never[]) => unknown): void {
    timer.clear(caller, handler, true);
  },
};

export const UpdateManager = { instance };
