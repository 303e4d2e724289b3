/*
 * Checks what becomes of a layout once a view class is made from it: its names turn into fields,
 * initialisers run in a fixed order, places follow a changing text, and captions are looked up by
 * key. A popup class and its subclass supply most of the cases; their initUI writes to parts by
 * name, so creation would fail if the parts were not there yet. The last test is meant for the
 * type checker and runs none of its lines.
 */
import { expect, test } from 'vitest';
import { captions } from './captions';
import { box, button, caption, dialog, each, group, image, label, list, textInput } from './layout';
import { Stage } from './Stage';
import { viewOf } from './View';

const frame = () =>
  group(image('Frame', { left: 0 }), label('Title', { top: 4 }), button('BtnClose', { top: 0 }));
/**
 * The const type parameter keeps the literal name, so costLine('Gold') yields the typed fields
 * GoldBox, GoldIcon and GoldNumber.
 */
const costLine = <const N extends string>(name: N) =>
  box(`${name}Box`, {}, image(`${name}Icon`), label(`${name}Number`));

class HeroCell extends viewOf(
  box('HeroCell', { width: 90, height: 40 }, label('Name'), list('Stars', { repeatX: 5 })),
) {
  override commitData() {
    this.Name.text = String(this.Data);
  }
}

class MoneyAlert extends viewOf(
  dialog(
    'MoneyAlert',
    { width: 500, height: 320 },
    frame(),
    label('Text', { centerX: 0, top: 90, fontSize: 24 }),
    each([1, 2, 3], (i) => image(`Star${i}`, { left: 100 + i * 60 })),
    each(['Attack', 'Defence'], (key) => box(`${key}Row`, {}, label(`${key}Value`))),
    costLine('Gold'),
    list('Heroes', { itemRender: HeroCell, repeatX: 4, width: 400, height: 100, top: 100 }),
  ),
) {
  /**
   * These initialisers run only after the base constructor has returned. An initUI called from
   * that constructor would find no `calls` to push to.
   */
  count = 0;
  calls: string[] = [];
  override initUI() {
    this.Text.text = '元宝不足';
    this.Star3.skin = '';
    this.AttackValue.text = '7';
    this.GoldNumber.text = '5';
    this.Heroes.renderHandler = (cell, index) => (cell.Name.text = `${index}`);
    this.calls.push('initUI');
  }
  override initEvent() {
    this.calls.push('initEvent');
  }
}
class RichAlert extends MoneyAlert {
  extra = 1;
  override initUI() {
    super.initUI();
    // Shows the order: if initUI ran before the field initialisers, `extra = 1` would overwrite
    // this 42.
    this.extra = 42;
  }
}

test('a view is built before its initialisers run, at any depth of inheritance', () => {
  const view = RichAlert.create();
  expect([view.extra, view.count, view.calls]).toEqual([42, 0, ['initUI', 'initEvent']]);
  expect(view.Text.text).toBe('元宝不足');
});

test('places and sizes follow a text in the call that sets it', () => {
  const stage = new Stage(640, 1136);
  const view = stage.addChild(MoneyAlert.create());
  view.Text.text = '购买';
  // Two characters at font size 24 are 48 wide, and centred in 500 that leaves (500 - 48) / 2 =
  // 226 on the left. Four are 96 wide and start at 202.
  expect([view.Text.width, view.Text.x]).toEqual([48, 226]);
  view.Text.text = '购买成功';
  expect([view.Text.width, view.Text.x]).toEqual([96, 202]);
  expect(view.Text.localToGlobal(0, 0)).toEqual({ x: 202, y: 90 });
});

test('a layout names fixed texts by their keys', () => {
  captions.find = (key) => (key === 'shop_buy' ? '购买' : '');
  const text = caption('shop_buy');
  const layout = dialog(
    'Shop',
    {},
    label('Title', { text }),
    button('Buy', { label: text }),
    textInput('Name', { prompt: text }),
  );
  // The trip through JSON shows that a layout is plain data: a caption survives it as an object
  // with its key, and the words are found afterwards.
  const view = viewOf(JSON.parse(JSON.stringify(layout)) as typeof layout).create();
  expect([view.Title.text, view.Buy.label, view.Name.prompt]).toEqual(['购买', '购买', '购买']);
});

test('wrong names in layouts do not compile', () => {
  const refused = () => {
    const view = MoneyAlert.create();
    // @ts-expect-error the layout has three stars
    expect(view.Star4);
    // @ts-expect-error a label has no skin
    view.Text.skin = '';
    // @ts-expect-error names inside a cell are the cell's own
    expect(view.Stars);
    // @ts-expect-error views come from create()
    expect(new MoneyAlert());
    // @ts-expect-error no such property
    label('Text', { colour: '#fff' });
    // @ts-expect-error no such text
    label('Text', { text: caption('common_nothing') });
    // @ts-expect-error the name would hide a member of the view
    viewOf(dialog('Card', {}, label('Data')));
  };
  // The function is never called. The type checker does the work, as it reports each expected
  // error that does not occur.
  expect(refused).toBeTypeOf('function');
});
