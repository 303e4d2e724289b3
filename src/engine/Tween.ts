import { callSafely } from './callSafely';
import { ease as eases, type Ease } from './Ease';
import { timer } from './Timer';

type NumberKeys<T> = { [K in keyof T]: T[K] extends number | undefined ? K : never }[keyof T];
export type TweenValues<T> = { [K in NumberKeys<T>]?: number };

interface Running {
  target: object;
  values: Record<string, number>;
  from?: Record<string, number>;
  start: number;
  ms: number;
  ease: Ease;
  complete: (() => void) | undefined;
  stopped: boolean;
}

let running: Running[] = [];

/** Moves numbers of an object over time. Several tweens on one target run side by side; none replaces another. */
export const Tween = {
  /** Runs from the values at its start to the given ones. Returns what stops it where it is. */
  to<T extends object>(
    target: T,
    values: TweenValues<T>,
    ms: number,
    ease: Ease = eases.linear,
    complete?: () => void,
    delay = 0,
  ): () => void {
    const tween: Running = {
      target,
      values: values as Record<string, number>,
      start: timer.now + delay,
      ms,
      ease,
      complete,
      stopped: false,
    };
    running.push(tween);
    return () => stop((other) => other === tween);
  },

  /** Jumps to the given values, then runs back to the present ones. */
  from<T extends object>(
    target: T,
    values: TweenValues<T>,
    ms: number,
    ease?: Ease,
    complete?: () => void,
    delay = 0,
  ): () => void {
    const rest = read(target, values);
    Object.assign(target, values);
    return Tween.to(target, rest as TweenValues<T>, ms, ease, complete, delay);
  },

  /** Stops all tweens of a target where they are; their `complete` does not run. */
  clear(target: object): void {
    stop((tween) => tween.target === target);
  },

  /** How many tweens run or wait for their start. */
  get count(): number {
    return running.length;
  },

  /** What they move. */
  get targets(): readonly object[] {
    return running.map(({ target }) => target);
  },

  isRunning: (target: object): boolean => running.some((tween) => tween.target === target),

  update(): void {
    for (const tween of [...running]) {
      if (!tween.stopped && timer.now >= tween.start) callSafely(() => move(tween));
    }
  },
};

function move(tween: Running): void {
  const { target, values, start, ms, ease } = tween;
  tween.from ??= read(target, values);
  const share = ms > 0 ? Math.min((timer.now - start) / ms, 1) : 1;
  const way = share === 1 ? 1 : ease(share);
  // First, so that a target that fails to take its last values isn't given them for ever.
  if (share === 1) stop((other) => other === tween);
  const now: Record<string, number> = {};
  for (const [key, from] of Object.entries(tween.from)) now[key] = from + (values[key]! - from) * way;
  Object.assign(target, now);
  if (share === 1) tween.complete?.();
}

function read(target: object, values: object): Record<string, number> {
  const from: Record<string, number> = {};
  for (const key of Object.keys(values)) from[key] = (target as Record<string, number | undefined>)[key] ?? 0;
  return from;
}

function stop(which: (tween: Running) => boolean): void {
  running = running.filter((tween) => {
    if (!which(tween)) return true;
    tween.stopped = true;
    return false;
  });
}
