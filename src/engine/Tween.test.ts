/*
 * Drives the shared timer and the tweens by hand through `stage.update`, so no real time has to
 * pass. `calls` records which handlers ran and in what order, and also serves as the owner under
 * which the timer calls are armed and cleared.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Stage } from './Stage';
import { timer } from './Timer';
import { Tween } from './Tween';

let stage: Stage;
let calls: string[];
beforeEach(() => {
  stage = new Stage(640, 1136);
  calls = [];
});
afterEach(() => {
  timer.scale = 1;
  timer.clearAll(calls);
});

const first = (name = 'first') => void calls.push(name);
const second = () => void calls.push('second');

test('a loop runs once in a late frame and keeps its distance; a new call replaces the pending one', () => {
  timer.loop(100, calls, first);
  timer.once(150, calls, second);
  timer.once(250, calls, second);
  // Time stands at 90, 110, 210, 710, 800 and 810. At 710 the single call due at 250 runs before
  // the loop's turn due at 300, and the next turn moves to 810.
  const counts = [90, 20, 100, 500, 90, 10].map((ms) => {
    stage.update(ms);
    return calls.length;
  });
  expect(counts).toEqual([0, 1, 2, 4, 4, 5]);
  expect(calls).toEqual(['first', 'first', 'second', 'first', 'first']);
});

test('a call that was taken back in the same frame does not run', () => {
  // Runs first and marks the other call as done, which `update` checks because its list of due
  // calls is already made.
  timer.once(10, calls, () => timer.clear(calls, second));
  timer.once(20, calls, second);
  stage.update(30);
  expect(calls).toEqual([]);
});

test('tweens of one target run side by side from the values at their start, and end once', () => {
  const target = { x: 0, y: 10, alpha: 0 };
  Tween.to(target, { x: 100 }, 100, undefined, () => first('x'));
  Tween.to(target, { y: 20 }, 100, undefined, () => first('y'), 100);
  Tween.from(target, { alpha: 1 }, 200);
  // Set before the delayed tween starts: at 150 it is halfway from 0 to 20, hence 10. Starting
  // from the earlier 10 would give 15.
  target.y = 0;
  stage.update(50);
  expect(target).toEqual({ x: 50, y: 0, alpha: 0.75 });
  stage.update(100);
  expect(target).toEqual({ x: 100, y: 10, alpha: 0.25 });
  Tween.clear(target);
  stage.update(500);
  expect(target).toEqual({ x: 100, y: 10, alpha: 0.25 });
  expect(calls).toEqual(['x']);
});

test('what fails holds up neither the other calls of a frame nor those of the next', async () => {
  const uncaught = vi.spyOn(globalThis, 'queueMicrotask').mockImplementation(() => {});
  const fail = (): never => {
    throw new Error('broken');
  };
  const broken = {
    set x(_: number) {
      fail();
    },
  };
  const target = { x: 0 };
  timer.once(10, calls, fail);
  Tween.to(broken, { x: 1 }, 20);
  Tween.to({ x: 0 }, { x: 1 }, 10, undefined, fail);
  Tween.to(target, { x: 100 }, 20);
  stage.update(10);
  expect(target.x).toBe(50);
  stage.update(10);
  stage.update(10);
  // The four are the timer call, the setter halfway and at the end, and the `complete`. The third
  // frame adds none, as a tween is dropped before its last values are set.
  expect([target.x, Tween.count, uncaught.mock.calls.length]).toEqual([100, 0, 4]);
  uncaught.mockRestore();
});

test('a paused game holds timers and tweens where they are', () => {
  const target = { x: 0 };
  Tween.to(target, { x: 100 }, 100);
  timer.once(50, calls, first);
  timer.scale = 0;
  stage.update(1000);
  expect([target.x, calls]).toEqual([0, []]);
  timer.scale = 2;
  stage.update(25);
  expect([target.x, calls]).toEqual([50, ['first']]);
});
