/*
 * Drives the one shared LoadBar with tasks whose end the test decides, on a fake clock. The first
 * case follows two lists through the queue, including a failed attempt; the second lets a task
 * fail for good because the game on the server has moved on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { Logger } from '#engine/Logger';
import { Stage } from '#engine/Stage';
import { speakThrough, type Alert } from '#framework/speaker';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { readableTexts } from '../../inspect/drawn';
import { LoadBar } from './LoadBar';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(Logger, 'log').mockImplementation(() => {});
});
afterEach(() => void vi.useRealTimers());

test('lists are loaded in turn, each caller hears of its own, and the player of what takes a second try', async () => {
  const stage = (CustomPopUpManager.stage = new Stage(640, 1136));
  const done: string[] = [];
  const finish: Record<string, (error?: Error) => void> = {};
  const task = (desc: string) => ({
    desc,
    // A name appears in `finish` only when its task is run, so the keys tell what has been
    // started. Calling the entry ends that attempt, with an error as a failure.
    run: () => new Promise<void>((ok, failed) => (finish[desc] = (error) => (error ? failed(error) : ok()))),
  });
  const read = () => readableTexts(stage).map(({ text }) => text);
  void LoadBar.instance.startLoad([task('map'), task('markers')]).then(() => done.push('first'));
  void LoadBar.instance.startLoad([task('shop')]).then(() => done.push('second'));
  await vi.advanceTimersByTimeAsync(0);
  // 120 frames are more than the 91 steps the bar takes by itself, so it must have come to rest.
  for (let frame = 0; frame < 120; frame++) stage.update(16);
  expect(read()).toContain('91%');
  expect(stage.nodeAt(320, 1000)).toBe(LoadBar.instance);

  finish['map']!(new Error('offline'));
  await vi.advanceTimersByTimeAsync(0);
  expect(read()).toContain('网络不太顺畅，正在重试…');
  await vi.advanceTimersByTimeAsync(100);
  // By now the task has been run again, and this entry belongs to the second attempt.
  finish['map']!();
  await vi.advanceTimersByTimeAsync(0);
  // "shop" is missing: the second list waits until the first is through.
  expect(Object.keys(finish)).toEqual(['map', 'markers']);
  finish['markers']!();
  await vi.advanceTimersByTimeAsync(0);
  expect(done).toEqual(['first']);
  finish['shop']!();
  await vi.advanceTimersByTimeAsync(0);
  expect(done).toEqual(['first', 'second']);
  expect(stage.children).toEqual([]);
});

test('what has gone with its version is told once, and leads to the new one', async () => {
  CustomPopUpManager.stage = new Stage(640, 1136);
  const alerts: Alert[] = [];
  speakThrough({ alert: (alert) => void alerts.push(alert) });
  host.isOutdated = () => Promise.resolve(true);
  const reload = vi.spyOn(host, 'reload');
  void LoadBar.instance.startLoad([{ desc: 'shop', run: () => Promise.reject(new Error('404')) }]);
  // Further attempts fail within this second, yet add no alert: the first took the bar off the
  // stage, and without a stage sayTrouble does nothing.
  await vi.advanceTimersByTimeAsync(1000);
  expect(alerts).toHaveLength(1);
  alerts[0]!.done!(true);
  expect(reload).toHaveBeenCalledOnce();
});
