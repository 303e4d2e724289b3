/*
 * Drives a list of 1000 numbered rows on a real stage and checks which cells exist, where the list
 * stands and what a tap selects. The usual list is 300 high with rows of 50, so six fit. Pointer
 * events go through the stage as a player's would, and a step of 16 ms stands for a frame.
 */
import { beforeEach, expect, test } from 'vitest';
import { box, label } from './layout';
import { List } from './List';
import { Node } from './Node';
import { Stage } from './Stage';
import { Tween } from './Tween';
import { viewOf } from './View';

class Row extends viewOf(box('Row', { width: 200, height: 50 }, label('Name'))) {
  draws = 0;
  override commitData() {
    this.draws += 1;
    this.Name.text = String(this.Data);
  }
}

let stage: Stage;
let list: List<Row>;
const records = Array.from({ length: 1000 }, (_, index) => index);

beforeEach(() => {
  stage = new Stage(640, 1136);
  list = stage.addChild(new List<Row>());
  // The records come last: setting them draws the cells, which by then need their class and the
  // list's size.
  Object.assign(list, { itemRender: Row, width: 200, height: 300, array: records });
});

const shown = () => list.cells.map((cell) => Number(cell.Name.text));
const press = (...ys: number[]) => {
  stage.pointerDown(100, ys[0]!);
  for (const y of ys.slice(1)) {
    // Time passes before each move, so that the drag has a speed when it is released.
    stage.update(16);
    stage.pointerMove(100, y);
  }
};
const release = () => stage.pointerUp(stage.mouseX, stage.mouseY);
const tap = (y: number) => {
  press(y);
  release();
};
const frames = (count: number) => {
  for (let frame = 0; frame < count; frame++) stage.update(16);
};

test('only the rows in view exist, each drawn once, and they are reused while scrolling', () => {
  expect(shown()).toEqual([0, 1, 2, 3, 4, 5]);
  expect(list.cells.map((cell) => cell.draws)).toEqual([1, 1, 1, 1, 1, 1]);
  list.scrollTo(25_020);
  // Position 25020 cuts row 500 and ends within row 506, so seven rows show. The jump to 999 stops
  // at the end, 50000 - 300 = 49700, where row 994 begins.
  expect(shown()).toEqual([500, 501, 502, 503, 504, 505, 506]);
  list.scrollToIndex(999);
  expect(shown()).toEqual([994, 995, 996, 997, 998, 999]);
  expect(list.children.length).toBeLessThanOrEqual(8);
  list.array = [1, 2];
  expect([shown(), list.scrollPosition]).toEqual([[1, 2], 0]);
});

test.each([
  ['rows', { vertical: true, repeatX: 2, repeatY: 3, gapY: 10 }, [400, 170], 10 * 60 - 10 - 170],
  ['columns', { vertical: false, repeatX: 3, repeatY: 2, gapX: 10 }, [620, 100], 10 * 210 - 10 - 620],
])('a list without a size of its own is as large as the %s in view', (_, props, size, end) => {
  // Three rows with gaps of 10 are 3 * 60 - 10 = 170 high. The 20 records fill ten such rows, 590
  // in all, which leaves 420 to scroll.
  const grid = stage.addChild(new List<Row>());
  Object.assign(grid, { itemRender: Row, array: records.slice(0, 20), ...props });
  expect([[grid.width, grid.height], grid.scrollEnd]).toEqual([size, end]);
  expect(grid.cells).toHaveLength(6);
});

test('a cell that is cut off at the side comes into view when it is tapped', () => {
  Object.assign(list, { vertical: false, width: 500, height: 50, array: records.slice(0, 4) });
  // The tap at 450 hits the cell from 400 to 600. To show it and 0.3 of the next takes 400 + 260 -
  // 500 = 160. The last tap hits the cell at 200 and goes back to 200 - 60 = 140.
  const starts = [450, 450, 250, 20].map((x) => {
    stage.pointerDown(x, 20);
    stage.pointerUp(x, 20);
    frames(20);
    return list.scrollPosition;
  });
  // The third of 200, the last, one in full view, and the second.
  expect(starts).toEqual([160, 300, 300, 140]);
});

test('a list that fills its view has rows for the size in which the view is shown', () => {
  const view = new Node();
  const filling = view.addChild(new List<Row>());
  Object.assign(filling, { itemRender: Row, repeatX: 1, top: 100, bottom: 50, array: records });
  // Set after the records, so the rows must be arranged again: 450 - 100 - 50 leaves 300, room for
  // six.
  view.height = 450;
  stage.addChild(view);
  expect(filling.cells).toHaveLength(6);
});

test('a tap selects a row; the same one again only after the selection was taken back', () => {
  const selected: number[] = [];
  list.selectHandler = (index) => selected.push(index);
  tap(120);
  tap(130);
  tap(20);
  expect(selected).toEqual([2, 0]);
  list.selectedIndex = -1;
  tap(20);
  expect(selected).toEqual([2, 0, -1, 0]);
});

test('a drag scrolls without selecting, and runs on when it ends fast', () => {
  list.selectHandler = () => expect.fail('selected');
  press(200, 180, 160, 140);
  expect(list.scrollPosition).toBe(60);
  release();
  frames(200);
  expect(list.scrollPosition).toBeGreaterThan(100);
  const { scrollPosition } = list;
  frames(10);
  expect(list.scrollPosition).toBe(scrollPosition);
});

test('content pulled past its end springs back, also when a tap interrupts it', () => {
  press(50, 100, 300, 600);
  expect(list.scrollPosition).toBe(-100);
  release();
  frames(5);
  tap(20);
  expect(list.scrollPosition).toBeLessThan(0);
  frames(20);
  expect(list.scrollPosition).toBe(0);
});

test('new data keeps the position and the drag under way', () => {
  press(200, 150);
  list.array = records.slice(0, 500);
  stage.pointerMove(100, 100);
  expect(list.scrollPosition).toBe(100);
});

test('the second half of a double tap never hits the row that has moved up', () => {
  const taken: unknown[] = [];
  // Objects, because cells follow only such records to their new index; numbers would leave each
  // cell where it was.
  const rows = records.slice(0, 9).map((id) => ({ id }));
  list.array = rows;
  list.selectHandler = (index) => {
    if (index < 0) return;
    taken.push(list.array[index]);
    // The next tap is on index 0 again and would go unreported without this. It calls the handler
    // once more with -1, hence the return above.
    list.selectedIndex = -1;
    list.array = list.array.filter((row) => !taken.includes(row));
  };
  tap(25);
  tap(25);
  expect(taken).toEqual([rows[0]]);
  frames(30);
  tap(25);
  expect(taken).toEqual([rows[0], rows[1]]);
});

test('a press leaves other movements of the list alone', () => {
  list.alpha = 0;
  Tween.to(list, { alpha: 1 }, 100);
  tap(20);
  frames(10);
  expect(list.alpha).toBe(1);
});
