/*
 * Checks both clocks behind `UpdateManager`: delayed calls run on the engine's timer, which the
 * tests push forward by hand, and per-second handlers run on `setInterval`, which needs fake
 * timers. The tests share one instance, so what still runs has to be cleared after each.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { timer } from '#engine/Timer';
import { UpdateManager } from './UpdateManager';

const { instance } = UpdateManager;
afterEach(() => {
  instance.stopUpdate();
  vi.useRealTimers();
});

it('delays a call once; a later one for the same handler replaces it unless told otherwise', () => {
  const screen = { calls: [] as unknown[] };
  const onTime = function (this: typeof screen, argument: unknown) {
    this.calls.push([timer.now - start, argument]);
  };
  const start = timer.now;
  instance.delayCall(screen, onTime, 500, ['first']);
  timer.update(100);
  instance.delayCall(screen, onTime, 500, ['a', 'list']);
  for (let frame = 0; frame < 10; frame += 1) timer.update(100);
  // 100 ms had passed when the second call replaced the first, so it fires at 100 + 500, and its
  // array arrives as one argument.
  expect(screen.calls).toEqual([[600, ['a', 'list']]]);

  instance.delayCall(screen, onTime, 100);
  instance.delayCall(screen, onTime, 200, undefined, false);
  timer.update(200);
  // One call from before plus two new ones: `false` lets the second wait beside the first.
  expect(screen.calls).toHaveLength(3);
});

it('takes back a delayed call, and leaves the loops of the same handler', () => {
  const screen = { count: 0 };
  const countUp = function (this: typeof screen) {
    this.count += 1;
  };
  timer.loop(1000, screen, countUp);
  instance.delayCall(screen, countUp, 100, undefined, false);
  instance.removeDelayCall(screen, countUp);
  timer.update(1000);
  expect(screen.count).toBe(1);
  timer.clearAll(screen);
});

it('ticks every second, the newest handler first, and lets one remove itself', () => {
  vi.useFakeTimers();
  const ticks: string[] = [];
  const add = (key: string) => ticks.push(key);
  instance.addTimerHandler('old', undefined, () => add('old'));
  instance.addTimerHandler('new', undefined, () => {
    add('new');
    // The tick walks a reversed copy of the list, so `old` still gets its turn.
    instance.removeTimerHandler('new');
  });
  instance.startUpdate();
  vi.advanceTimersByTime(2000);
  expect(ticks).toEqual(['new', 'old', 'old']);
  instance.removeTimerHandler('old');
});
