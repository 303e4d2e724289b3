import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { HangupFloorInfoResponse, HangupHeroValue } from '#data/messages/modules/hangupThree';
import { Stage } from '#engine/Stage';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { UpdateManager } from '#managers/UpdateManager';
import { loadContent } from '../../../test/content';
import { readableTexts } from '../../inspect/drawn';
import { findTapPoint } from '../../inspect/tap';
import { EditTextPopup } from './EditTextPopup';
import { LoadBar1 } from './LoadBar1';
import { MonsterPopup } from './MonsterPopup';

let stage: Stage;
beforeAll(loadContent);
beforeEach(() => {
  stage = new Stage(640, 1136);
  LayerManager.layerInitialize(stage);
});
afterEach(() => {
  vi.restoreAllMocks();
});

const texts = (): string[] => readableTexts(stage).map(({ text }) => text);
function tap(text: string): void {
  const { x, y } = findTapPoint(stage, text)!;
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
}
function pass(ms: number): void {
  for (let left = ms; left > 0; left -= 20) stage.update(20);
}

it('takes a text of 1 to 50 characters, once, for whoever asked first', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  EditTextPopup.Show({ done: first });
  EditTextPopup.Show({ done: second });
  pass(400);
  const { UnionInput } = EditTextPopup.current()!;
  for (const [length, says] of [
    [0, '内容不能为空'],
    [51, '请输入1~50个字'],
  ] as const) {
    UnionInput.text = '将'.repeat(length);
    tap('确定');
    pass(400);
    expect(texts()).toContain(says);
  }
  UnionInput.text = '将'.repeat(50);
  tap('确定');
  expect(findTapPoint(stage, '确定')).toBeUndefined();
  expect([first.mock.calls, second.mock.calls]).toEqual([[['将'.repeat(50)]], []]);
});

it('the bar of a slow answer stops short of its end, gives up in time and starts anew', () => {
  LoadBar1.Show();
  pass(2000);
  expect(texts()).toContain('98%');
  pass(12_000);
  expect(LoadBar1.current()).toBeDefined();
  pass(3000);
  expect(LoadBar1.current()).toBeUndefined();
  LoadBar1.Show();
  LoadBar1.Hide();
  pass(100);
  LoadBar1.Show();
  expect(texts()).toContain('0%');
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
  pass(400);
  expect(texts().slice(0, 1)).toEqual(shown);
  pass(4000);
  expect(texts()).toEqual([]);
});
