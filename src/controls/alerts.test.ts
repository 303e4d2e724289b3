/*
 * Shows toasts and question dialogs on a test screen and checks what the player reads and what the
 * asker is told. Each case gets a fresh Screen, lets time go by with pass(), taps nodes by their
 * names and then compares the texts still shown or the calls that `done` received.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { type Alert, speaker } from '#framework/speaker';
import { loadContent } from '../../test/content';
import { Screen } from '../../test/screen';
import { CustomAlert } from './CustomAlert';
import { LabelAlert } from './LabelAlert';
import { connectSpeaker } from './speech';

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
  // 1800 ms in, the toast without a time of its own is gone, while the one given 3000 ms stays
  // until the next step reaches 3800.
  screen.pass(1300);
  expect(screen.texts()).toEqual(['刘备']);
  screen.pass(2000);
  expect(screen.texts()).toEqual([]);
});

// A row holds the test's name, what is added to the alert, the nodes to tap in turn, and the
// arguments `done` must have received in all.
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
  // Taps come in pairs, so a dialog that answered both would yield [true, true] instead of [true].
  for (const name of taps) screen.tap(name, 2);
  screen.pass(400);
  expect(done.mock.calls.flat()).toEqual(answers);
  expect(screen.texts()).toEqual([]);
});

test('a hasty double tap asks once', () => {
  const button = Object.assign(new Node(), {
    name: 'BtnAsk',
    width: 100,
    height: 50,
    y: 900,
    tappable: true,
  });
  button.addEventListener('click', undefined, () => CustomAlert.Show({ text: '出征？' }));
  // Index 0 puts the button beneath what is on the stage, so an open alert lies above it.
  screen.stage.addChildAt(button, 0);
  screen.tap('BtnAsk', 2);
  screen.pass(400);
  screen.tap('确定');
  screen.pass(400);
  expect(screen.texts()).toEqual([]);
});

test('an alert can ask for a moment of thought', () => {
  // Only Date is faked: the clock and the screen's time are moved on separately, by 2000 ms each,
  // before the button loses its count.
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

test('of a lost connection only the last alert is read, until the connection is back', () => {
  connectSpeaker();
  speaker.alert({ text: '出征？' });
  for (const text of ['连接已断开', '请重新进入游戏']) speaker.alert({ text, ofConnection: true });
  screen.pass(400);
  expect(screen.texts()).toEqual(expect.arrayContaining(['出征？', '请重新进入游戏']));
  expect(screen.texts()).not.toContain('连接已断开');
  speaker.alert({ text: '请重新进入游戏', ofConnection: true });
  expect(screen.texts().filter((text) => text === '请重新进入游戏')).toHaveLength(1);
  speaker.connected();
  screen.pass(400);
  expect(screen.texts()).toContain('出征？');
  expect(screen.texts()).not.toContain('请重新进入游戏');
});
