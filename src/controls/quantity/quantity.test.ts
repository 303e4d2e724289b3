/*
 * Opens the count dialogs on a test screen, taps their buttons by name and compares the line shown
 * and the values handed to the callback. One table drives the cases: the kind picks an opener, and
 * the maximum and the taps decide the count.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loadContent } from '../../../test/content';
import { Screen } from '../../../test/screen';
import { ChangeNumPopup } from './ChangeNumPopup';
import { NumAddBuyPopup } from './NumAddBuyPopup';
import { NumAddCutPopup } from './NumAddCutPopup';

let screen: Screen;
const done = vi.fn();
beforeAll(loadContent);
beforeEach(() => {
  screen = new Screen();
  // The callback is shared by the cases, so earlier calls must be forgotten.
  done.mockClear();
});

const item = { bid: 17, id: 17007 };
const title = '数量';
const open = {
  'to buy': (maximum: number) =>
    NumAddBuyPopup.Show({ title, item, maximum, currency: '银币', price: 12, done }),
  'to use': (maximum: number) =>
    NumAddBuyPopup.Show({ title, item, maximum, currency: '元宝', price: 0, done }),
  'to pay': (maximum: number) => NumAddCutPopup.Show({ title, maximum, currency: '元宝', price: 5, done }),
  'to choose': (maximum: number) => ChangeNumPopup.Show({ title, maximum, line: ['竞猜币', 8], done }),
};

// In the first case three taps on +10 stop at 25, Plus changes nothing there, and -10 leaves 15,
// which at 12 each cost 180.
it.for<[keyof typeof open, maximum: number, taps: string[], shown: string, given: number[]]>([
  ['to buy', 25, ['+10', '+10', '+10', 'Plus', '-10'], '银币180', [15, 180]],
  ['to buy', 0, ['+10', 'Plus', 'Cut'], '银币0', [0, 0]],
  ['to use', 25, ['Plus', '-10'], '使用', [1, 0]],
  ['to pay', 7, ['最大', 'Cut'], '元宝30', [6, 30]],
  ['to pay', 7, ['最大', '最小'], '元宝5', [1, 5]],
  ['to choose', 8, ['+10', 'Cut'], '竞猜币：8', [7, 0]],
])('%s, at most %i, after %o', ([kind, maximum, taps, shown, given]) => {
  open[kind](maximum);
  screen.pass(400);
  taps.forEach((name) => screen.tap(name));
  expect(screen.texts()).toContain(shown);
  screen.tap('Buy', 2);
  // A list of exactly one call also fails when the callback runs twice.
  expect(done.mock.calls).toEqual([given]);
});
