/*
 * Runs the retry loop on fake timers, so pauses that add up to half a minute pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Logger } from './Logger';
import { retry } from './Retry';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a failing step is repeated at ever longer distances until it works', async () => {
  const log = vi.spyOn(Logger, 'log').mockImplementation(() => {});
  const times: number[] = [];
  const start = Date.now();
  const result = retry('加载失败：', async () => {
    times.push(Date.now() - start);
    if (times.length === 1) throw new Error('offline');
    return times.length === 10 ? 'done' : false;
  });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await result).toBe('done');
  // Pauses double from 100 to 6400 and then stay at 10 000: 6300 + 6400 = 12 700, then 22 700.
  // Throwing and giving false count alike.
  expect(times).toEqual([0, 100, 300, 700, 1500, 3100, 6300, 12_700, 22_700, 32_700]);
  expect(log).toHaveBeenCalledTimes(9);
  expect(log).toHaveBeenCalledWith('加载失败：Error: offline');
});

test('an aborted step neither runs again nor gives a result', async () => {
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
  const stop = new AbortController();
  const step = vi.fn(async () => false);
  const waiting = retry('', step, { signal: stop.signal });
  // Falls within the first pause of 100 ms, so the abort has to end the wait and clear its timer.
  await vi.advanceTimersByTimeAsync(50);
  stop.abort();
  expect(await waiting).toBeUndefined();
  expect(step).toHaveBeenCalledTimes(1);
  expect(vi.getTimerCount()).toBe(0);
});
