/*
 * Checks what item cells write, when a tap opens a detail, and how strips fill and empty
 * themselves. The tables are loaded once before all tests, because names and qualities come from
 * them. Opened details are caught by a replaced `details.item`, which collects the values in a
 * list that starts empty for each test.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { ResourceValue } from '#data/messages/common';
import { Stage } from '#engine/Stage';
import type { Label } from '#engine/Label';
import type { View, ViewClass } from '#engine/View';
import { loadContent } from '../../../test/content';
import { details } from './details';
import { GoodsItemRender } from './GoodsItemRender';
import type { ItemCell } from './itemCell';
import { GoodsItemRender2, GoodsItemRender3, GoodsItemRender4, GoodsItemRender5 } from './lines';
import { HItemListRender, HItemListRender3, HItemListRender4, HItemListRender6 } from './strips';

const HERO = 10247;
type Cell = View & ItemCell & { Name: Label };

let opened: ResourceValue[];
beforeAll(loadContent);
beforeEach(() => {
  opened = [];
  // The handler reads the variable when it is called, so it pushes into the list of the running
  // test.
  details.item = (value) => void opened.push(value);
});

const silver = (num: number) => new ResourceValue({ bid: 9, id: 99901, num });
const pill = (num: number) => new ResourceValue({ bid: 6, id: 12071, num });
/**
 * Data is assigned after the cell is made, as a strip or grid would do it.
 */
const drawn = (Cell: ViewClass<Cell>, Data: ResourceValue) => Object.assign(Cell.create(), { Data });

// A count of 0 leaves the bare name, and a loss is written only by the cell that has `withLosses`.
// The book title fits neither whole nor with its count below, so it is broken in the middle: 10
// characters give a first half of 5, and the closing 》 is drawn into it.
it.each([
  [GoodsItemRender3, pill(3), '转生丹x3'],
  [GoodsItemRender3, silver(0), '银币'],
  [GoodsItemRender4, silver(-20), '银币-20'],
  [GoodsItemRender2, silver(-20), '银币'],
  [GoodsItemRender2, new ResourceValue({ bid: 6, id: 13201, num: 3 }), '《孙子兵法》\n残页x3'],
  [GoodsItemRender5, pill(3), '转生丹'],
  [GoodsItemRender5, new ResourceValue({ bid: 19, id: 70007, num: 2 }), '赤兔x2'],
])('%o names an item and its count', (Cell, value, text) => {
  expect(drawn(Cell as unknown as ViewClass<Cell>, value).Name.text).toBe(text);
});

it('a box shows counts above one, and nothing of the record that it had before', () => {
  const cell = GoodsItemRender.create();
  // One cell takes all four records in turn. Silver is shortened while the pill's 10000 is written
  // out, and the last record has no item, so both texts must become empty again.
  const shown = [silver(10_000), pill(10_000), pill(1), new ResourceValue({ bid: 5, id: 1, num: 9 })].map(
    (value) => {
      cell.Data = value;
      return [cell.Name.text, cell.Num.text];
    },
  );
  expect(shown).toEqual([
    ['银币', '1万'],
    ['转生丹', '10000'],
    ['转生丹', ''],
    ['', ''],
  ]);
});

// This cell starts with `isShow: false`, so the first tap must do nothing. The record's `tid` is
// 5, but the opened value has 0: the detail gets a hero from the tables instead of the player's
// own.
it('a tap opens the detail only while that is switched on, of heroes as the tables have them', () => {
  const stage = new Stage(640, 1136);
  const value = new ResourceValue({ bid: 7, id: HERO, tid: 5 });
  const cell = stage.addChild(drawn(GoodsItemRender3 as unknown as ViewClass<Cell>, value));
  const tap = () => {
    stage.pointerDown(20, 20);
    stage.pointerUp(20, 20);
  };
  tap();
  expect(opened).toEqual([]);
  cell.IsShow = true;
  tap();
  expect(opened).toMatchObject([{ bid: 7, id: HERO, tid: 0 }]);
});

it('strips show a text before records, add up equal items where names stand, and empty themselves', () => {
  const [boxes, names] = [HItemListRender.create(), HItemListRender4.create()];
  const counts = [boxes, names].map((strip) => {
    // Both a text and records are given, and the text wins. Its two equal pills stay two boxes but
    // become one name.
    strip.setData([silver(1)], '6,12071,1|6,12071,1');
    return strip.ItemList.array.length;
  });
  expect(counts).toEqual([2, 1]);
  names.setData();
  expect(names.ItemList.cells).toEqual([]);
});

it.each<ViewClass<HItemListRender4>>([HItemListRender3, HItemListRender4, HItemListRender6] as never)(
  'a strip of names stands in one row, and counts can be read where it is narrow',
  (Strip) => {
    const strip = Strip.create();
    strip.setData(undefined, '9,99901,100|6,12071,3|9,99902,20');
    expect(new Set(strip.ItemList.cells.map(({ y }) => y))).toEqual(new Set([0]));

    // One item in a width of 110 gets a share of 110, so a cell made 140 wide is narrowed to the
    // strip.
    strip.setData(undefined, '6,12071,3000', 110, 40);
    const { Name } = strip.ItemList.cells[0] as unknown as Cell;
    expect(Name.text).toContain('x3000');
    // Measures the right end of the written text, not of the label, in the coordinates of the
    // strip, which has no parent here.
    expect(Name.localToGlobal(Name.textWidth, 0).x).toBeLessThanOrEqual(110);
  },
);
