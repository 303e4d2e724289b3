import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Stage } from '#engine/Stage';
import type { Alert } from '#framework/speaker';
import { LayerManager } from '#managers/LayerManager';
import { loadContent } from '../../test/content';
import { readableTexts } from '../inspect/drawn';
import { findTapPoint } from '../inspect/tap';
import { CustomAlert } from './CustomAlert';
import { LabelAlert } from './LabelAlert';

let stage: Stage;
beforeAll(loadContent);
beforeEach(() => {
  stage = new Stage(640, 1136);
  LayerManager.layerInitialize(stage);
});

const texts = (): string[] => readableTexts(stage).map(({ text }) => text);
const pass = (ms: number): void => {
  for (let left = ms; left > 0; left -= 100) stage.update(100);
};
function tap(textOrName: string): void {
  const { x, y } = findTapPoint(stage, textOrName) ?? { x: 5, y: 5 };
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
}

test('every toast stays for its own time', () => {
  LabelAlert.Show('刘备', 3000);
  LabelAlert.Show('关羽');
  pass(500);
  expect(texts()).toEqual(['刘备', '关羽']);
  pass(1300);
  expect(texts()).toEqual(['刘备']);
  pass(2000);
  expect(texts()).toEqual([]);
});

test.for<[string, Partial<Alert>, string[], unknown[]]>([
  ['a double tap confirms once', { cancel: '' }, ['确定', '确定'], [true]],
  ['cancelling is told', { cancel: '再想想' }, ['再想想'], [false]],
  ['a tap beside it answers nothing', { cancel: '' }, ['beside'], []],
  ['unless it counts as cancelling', { cancel: '', closingCancels: true }, ['beside'], [false]],
  ['what has one answer waits for it', {}, ['beside', '确定'], [true]],
])('%s', ([, alert, taps, answers]) => {
  const done = vi.fn();
  CustomAlert.Show({ text: '出征？', done, ...alert });
  pass(400);
  for (const name of taps) tap(name);
  pass(400);
  expect(done.mock.calls.flat()).toEqual(answers);
  expect(texts()).toEqual([]);
});

test('an alert can ask for a moment of thought', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const done = vi.fn();
  CustomAlert.Show({ text: '分解？', wait: 2, done });
  pass(400);
  tap('确定(2)');
  expect(done).not.toHaveBeenCalled();
  vi.setSystemTime(Date.now() + 2000);
  pass(2000);
  tap('确定');
  expect(done).toHaveBeenCalledWith(true);
  vi.useRealTimers();
});
