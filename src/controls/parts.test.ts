/*
 * Checks the small controls that screens share (button, cost line, count stepper, countdown) on a
 * real stage with a faked clock. Each test gets a new stage, while the game tables are loaded once
 * for all of them. Time passes through `wait`, which moves timers and stage together. The hooks
 * don't reset `DataManager`, so a test that depends on what the player owns sets it first.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DirectValue } from '#data/messages/direct';
import { Label } from '#engine/Label';
import { dialog } from '#engine/layout';
import { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { arrived, secondsLeft } from '#helpers/arrivals';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../test/content';
import { affordableSteps, CostLine } from './cost';
import { Countdown, countdownLabel } from './Countdown';
import { CountStepper } from './CountStepper';
import { CustomButton } from './CustomButton';
import { countRow } from './kit';

let stage: Stage;
beforeAll(loadContent);
beforeEach(() => {
  vi.useFakeTimers();
  stage = new Stage(640, 1136);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});
/**
 * Moves the faked timers and the stage on in equal steps, so that neither runs ahead of the other.
 * A time that is no multiple of 50 is rounded up: 120 passes as 150.
 */
function wait(ms: number): void {
  for (let passed = 0; passed < ms; passed += 50) {
    vi.advanceTimersByTime(50);
    stage.update(50);
  }
}

it('a button clicks and gives way once, and stands at its full size after the shortest tap', () => {
  const clicks = vi.spyOn(sound, 'playSound').mockReturnValue();
  const button = stage.addChild(new CustomButton());
  // With its anchor in the middle the button spans 50 to 150 across and 75 to 125 down, so the tap
  // hits its centre.
  Object.assign(button, { x: 100, y: 100, width: 100, height: 50, anchorX: 0.5, anchorY: 0.5 });
  stage.pointerDown(100, 100);
  wait(50);
  expect(button.turn[0]).toBeCloseTo(0.95);
  stage.pointerUp(100, 100);
  wait(150);
  expect([button.turn[0], clicks.mock.calls]).toEqual([1, [['audio/sound/normal_button.wav']]]);
});

/**
 * Replaces the whole list with a single record, so that a second call doesn't add to the first.
 */
const own = (num: number) => (DataManager.Directs = [new DirectValue({ itemId: 12071, num })]);

// Owning exactly the cost is enough, one less isn't. An empty cost leaves nothing to read and
// counts as payable.
it.each([
  ['6,12071,30', 30, '转生丹 30/30', true],
  ['6,12071,30', 29, '转生丹 29/30', false],
  ['', 0, '', true],
])('a cost of %s with %i owned', (cost, owned, shown, isEnough) => {
  own(owned);
  const labels = [new Label(), new Label()] as const;
  expect(new CostLine(...labels).draw(cost)).toBe(isEnough);
  const texts = labels.filter(({ visible }) => visible).map(({ text }) => text);
  expect(texts.join(' ')).toBe(shown);
});

it('counts the steps that can be paid together, up to the last one of the table', () => {
  own(9);
  DataManager.userValue.silver = 100;
  const costs = ['6,12071,2|9,99901,10', '6,12071,3|9,99901,20', '6,12071,4|9,99901,30'];
  // All three steps take 2 + 3 + 4 = 9 items and 10 + 20 + 30 = 60 silver, so 59 silver pays for
  // two. Past the table `costs[3]` is undefined, which must end the count.
  const steps = () => affordableSteps((step) => costs[step]);
  expect(steps()).toBe(3);
  DataManager.userValue.silver = 59;
  expect(steps()).toBe(2);
  // One item is less than the 2 of the first step, so no later step counts either.
  own(1);
  expect(steps()).toBe(0);
});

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
  // The same second may be shown more than once, so repeats are dropped before comparing.
  expect([...new Set(shown)]).toEqual([5, 4, 3]);

  // Off the stage the end is held back although the 5 seconds run out. It comes once the view
  // returns, with 0 as the last value shown.
  view.removeSelf();
  wait(10_000);
  expect(ends).toBe(0);
  stage.addChild(view);
  wait(5000);
  expect([shown.at(-1), ends]).toEqual([0, 1]);
});

it('goes on as before when the device sets its clock back', () => {
  const record = {};
  const label = stage.addChild(new Label());
  const countdown = countdownLabel(label);
  countdown.start(secondsLeft(record, 60));
  wait(10_000);
  // Back by an hour, after 10 of the 60 seconds. Ten more must leave about 40, where a plain
  // difference of clock times would give more than an hour.
  vi.setSystemTime(Date.now() - 3_600_000);
  wait(10_000);
  // What went by since it last looked is lost.
  expect(label.text).toMatch(/^00:00:4[01]$/);
  countdown.start(secondsLeft(record, 60));
  expect(label.text).toMatch(/^00:00:4[01]$/);
});

it('asks less and less often while no time is left again and again, however often it is drawn', () => {
  const started = Date.now();
  const ends: number[] = [];
  const countdown: Countdown = new Countdown(
    stage,
    () => {},
    () => {
      ends.push(Math.round((Date.now() - started) / 100) / 10);
      // Three redraws within one end must count as one request. After the end at 1 the waits are
      // 1, 2 and 4 seconds; doubled again, the next end would fall at 16, beyond the 10 that pass.
      for (let redraw = 0; redraw < 3; redraw += 1) countdown.start(0);
    },
  );
  countdown.start(1);
  wait(10_000);
  expect(ends).toEqual([1, 2, 4, 8]);
});

it('a redraw goes on with the time that a record has left, until new times arrive', () => {
  const record = { upgradeTime: 60 };
  const label = stage.addChild(new Label());
  const countdown = countdownLabel(label);
  // The time left goes with the record itself: after 20 seconds it is 40, although `upgradeTime`
  // still says 60. `arrived` makes the same number count as new, so 60 starts afresh.
  const draw = () => countdown.start(secondsLeft(record, record.upgradeTime));
  draw();
  wait(20_000);
  draw();
  expect(label.text).toBe('00:00:40');
  arrived(record);
  draw();
  expect(label.text).toBe('00:01:00');
});

// The expected counts begin with the one that `start` reports, so there is one more than taps.
// With 25, 21 + 10 stops at 25 and 5 - 10 at 1; with 0 the lower bound gives way and the count
// stays 0.
it.each([
  [25, ['Max', 'Max', 'Max', 'Plus', 'Min', 'Min', 'Min', 'Cut'], [1, 11, 21, 25, 25, 15, 5, 1, 1]],
  [0, ['Plus', 'Max', 'Cut'], [0, 0, 0, 0]],
] as const)('steps between 1 and a maximum of %i', (maximum, taps, counts) => {
  // The keys name the buttons of the row as well as their amounts, so `view[name]` finds what to
  // tap.
  const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };
  const view = viewOf(dialog('Buy', {}, countRow(steps))).create();
  const seen: number[] = [];
  new CountStepper(view, steps, (count) => seen.push(count)).start(maximum);
  for (const name of taps) view[name].dispatchEvent('click');
  expect(seen).toEqual(counts);
  expect(view.Num.text).toBe(String(counts.at(-1)));
});
