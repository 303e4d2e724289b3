import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Alert } from '#framework/speaker';
import { loadContent } from '../../test/content';
import { Screen } from '../../test/screen';
import { CustomAlert } from './CustomAlert';
import { LabelAlert } from './LabelAlert';

let screen: Screen;
beforeAll(loadContent);
beforeEach(() => {
  screen = new Screen();
});

test('every toast stays for its own time', () => {
  LabelAlert.Show('刘备', 3000);
  LabelAlert.Show('关羽');
  screen.pass(500);
  expect(screen.texts()).toEqual(['刘备', '关羽']);
  screen.pass(1300);
  expect(screen.texts()).toEqual(['刘备']);
  screen.pass(2000);
  expect(screen.texts()).toEqual([]);
});

test.for<[string, Partial<Alert>, string[], unknown[]]>([
  ['a double tap confirms once', { cancel: '' }, ['确定'], [true]],
  ['cancelling is told', { cancel: '再想想' }, ['再想想'], [false]],
  ['a tap beside it answers nothing', { cancel: '' }, ['beside'], []],
  ['unless it counts as cancelling', { cancel: '', closingCancels: true }, ['beside'], [false]],
  ['what has one answer waits for it', {}, ['beside', '确定'], [true]],
])('%s', ([, alert, taps, answers]) => {
  const done = vi.fn();
  CustomAlert.Show({ text: '出征？', done, ...alert });
  screen.pass(400);
  for (const name of taps) screen.tap(name, 2);
  screen.pass(400);
  expect(done.mock.calls.flat()).toEqual(answers);
  expect(screen.texts()).toEqual([]);
});

test('an alert can ask for a moment of thought', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const done = vi.fn();
  CustomAlert.Show({ text: '分解？', wait: 2, done });
  screen.pass(400);
  screen.tap('确定(2)');
  expect(done).not.toHaveBeenCalled();
  vi.setSystemTime(Date.now() + 2000);
  screen.pass(2000);
  screen.tap('确定');
  expect(done).toHaveBeenCalledWith(true);
  vi.useRealTimers();
});
