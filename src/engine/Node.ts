import { Dispatcher } from './Dispatcher';
import type { Painter } from './Painter';
import type { Stage } from './Stage';

/** What the renderer has to look at again; it clears the marks. */
export const Change = {
  /** Place, size, visibility or the order of children. */
  Layout: 1,
  /** What the node draws itself. */
  Drawing: 2,
  /** Something further down. */
  Inside: 4,
} as const;

/** Four rows of five numbers: how much red, green, blue and alpha give, and what is added (1 is the full colour). */
export type ColorMatrix = readonly number[];

interface Shape {
  paint(painter: Painter): void;
}

/** Calls `draw` with the painter on every repaint; used for plain filled areas. */
class Graphics {
  #shapes: Shape[] = [];
  #node: Node;

  constructor(node: Node) {
    this.#node = node;
  }

  rectangle(x: number, y: number, width: number, height: number, color: string, alpha = 1): this {
    return this.#add({ paint: (painter) => painter.rectangle(x, y, width, height, color, alpha) });
  }

  polygon(points: readonly number[], fill?: string, line?: string, lineWidth = 1): this {
    return this.#add({ paint: (painter) => painter.polygon(points, fill, line, lineWidth) });
  }

  /** Removes drawn shapes only; a skin or a text stays. */
  clear(): void {
    this.#shapes = [];
    this.#node.invalidate(Change.Drawing);
  }

  paint(painter: Painter): void {
    for (const shape of this.#shapes) shape.paint(painter);
  }

  #add(shape: Shape): this {
    this.#shapes.push(shape);
    this.#node.invalidate(Change.Drawing);
    return this;
  }
}

const mouseEvents = new Set(['click', 'mousedown', 'mouseup', 'mouseout', 'mousemove']);

/**
 * A thing on screen: a place, a size and children. Everything can be read in the call that set it: places and sizes
 * are worked out when asked for, never later.
 */
export class Node extends Dispatcher {
  /** Unique among the views on display; for other nodes the name their layout gives. */
  declare name: string;
  declare visible: boolean;
  declare alpha: number;
  declare scaleX: number;
  declare scaleY: number;
  /** Degrees. */
  declare rotation: number;
  declare skewX: number;
  declare skewY: number;
  /** The point that is placed, scaled and turned, as a share of the size; `pivotX` and `pivotY` give it in pixels. */
  declare anchorX: number | undefined;
  declare anchorY: number | undefined;
  declare pivotX: number;
  declare pivotY: number;
  /** Distances to the parent's edges and centre; they win over `x` and `y`. */
  declare left: number | undefined;
  declare right: number | undefined;
  declare top: number | undefined;
  declare bottom: number | undefined;
  declare centerX: number | undefined;
  declare centerY: number | undefined;
  /** Siblings with a higher order are drawn above; equal ones in the order they were added. */
  declare zOrder: number;
  declare filters: readonly ColorMatrix[] | undefined;
  /** true catches taps without a listener, false shuts this node and all below it off. */
  declare tappable: boolean | undefined;
  /** Only children catch taps, not the area around them. */
  declare passThrough: boolean;
  /** Shows children only inside the node's own area. */
  declare clips: boolean;
  /** How far the children are moved to the left and up. */
  declare scrollX: number;
  declare scrollY: number;

  /** For the renderer. */
  changed: number = Change.Layout | Change.Drawing;

  #parent: Node | undefined;
  #children: Node[] = [];
  #stage: Stage | undefined;
  #x = 0;
  #y = 0;
  #width: number | undefined;
  #height: number | undefined;
  #graphics: Graphics | undefined;

  get x(): number {
    return this.#parent?.placeX(this) ?? this.#x;
  }
  set x(x: number) {
    if (x === this.#x) return;
    this.#x = x;
    this.invalidate();
  }

  get y(): number {
    return this.#parent?.placeY(this) ?? this.#y;
  }
  set y(y: number) {
    if (y === this.#y) return;
    this.#y = y;
    this.invalidate();
  }

  /** The width that was set, the room between two anchors, or else what the content takes. */
  get width(): number {
    if (this.#parent && this.left !== undefined && this.right !== undefined) {
      return Math.max(0, this.#parent.width - this.left - this.right);
    }
    return this.#width ?? this.contentWidth();
  }
  set width(width: number | undefined) {
    if (width === this.#width) return;
    this.#width = width;
    this.resized();
  }

  get height(): number {
    if (this.#parent && this.top !== undefined && this.bottom !== undefined) {
      return Math.max(0, this.#parent.height - this.top - this.bottom);
    }
    return this.#height ?? this.contentHeight();
  }
  set height(height: number | undefined) {
    if (height === this.#height) return;
    this.#height = height;
    this.resized();
  }

  /** Whether a width was set or follows from two anchors, so that content does not decide it. */
  get hasFixedWidth(): boolean {
    return this.#width !== undefined || (this.left !== undefined && this.right !== undefined);
  }

  /** The placed point in the node's own pixels. */
  get originX(): number {
    return this.anchorX === undefined ? this.pivotX : this.anchorX * this.width;
  }
  get originY(): number {
    return this.anchorY === undefined ? this.pivotY : this.anchorY * this.height;
  }

  get scale(): number {
    return this.scaleX;
  }
  set scale(scale: number) {
    this.scaleX = scale;
    this.scaleY = scale;
  }

  get parent(): Node | undefined {
    return this.#parent;
  }
  /** The stage this node is shown on; none while it is off the display. */
  get stage(): Stage | undefined {
    return this.#stage;
  }
  get children(): readonly Node[] {
    return this.#children;
  }
  get graphics(): Graphics {
    return (this.#graphics ??= new Graphics(this));
  }

  addChild<N extends Node>(child: N): N {
    return this.addChildAt(child, this.#children.length);
  }

  addChildAt<N extends Node>(child: N, index: number): N {
    if (child.#parent === this) this.#children.splice(this.#children.indexOf(child), 1);
    else child.removeSelf();
    this.#children.splice(Math.min(index, this.#children.length), 0, child);
    const moved = child.#parent === this;
    child.#parent = this;
    this.#sort();
    child.invalidate();
    if (!moved && this.#stage) child.#enter(this.#stage);
    return child;
  }

  removeChild(child: Node): void {
    if (child.#parent !== this) return;
    this.#children.splice(this.#children.indexOf(child), 1);
    child.#parent = undefined;
    this.invalidate();
    if (child.#stage) child.#leave();
  }

  removeChildren(): void {
    for (const child of [...this.#children]) this.removeChild(child);
  }

  removeSelf(): void {
    this.#parent?.removeChild(this);
  }

  getChildByName(name: string): Node | undefined {
    return this.#children.find((child) => child.name === name);
  }

  /** Whether the node is this one or stands somewhere below it. */
  contains(node: Node | undefined): boolean {
    for (let n = node; n; n = n.#parent) if (n === this) return true;
    return false;
  }

  /** Leaves the display for good: listeners go, children are destroyed too. */
  destroy(): void {
    this.removeSelf();
    for (const child of [...this.#children]) child.destroy();
    this.removeEventListeners();
  }

  localToGlobal(x: number, y: number): { x: number; y: number } {
    let point = { x, y };
    for (let n: Node | undefined = this; n?.parent; n = n.parent) point = n.toParent(point.x, point.y);
    return point;
  }

  globalToLocal(x: number, y: number): { x: number; y: number } {
    const chain: Node[] = [];
    for (let n: Node | undefined = this; n?.parent; n = n.parent) chain.unshift(n);
    return chain.reduce((point, node) => node.fromParent(point.x, point.y), { x, y });
  }

  toParent(x: number, y: number): { x: number; y: number } {
    const [a, b, c, d] = this.turn;
    const dx = x - this.originX;
    const dy = y - this.originY;
    const { scrollX = 0, scrollY = 0 } = this.#parent ?? {};
    return { x: this.x + a * dx + c * dy - scrollX, y: this.y + b * dx + d * dy - scrollY };
  }

  fromParent(x: number, y: number): { x: number; y: number } {
    const [a, b, c, d] = this.turn;
    const det = a * d - b * c;
    if (det === 0) return { x: Number.NaN, y: Number.NaN };
    const dx = x - this.x + (this.#parent?.scrollX ?? 0);
    const dy = y - this.y + (this.#parent?.scrollY ?? 0);
    return { x: (d * dx - c * dy) / det + this.originX, y: (a * dy - b * dx) / det + this.originY };
  }

  /** Where a step to the right (a, b) and a step down (c, d) lead in the parent: scale, rotation and skew in one. */
  get turn(): [a: number, b: number, c: number, d: number] {
    if (!this.rotation && !this.skewX && !this.skewY) return [this.scaleX, 0, 0, this.scaleY];
    const turn = (this.rotation * Math.PI) / 180;
    const skewX = (this.skewX * Math.PI) / 180;
    const skewY = (this.skewY * Math.PI) / 180;
    return [
      Math.cos(turn + skewY) * this.scaleX,
      Math.sin(turn + skewY) * this.scaleX,
      -Math.sin(turn - skewX) * this.scaleY,
      Math.cos(turn - skewX) * this.scaleY,
    ];
  }

  /** Whether one child can move the others, because this container places them in a row. */
  get arranges(): boolean {
    return false;
  }

  /** Marks what the renderer has to draw again. */
  invalidate(what: number = Change.Layout): void {
    this.changed |= what;
    for (let n = this.#parent; n && !(n.changed & Change.Inside); n = n.#parent) n.changed |= Change.Inside;
  }

  /** Draws what the node shows itself, below its children. Runs again after `invalidate(Change.Drawing)`. */
  paint(painter: Painter): void {
    this.#graphics?.paint(painter);
  }

  /** Whether taps end here when no child takes them. */
  get catchesTaps(): boolean {
    if (this.tappable !== undefined) return this.tappable;
    for (const type of mouseEvents) if (this.hasEventListener(type)) return true;
    return this.#children.some((child) => child.visible && child.catchesTaps);
  }

  /** Where this container puts a child that has anchors or that it arranges itself. */
  protected placeX(child: Node): number | undefined {
    const { left, right, centerX } = child;
    if (centerX !== undefined) return (this.width - child.width) / 2 + centerX + child.originX;
    if (left !== undefined) return left + child.originX;
    if (right !== undefined) return this.width - child.width - right + child.originX;
    return undefined;
  }
  protected placeY(child: Node): number | undefined {
    const { top, bottom, centerY } = child;
    if (centerY !== undefined) return (this.height - child.height) / 2 + centerY + child.originY;
    if (top !== undefined) return top + child.originY;
    if (bottom !== undefined) return this.height - child.height - bottom + child.originY;
    return undefined;
  }

  /** The size of a node that has none of its own: as far as its visible children reach. */
  protected contentWidth(): number {
    let width = 0;
    for (const child of this.#children) {
      if (!child.visible) continue;
      const anchored = child.centerX !== undefined || child.left !== undefined || child.right !== undefined;
      const start = anchored ? (child.left ?? 0) : child.#x - child.originX;
      width = Math.max(
        width,
        start + (child.left !== undefined && child.right !== undefined ? 0 : child.width),
      );
    }
    return width;
  }
  protected contentHeight(): number {
    let height = 0;
    for (const child of this.#children) {
      if (!child.visible) continue;
      const anchored = child.centerY !== undefined || child.top !== undefined || child.bottom !== undefined;
      const start = anchored ? (child.top ?? 0) : child.#y - child.originY;
      height = Math.max(
        height,
        start + (child.top !== undefined && child.bottom !== undefined ? 0 : child.height),
      );
    }
    return height;
  }

  /** Runs when a size was set. */
  protected resized(): void {
    this.invalidate(Change.Layout | Change.Drawing);
  }

  /** For the root of the display only. */
  protected attachTo(stage: Stage): void {
    this.#enter(stage);
  }

  #sort(): void {
    if (this.#children.some((child) => child.zOrder !== 0))
      this.#children.sort((a, b) => a.zOrder - b.zOrder);
  }

  #enter(stage: Stage): void {
    this.#stage = stage;
    this.dispatchEvent('added');
    for (const child of [...this.#children]) if (child.#parent === this && !child.#stage) child.#enter(stage);
  }

  #leave(): void {
    this.#stage = undefined;
    for (const child of [...this.#children]) if (child.#stage) child.#leave();
    this.dispatchEvent('removed');
  }

  /** Called by the `zOrder` property. */
  static reorder(node: Node): void {
    if (node.#parent) node.#parent.#sort();
  }
}

/**
 * Defines plain properties with a default that tell the renderer when they change. Nodes are many and mostly at
 * their defaults, which therefore stand on the prototype.
 */
export function observe<N extends Node>(
  type: abstract new (...args: never[]) => N,
  defaults: { [K in keyof N]?: N[K] },
  what: number | ((node: N) => void) = Change.Layout,
): void {
  const changed = typeof what === 'number' ? (node: N) => node.invalidate(what) : what;
  for (const [name, initial] of Object.entries(defaults)) {
    const slot = Symbol(name);
    Object.defineProperty(type.prototype, slot, { value: initial, writable: true });
    Object.defineProperty(type.prototype, name, {
      get(this: Record<symbol, unknown>) {
        return this[slot];
      },
      set(this: N & Record<symbol, unknown>, value: unknown) {
        if (Object.is(value, this[slot])) return;
        (this as Record<symbol, unknown>)[slot] = value;
        changed(this);
      },
      configurable: true,
      enumerable: true,
    });
  }
}

observe(Node, {
  visible: true,
  alpha: 1,
  scaleX: 1,
  scaleY: 1,
  rotation: 0,
  skewX: 0,
  skewY: 0,
  anchorX: undefined,
  anchorY: undefined,
  pivotX: 0,
  pivotY: 0,
  left: undefined,
  right: undefined,
  top: undefined,
  bottom: undefined,
  centerX: undefined,
  centerY: undefined,
  filters: undefined,
  name: '',
  tappable: undefined,
  passThrough: false,
  clips: false,
  scrollX: 0,
  scrollY: 0,
});
observe(Node, { zOrder: 0 }, (node) => {
  Node.reorder(node);
  node.invalidate();
});
