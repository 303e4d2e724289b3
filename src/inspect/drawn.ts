import type { Node } from '#engine/Node';
import type { Painter } from '#engine/Painter';
import type { Grid, Picture } from '#engine/Picture';
import type { Stage } from '#engine/Stage';
import { isSolid } from './pixels';

export interface Point {
  x: number;
  y: number;
}

/** One thing that a node draws, in the node's own pixels. */
interface Drawn {
  node: Node;
  x: number;
  y: number;
  width: number;
  height: number;
  text?: string;
  /** Whether nothing shows through at a point of it. */
  solid?: (x: number, y: number) => boolean;
}

/** Fainter things can't be seen, or don't hide what is below them. */
const FAINT = 0.1;
const SOLID = 0.95;

/** Everything that is drawn, from the bottom to the top. */
function drawnOn(stage: Stage): Drawn[] {
  const all: Drawn[] = [];
  const add = (node: Node, parentAlpha: number): void => {
    const alpha = parentAlpha * node.alpha;
    if (!isShown(node) || alpha < FAINT) return;
    node.paint(recorder(node, alpha, all));
    for (const child of node.children) add(child, alpha);
  };
  add(stage, 1);
  return all;
}

function recorder(node: Node, alpha: number, all: Drawn[]): Painter {
  const hides = alpha >= SOLID;
  return {
    picture(picture: Picture, x, y, width, height, grid?: Grid) {
      const solid = (atX: number, atY: number): boolean =>
        hides && isSolid(picture, { width, height, grid }, atX - x, atY - y);
      all.push({ node, x, y, width, height, solid });
    },
    rectangle(x, y, width, height, _color, ownAlpha = 1) {
      all.push({ node, x, y, width, height, solid: () => hides && ownAlpha >= SOLID });
    },
    polygon() {},
    text({ runs, height }, x, y) {
      const text = runs.map((run) => run.text).join('');
      if (!text.trim()) return;
      const left = Math.min(...runs.map((run) => run.x));
      const right = Math.max(...runs.map((run) => run.x + run.width));
      all.push({ node, x: x + left, y, width: right - left, height, text });
    },
  };
}

/** Texts of which at least a part can be seen, with the nodes that show them, from the bottom to the top; or this text only. */
export function readableTexts(stage: Stage, wanted?: string): { text: string; node: Node }[] {
  const all = drawnOn(stage);
  return all.flatMap((drawn, index) => {
    const { node, text } = drawn;
    if (text === undefined || (wanted !== undefined && text !== wanted)) return [];
    const above = all.slice(index + 1).filter((other) => other.solid);
    const seen = samples(drawn).some(
      (point) => isInView(node, point) && !above.some((other) => hides(other, point)),
    );
    return seen ? [{ text, node }] : [];
  });
}

/** What has just begun to grow has no size yet: nobody can see or hit it. */
export const isShown = ({ visible, scaleX, scaleY }: Node): boolean =>
  visible && scaleX !== 0 && scaleY !== 0;

/** Whether the stage and all clipping nodes around this one show the point. */
export function isInView(node: Node, point: Point): boolean {
  for (let n = node.parent; n; n = n.parent) {
    if ((n.clips || !n.parent) && !isInside(n.globalToLocal(point.x, point.y), n)) return false;
  }
  return true;
}

function hides({ node, solid, ...box }: Drawn, point: Point): boolean {
  const local = node.globalToLocal(point.x, point.y);
  const inside = isInside({ x: local.x - box.x, y: local.y - box.y }, box);
  return inside && isInView(node, point) && solid!(local.x, local.y);
}

const isInside = ({ x, y }: Point, area: { width: number; height: number }): boolean =>
  x >= 0 && y >= 0 && x < area.width && y < area.height;

const SHARES = [0.1, 0.3, 0.5, 0.7, 0.9];

/** Points all over the thing, on the stage. */
function samples({ node, x, y, width, height }: Drawn): Point[] {
  return SHARES.flatMap((across) =>
    SHARES.map((down) => node.localToGlobal(x + width * across, y + height * down)),
  );
}
