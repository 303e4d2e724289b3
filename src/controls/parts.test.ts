import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { dialog } from '#engine/layout';
import { Node } from '#engine/Node';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { Countdown } from './Countdown';
import { CountStepper } from './CountStepper';
import { countRow } from './kit';

let stage: Stage;
beforeEach(() => {
  vi.useFakeTimers();
  stage = new Stage(640, 1136);
});
afterEach(() => {
  vi.useRealTimers();
});
function wait(ms: number): void {
  for (let passed = 0; passed < ms; passed += 50) {
    vi.advanceTimersByTime(50);
    stage.update(50);
  }
}

it('counts down while it is seen and ends once, also when the time ran out elsewhere', () => {
  const view = new Node();
  const shown: number[] = [];
  let ends = 0;
  const countdown = new Countdown(
    view,
    (seconds) => shown.push(seconds),
    () => (ends += 1),
  );
  countdown.start(5);
  stage.addChild(view);
  wait(2000);
  expect([...new Set(shown)]).toEqual([5, 4, 3]);

  view.removeSelf();
  wait(10_000);
  expect(ends).toBe(0);
  stage.addChild(view);
  wait(5000);
  expect([shown.at(-1), ends]).toEqual([0, 1]);
});

it('ends once a second at the most when no time is left again and again', () => {
  let ends = 0;
  const countdown: Countdown = new Countdown(
    stage,
    () => {},
    () => {
      ends += 1;
      countdown.start(0);
    },
  );
  countdown.start(0);
  wait(3500);
  expect(ends).toBe(4);
});

it.each([
  [25, ['Max', 'Max', 'Max', 'Plus', 'Min', 'Min', 'Min', 'Cut'], [1, 11, 21, 25, 25, 15, 5, 1, 1]],
  [0, ['Plus', 'Max', 'Cut'], [0, 0, 0, 0]],
] as const)('steps between 1 and a maximum of %i', (maximum, taps, counts) => {
  const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };
  const view = viewOf(dialog('Buy', {}, countRow(steps))).create();
  const seen: number[] = [];
  new CountStepper(view, steps, (count) => seen.push(count)).start(maximum);
  for (const name of taps) view[name].dispatchEvent('click');
  expect(seen).toEqual(counts);
  expect(view.Num.text).toBe(String(counts.at(-1)));
});
