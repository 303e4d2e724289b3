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
  /** Where that is on the stage. */
  place: Place;
  text?: string;
  /** Whether nothing shows through at a point of it. */
  solid?: (x: number, y: number) => boolean;
}

/** Where the corner of a node lies on the stage, and where steps to the right (a, b) and down (c, d) lead. */
type Place = readonly [x: number, y: number, a: number, b: number, c: number, d: number];

const onStage = ([x, y, a, b, c, d]: Place, toRight: number, down: number): Point => ({
  x: x + a * toRight + c * down,
  y: y + b * toRight + d * down,
});

function fromStage([x, y, a, b, c, d]: Place, point: Point): Point {
  const [dx, dy, size] = [point.x - x, point.y - y, a * d - b * c];
  return { x: (d * dx - c * dy) / size, y: (a * dy - b * dx) / size };
}

/** Worked out from the parent's: asking every node anew would take most of the time of tests. */
function placeIn(parent: Place, node: Node): Place {
  const { x, y } = node.toParent(0, 0);
  const [a, b, c, d] = node.turn;
  const [corner, right, down] = [
    onStage(parent, x, y),
    onStage(parent, x + a, y + b),
    onStage(parent, x + c, y + d),
  ];
  return [corner.x, corner.y, right.x - corner.x, right.y - corner.y, down.x - corner.x, down.y - corner.y];
}

/** Fainter things can't be seen, or don't hide what is below them. */
const FAINT = 0.1;
const SOLID = 0.95;

/** Everything that is drawn, from the bottom to the top. */
function drawnOn(stage: Stage): Drawn[] {
  const all: Drawn[] = [];
  const add = (node: Node, parentAlpha: number, place: Place): void => {
    const alpha = parentAlpha * node.alpha;
    if (!isShown(node) || alpha < FAINT) return;
    node.paint(recorder({ node, place }, alpha, all));
    for (const child of node.children) add(child, alpha, placeIn(place, child));
  };
  add(stage, 1, [0, 0, 1, 0, 0, 1]);
  return all;
}

function recorder(by: Pick<Drawn, 'node' | 'place'>, alpha: number, all: Drawn[]): Painter {
  const hides = alpha >= SOLID;
  return {
    picture(picture: Picture, x, y, width, height, grid?: Grid) {
      const solid = (atX: number, atY: number): boolean =>
        hides && isSolid(picture, { width, height, grid }, atX - x, atY - y);
      all.push({ ...by, x, y, width, height, solid });
    },
    rectangle(x, y, width, height, _color, ownAlpha = 1) {
      all.push({ ...by, x, y, width, height, solid: () => hides && ownAlpha >= SOLID });
    },
    polygon() {},
    text({ runs, height }, x, y) {
      const text = runs.map((run) => run.text).join('');
      if (!text.trim()) return;
      const left = Math.min(...runs.map((run) => run.x));
      const right = Math.max(...runs.map((run) => run.x + run.width));
      all.push({ ...by, x: x + left, y, width: right - left, height, text });
    },
  };
}

/** Texts of which at least a part can be seen, with the nodes that show them, from the bottom to the top; or this text only. */
export function readableTexts(stage: Stage, wanted?: string): { text: string; node: Node }[] {
  const all = drawnOn(stage);
  return all.flatMap((drawn, index) => {
    const { node, text } = drawn;
    if (text === undefined || (wanted !== undefined && text !== wanted)) return [];
    const isHidden = (point: Point): boolean =>
      all.some((other, at) => at > index && other.solid && hides(other, point));
    const isSeen = samples(drawn).some((point) => isInView(node, point) && !isHidden(point));
    return isSeen ? [{ text, node }] : [];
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

function hides({ node, place, solid, x, y, width, height }: Drawn, point: Point): boolean {
  const local = fromStage(place, point);
  const isOver = isInside({ x: local.x - x, y: local.y - y }, { width, height });
  return isOver && isInView(node, point) && solid!(local.x, local.y);
}

const isInside = ({ x, y }: Point, area: { width: number; height: number }): boolean =>
  x >= 0 && y >= 0 && x < area.width && y < area.height;

const SHARES = [0.1, 0.3, 0.5, 0.7, 0.9];

/** Points all over the thing, on the stage. */
function samples({ place, x, y, width, height }: Drawn): Point[] {
  return SHARES.flatMap((across) =>
    SHARES.map((down) => onStage(place, x + width * across, y + height * down)),
  );
}
