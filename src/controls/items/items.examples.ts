/*
 * Sets up sample views of the item cells and strips, each under a name and behind a function that
 * makes it when called. Single cells go into a grid that is fed from one reward text; strips are
 * stacked and each is given a text of its own or the common short one. What is made for a light
 * ground is then laid on a panel.
 */
import { ResourceValue } from '#data/messages/common';
import { Node } from '#engine/Node';
import type { View, ViewClass } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { build } from '#engine/build';
import { box } from '#engine/layout';
import { ground } from '../kit';
import { GoodsItemRender } from './GoodsItemRender';
import * as strips from './strips';
import {
  GoodsItemRender2,
  GoodsItemRender3,
  GoodsItemRender4,
  GoodsItemRender5,
  GoodsItemRender6,
  GoodsItemRender7,
  GoodsItemRender8,
  GoodsItemRender9,
  GoodsItemRewRender,
} from './lines';

/** One of every kind, from plain to mythical, with long names and great counts among them. */
const kinds =
  '6,13201,3|1,30102,1|3,40104,1|7,10145,1|13,13501,2|9,99901,1280000|6,12071,99999|16,50306,1|' +
  '17,17007,12|14,14004,1|8,10253,30|8,10145,-3|7,10253,2,7|19,70007,1|5,1,1';

/**
 * Parsed anew for each grid, so no two grids share records. The text is a constant that parses,
 * hence the `!`.
 */
const values = (): ResourceValue[] => ResourceHelper.itemStrToValue(kinds)!;

/**
 * Fills columns first, then rows: with 5 columns, index 7 lands in column 2 of row 1. The origin
 * is added because a cell's position is that of its origin, not of its corner.
 */
function grid(Cell: ViewClass<View & { Data: ResourceValue | undefined }>, columns: number, gap = 8): Node {
  const node = new Node();
  values().forEach((value, index) => {
    const cell = node.addChild(Cell.create());
    cell.Data = value;
    cell.x = (index % columns) * (cell.width + gap) + cell.originX;
    cell.y = Math.floor(index / columns) * (cell.height + gap) + cell.originY;
  });
  return node;
}

/**
 * The panel is 48 larger both ways, so centred cells keep 24 free on each side; 540 wide strips
 * get a panel of 588.
 */
function onPaper(cells: Node): Node {
  const paper = new Node();
  build(box('', { width: cells.width + 48, height: cells.height + 48 }, ground('panel')), paper);
  // `addChild` hands back the cells, so `parent` leads from them to the paper again.
  return Object.assign(paper.addChild(cells), { centerX: 0, centerY: 0 }).parent!;
}

/**
 * 6,12071 is in it twice, with 3 and 2: strips that add up show it once with 5, the others show
 * two cells.
 */
const few = '9,99901,1280000|6,12071,3|7,10253,1,7|6,12071,2|1,30107,1';

/** All strips below each other, as wide as a row of a window. */
function allStrips(): Node {
  const { HItemListRender: Boxes, HItemListRender2, HItemListRender3, HItemListRender4, ...rest } = strips;
  const { HItemListRender5, HItemListRender6 } = rest;
  const locked = HItemListRender3.create();
  locked.isSock = true;
  const taken = HItemListRender3.create();
  taken.isState = true;
  const wide = Boxes.create();
  wide.isWins = 140;
  const centred = HItemListRender4.create();
  centred.isCenter = true;
  const all: [strip: Node & Pick<strips.HItemListRender, 'setData'>, height: number, text?: string][] = [
    [Boxes.create(), 100],
    [wide, 100],
    [HItemListRender2.create(), 100],
    [HItemListRender3.create(), 40],
    [locked, 40],
    [taken, 40],
    [HItemListRender4.create(), 40],
    [centred, 40, '9,99901,300|9,99902,20'],
    [HItemListRender6.create(), 40],
    [HItemListRender5.create(), 130],
  ];
  const node = new Node();
  let y = 0;
  // A row without a text of its own takes the common one. The flags of the strips were set above,
  // since cells read them while `setData` fills the list.
  for (const [strip, height, text = few] of all) {
    node.addChild(strip).y = y;
    strip.setData(undefined, text, 540, height);
    y += height + 14;
  }
  return Object.assign(node, { width: 540, height: y });
}

export const inGallery = true;

export default {
  GoodsItemRender: () => grid(GoodsItemRender, 5),
  GoodsItemRender2: () => onPaper(grid(GoodsItemRender2, 4)),
  GoodsItemRender3: () => onPaper(grid(GoodsItemRender3, 4, 0)),
  GoodsItemRender4: () => onPaper(grid(GoodsItemRender4, 1, 3)),
  GoodsItemRender5: () => onPaper(grid(GoodsItemRender5, 6)),
  GoodsItemRender6: () => onPaper(grid(GoodsItemRender6, 2)),
  GoodsItemRender7: () => onPaper(grid(GoodsItemRender7, 6, 0)),
  GoodsItemRender8: () => grid(GoodsItemRender8, 1, 10),
  GoodsItemRender9: () => grid(GoodsItemRender9, 3),
  'Item strips': () => onPaper(allStrips()),
  GoodsItemRewRender: () => grid(GoodsItemRewRender, 1),
};
