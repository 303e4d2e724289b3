import { ease, type Ease } from '#engine/Ease';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { View } from '#engine/View';

interface Entrance {
  /** Where the content of a cell comes from, in cells, and its first scale. */
  right: number;
  up: number;
  scale: number;
  ms: number;
  /** Between two cells. */
  every: number;
  ease: Ease;
}

const entrances: Record<number, Entrance | undefined> = {
  0: { right: 0, up: 1, scale: 1, ms: 350, every: 80, ease: ease.strongOut },
  1: { right: 0.5, up: 0, scale: 1, ms: 500, every: 100, ease: ease.strongOut },
  10: { right: 0, up: 0, scale: 0.9, ms: 400, every: 20, ease: ease.backOut },
};

/** Attributes that are the better the lower they are. */
const lowering = new Set([60, 61, 62, 63, 64, 67, 68, 70, 71, 72, 73, 74, 77, 78]);

export const ControlsHelper = {
  /** Lets the cells in view come in one after the other: 0 from above, 1 from the right, 10 growing. */
  startListAnimation<V extends View>(list: List<V>, mode = 0): void {
    const entrance = entrances[mode];
    if (entrance) list.cells.forEach((cell, index) => enter(cell, index, entrance));
  },
  startListAnimationTab(boxes: readonly Node[], _caller?: unknown, mode = 0): void {
    if (mode === 0) boxes.forEach((box, index) => enter(box, index, entrances[0]!));
  },

  judgeDisplay: (attribute: number): '-' | '+' => (lowering.has(attribute) ? '-' : '+'),
};

const rest = { alpha: 1, scaleX: 1, scaleY: 1, scrollX: 0, scrollY: 0 };

/** Moves what the cell contains and not the cell, which its list may put elsewhere meanwhile. */
function enter(cell: Node, index: number, { right, up, scale, ms, every, ease: way }: Entrance): void {
  Tween.clear(cell);
  Object.assign(cell, rest);
  const { width, height } = cell;
  // Cells without an anchor in their middle grow from a corner, which this makes up for.
  const inset = cell.anchorX === undefined ? (1 - scale) / 2 / scale : 0;
  const start = {
    alpha: 0,
    scaleX: scale,
    scaleY: scale,
    scrollX: -width * (right + inset),
    scrollY: height * (up - inset),
  };
  Tween.from(cell, start, ms, way, undefined, index * every);
}
