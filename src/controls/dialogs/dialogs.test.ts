/*
 * Tests three dialogs the way a player meets them: a test opens one, lets time pass on a Screen,
 * taps by caption or name, and compares the texts that can be seen. The content is loaded once,
 * since the dialogs read their tables and language texts from it. Each test gets a Screen of its
 * own, and mocks are undone after it.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { HangupFloorInfoResponse, HangupHeroValue } from '#data/messages/modules/hangupThree';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { loadContent } from '../../../test/content';
import { Screen } from '../../../test/screen';
import { findTapPoint } from '../../inspect/tap';
import { EditTextPopup } from './EditTextPopup';
import { LoadBar1 } from './LoadBar1';
import { MonsterPopup } from './MonsterPopup';

let screen: Screen;
beforeAll(loadContent);
beforeEach(() => {
  screen = new Screen();
});
afterEach(() => {
  vi.restoreAllMocks();
});

it('takes a text of 1 to 50 characters, once, for whoever asked first', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  EditTextPopup.Show({ done: first });
  EditTextPopup.Show({ done: second });
  screen.pass(400);
  const { UnionInput } = EditTextPopup.current()!;
  // The two lengths lie just outside the limits, and each has its own alert. The longest allowed
  // text follows below.
  for (const [length, says] of [
    [0, '请写下新的内容'],
    [51, '请输入1~50个字'],
  ] as const) {
    UnionInput.text = '将'.repeat(length);
    screen.tap('确定');
    screen.pass(400);
    expect(screen.texts()).toContain(says);
  }
  UnionInput.text = '将'.repeat(50);
  screen.tap('确定');
  // No time has passed since the tap, so the button must be gone at once; otherwise a second tap
  // could deliver the text again.
  expect(findTapPoint(screen.stage, '确定')).toBeUndefined();
  expect([first.mock.calls, second.mock.calls]).toEqual([[['将'.repeat(50)]], []]);
});

it('the bar of a slow answer stops short of its end, gives up in time and starts anew', () => {
  LoadBar1.Show();
  screen.pass(2000);
  // The bar grows by 2% every 20 ms. At 96% it has passed its limit of 95%, so that call stops the
  // loop but still draws one last step, which makes 98%.
  expect(screen.texts()).toContain('98%');
  // The bar stops after about one second and then waits 15 more, so it goes at about 16 seconds:
  // it is still there at 14 and gone at 17.
  screen.pass(12_000);
  expect(LoadBar1.current()).toBeDefined();
  screen.pass(3000);
  expect(LoadBar1.current()).toBeUndefined();
  LoadBar1.Show();
  LoadBar1.Hide();
  screen.pass(100);
  LoadBar1.Show();
  expect(screen.texts()).toContain('0%');
});

it.each([
  [1, 1, ['关羽']],
  [1, 0, []],
  [0, 1, []],
])('a floor of a lord (%i) with a captain (%i) presents %j', (isboss, captain, shown) => {
  const heros = [new HangupHeroValue({ id: 10247, captain })];
  vi.spyOn(GlobalModel.instance, 'isZuqThreeModel').mockReturnValue({
    curFloorValue: new HangupFloorInfoResponse({ isboss, heros }),
  } as ReturnType<typeof GlobalModel.instance.isZuqThreeModel>);
  UpdateManager.instance.startUpdate();
  MonsterPopup.Show();
  screen.pass(400);
  // Only the first text, the name, is compared, so the description in the table may change.
  expect(screen.texts().slice(0, 1)).toEqual(shown);
  screen.pass(4000);
  expect(screen.texts()).toEqual([]);
});

it.each([
  ['a tap', () => screen.tap('Close')],
  ['the fight', () => GlobalModel.instance.dispatchEvent('battleStart')],
])('%s ends the presentation of a lord', (_what, act) => {
  MonsterPopup.open(10247, LayerManager.root);
  screen.pass(400);
  act();
  // Only 800 ms have passed since the opening, far less than the 3000 after which the popup goes
  // by itself, so it must be the act that ended it.
  screen.pass(400);
  expect(screen.texts()).toEqual([]);
});
