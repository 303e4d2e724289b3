import { callSafely } from '../callSafely';
import { Change, type ColorMatrix, type Node } from '../Node';
import type { Batch, Clip, Piece } from './Batch';
import { Matrix } from './Matrix';
import type { Sketch } from './Sketch';
import { toneOf, type Tone } from './tones';

/** What a node is surrounded by. */
export interface Surroundings {
  /** From the surrounding pixels to those of the screen. */
  matrix: Matrix;
  scrollX: number;
  scrollY: number;
  clip: Clip;
  alpha: number;
  tone: Tone | undefined;
}

const isGone = ({ sheet }: Piece): boolean => sheet?.gone === true;

const mirrors = new WeakMap<Node, Mirror>();

/** What a frame needs of a node, kept from frame to frame: its place, its drawing, its children. */
export class Mirror {
  readonly #node: Node;
  #children: Mirror[] = [];
  #visible = false;
  #width = Number.NaN;
  #height = Number.NaN;
  #alpha = 1;
  #clips = false;
  #filters: readonly ColorMatrix[] | undefined;
  #place = new Matrix();
  /** Undefined when it has to be painted. */
  #pieces: Piece[] | undefined;
  #age = -1;

  /** What the children are surrounded by. */
  readonly #inside: Surroundings;
  #ownClip: Clip = { left: 0, top: 0, right: 0, bottom: 0 };

  constructor(node: Node) {
    this.#node = node;
    const matrix = new Matrix();
    this.#inside = { matrix, scrollX: 0, scrollY: 0, clip: this.#ownClip, alpha: 1, tone: undefined };
  }

  static of(node: Node): Mirror {
    let mirror = mirrors.get(node);
    if (!mirror) mirrors.set(node, (mirror = new Mirror(node)));
    return mirror;
  }

  /**
   * Takes over what has changed in the node and below it. `moved` says that its container may have put it somewhere
   * else. Another `age` than last time says that fonts or the screen have changed, which concerns everything.
   */
  update(moved: boolean, age: number): void {
    const node = this.#node;
    const { changed } = node;
    const outdated = this.#age !== age;
    if (!changed && !moved && !outdated) return;
    this.#visible = node.visible;
    if (!this.#visible) {
      // Its marks wait until it is shown.
      if (moved) node.changed |= Change.Layout;
      return;
    }
    node.changed = 0;
    this.#age = age;
    const { width, height } = node;
    const resized = width !== this.#width || height !== this.#height;
    this.#width = width;
    this.#height = height;
    if (moved || resized || outdated || changed & Change.Layout) this.#copyLayout();
    if (resized || outdated || changed & Change.Drawing) this.#pieces = undefined;
    this.#updateChildren(resized || node.arranges, age);
  }

  draw(batch: Batch, sketch: Sketch, around: Surroundings): void {
    if (!this.#visible) return;
    const inside = this.#inside;
    inside.alpha = around.alpha * this.#alpha;
    if (inside.alpha <= 0) return;
    inside.matrix.combine(around, this.#place);
    inside.tone = this.#filters ? toneOf(this.#filters, around.tone) : around.tone;
    this.#pieces ??= this.#paint(sketch);
    if (this.#pieces.some(isGone)) this.#pieces = this.#paint(sketch);
    for (const piece of this.#pieces) batch.add(piece, around.clip, inside);
    inside.clip = this.#clips ? this.#clipInside(around.clip) : around.clip;
    for (const child of this.#children) child.draw(batch, sketch, inside);
  }

  #updateChildren(moved: boolean, age: number): void {
    const { children } = this.#node;
    this.#children.length = children.length;
    children.forEach((child, index) => {
      let mirror = this.#children[index];
      if (!mirror || mirror.#node !== child) this.#children[index] = mirror = Mirror.of(child);
      mirror.update(moved, age);
    });
  }

  #copyLayout(): void {
    const node = this.#node;
    const place = this.#place;
    const { originX, originY } = node;
    [place.a, place.b, place.c, place.d] = node.turn;
    place.tx = node.x - place.a * originX - place.c * originY;
    place.ty = node.y - place.b * originX - place.d * originY;
    // Tweens that swing back go beyond 1 for a while.
    this.#alpha = Math.min(node.alpha, 1);
    this.#clips = node.clips;
    this.#filters = node.filters;
    this.#inside.scrollX = node.scrollX;
    this.#inside.scrollY = node.scrollY;
  }

  #paint(sketch: Sketch): Piece[] {
    callSafely(() => this.#node.paint(sketch));
    return sketch.take();
  }

  /** The node's own area as far as the surrounding one shows it; a turned one counts with its upright bounds. */
  #clipInside(outer: Clip): Clip {
    const { a, b, c, d, tx, ty } = this.#inside.matrix;
    const clip = this.#ownClip;
    const acrossX = a * this.#width;
    const acrossY = b * this.#width;
    const downX = c * this.#height;
    const downY = d * this.#height;
    clip.left = Math.max(outer.left, tx + Math.min(0, acrossX) + Math.min(0, downX));
    clip.right = Math.min(outer.right, tx + Math.max(0, acrossX) + Math.max(0, downX));
    clip.top = Math.max(outer.top, ty + Math.min(0, acrossY) + Math.min(0, downY));
    clip.bottom = Math.min(outer.bottom, ty + Math.max(0, acrossY) + Math.max(0, downY));
    return clip;
  }
}
