import { Node } from './Node';
import { Tween } from './Tween';
import { timer } from './Timer';

/** What a pointer event carries. Positions are stage pixels. */
export interface Pointer {
  type: string;
  /** The innermost node under the pointer that takes taps. */
  target: Node;
  /** The node whose listener is running. */
  currentTarget: Node;
  stageX: number;
  stageY: number;
  /** Keeps the event from the nodes above. */
  stopPropagation(): void;
}

/** Something below a pressed point that can be dragged along. Every press starts and ends a drag, moved or not. */
export interface Scrollable {
  /** Whether a drag in this direction moves it. */
  scrolls(horizontal: boolean): boolean;
  dragStart(): void;
  drag(dx: number, dy: number): void;
  dragEnd(): void;
  wheel(delta: number): void;
}

/** A press that moves further than this is a drag, not a tap. */
const DRAG_DISTANCE = 10;

/** A tap so soon and so near after another one is its second half: it was meant for the same thing. */
const DOUBLE_TAP = { ms: 300, distance: 30 };

interface Tap {
  target: Node;
  x: number;
  y: number;
  time: number;
}

interface Press {
  target: Node | undefined;
  x: number;
  y: number;
  /** The pointer is still over the pressed node. */
  over: boolean;
  /** The pointer has moved too far for a tap on something that scrolls. */
  dragged: boolean;
  scrollables: Scrollable[];
  scrolling: Scrollable | undefined;
}

/**
 * The root of the display: takes the pointer's moves from the page and runs timers and tweens frame by frame. Its own
 * x and y move it in the window. Fires "resize" and "visibilitychange".
 */
export class Stage extends Node {
  /** "showall" fits the whole stage into the window and centres it, "fixedwidth" fills the window's width. */
  scaleMode: 'showall' | 'fixedwidth' = 'showall';
  /** "mouse" saves power: the full rate only while the player touches the screen. */
  frameRate: 'fast' | 'mouse' = 'fast';
  /** Size of the window in its own pixels. */
  clientWidth: number;
  clientHeight: number;
  /** Whether the player looks at something else. */
  hidden = false;
  /** Where the pointer was last seen. */
  mouseX = 0;
  mouseY = 0;
  #press: Press | undefined;
  #lastTap: Tap | undefined;

  constructor(width: number, height: number) {
    super();
    this.name = 'stage';
    this.width = width;
    this.height = height;
    this.clientWidth = width;
    this.clientHeight = height;
    this.passThrough = true;
    this.attachTo(this);
  }

  /** One frame of the main loop. */
  update(ms: number): void {
    timer.update(ms);
    Tween.update();
    this.dispatchEvent('frame', ms);
  }

  pointerDown(x: number, y: number): void {
    this.#moveTo(x, y);
    if (this.#press) this.pointerCancel();
    const target = this.takes(x, y) ? this.nodeAt(x, y) : undefined;
    const scrollables: Scrollable[] = [];
    for (let node = target; node; node = node.parent) if (isScrollable(node)) scrollables.push(node);
    this.#press = { target, x, y, over: true, dragged: false, scrollables, scrolling: undefined };
    for (const scrollable of scrollables) scrollable.dragStart();
    this.#send('mousedown', target);
  }

  pointerMove(x: number, y: number): void {
    const dx = x - this.mouseX;
    const dy = y - this.mouseY;
    this.#moveTo(x, y);
    const press = this.#press;
    if (!press) return;
    if (press.scrolling) {
      press.scrolling.drag(dx, dy);
      return;
    }
    const fromX = x - press.x;
    const fromY = y - press.y;
    if (!press.dragged && Math.hypot(fromX, fromY) > DRAG_DISTANCE) {
      press.dragged = true;
      const horizontal = Math.abs(fromX) > Math.abs(fromY);
      press.scrolling = press.scrollables.find((scrollable) => scrollable.scrolls(horizontal));
      if (press.scrolling) {
        this.#leave(press);
        press.scrolling.drag(fromX, fromY);
        return;
      }
    }
    this.#send('mousemove', press.target);
    if (press.over && !press.target?.contains(this.nodeAt(x, y))) this.#leave(press);
  }

  pointerUp(x: number, y: number): void {
    this.#moveTo(x, y);
    const press = this.#release();
    if (!press || press.scrolling) return;
    const target = this.nodeAt(x, y);
    // Also when the pointer has left the node: whatever follows the pointer learns that the drag is over.
    this.#send('mouseup', press.target);
    if (!press.over || !press.target?.stage) return;
    const tapped = press.target.contains(target) ? press.target : target;
    if (!tapped?.contains(press.target)) return;
    this.#lastTap = { target: tapped, x, y, time: timer.now };
    this.#send('click', tapped);
  }

  /** Whether a tap counts: not when the first one of a double tap has just put something else there. */
  takes(x: number, y: number): boolean {
    if (!this.#lastTap) return true;
    const { target, x: lastX, y: lastY, time } = this.#lastTap;
    const isSecond =
      timer.now - time < DOUBLE_TAP.ms && Math.hypot(x - lastX, y - lastY) < DOUBLE_TAP.distance;
    const now = this.nodeAt(x, y);
    return !isSecond || target.contains(now) || Boolean(now?.contains(target));
  }

  /** The page took the pointer away: the press ends without a tap. */
  pointerCancel(): void {
    const press = this.#release();
    if (press) this.#leave(press);
  }

  wheel(x: number, y: number, delta: number): void {
    for (let node = this.nodeAt(x, y); node; node = node.parent) {
      if (isScrollable(node) && (node.scrolls(false) || node.scrolls(true))) {
        node.wheel(delta);
        return;
      }
    }
  }

  /** The innermost node that takes a tap at this point, or would take it `without` another one. */
  nodeAt(x: number, y: number, without?: Node): Node | undefined {
    return hit(this, x, y, without);
  }

  #release(): Press | undefined {
    const press = this.#press;
    this.#press = undefined;
    for (const scrollable of press?.scrollables ?? []) scrollable.dragEnd();
    return press;
  }

  #moveTo(x: number, y: number): void {
    this.mouseX = x;
    this.mouseY = y;
  }

  #leave(press: Press): void {
    if (!press.over) return;
    press.over = false;
    this.#send('mouseout', press.target);
  }

  /** Tells the node and everything around it, from the inside out. */
  #send(type: string, target: Node | undefined): void {
    if (!target) return;
    let stopped = false;
    const path: Node[] = [];
    for (let node: Node | undefined = target; node; node = node.parent) path.push(node);
    for (const node of path) {
      const event: Pointer = {
        type,
        target,
        currentTarget: node,
        stageX: this.mouseX,
        stageY: this.mouseY,
        stopPropagation: () => (stopped = true),
      };
      node.dispatchEvent(type, event);
      if (stopped) return;
    }
  }
}

const isScrollable = (node: Node): node is Node & Scrollable => 'scrolls' in node;

function hit(node: Node, x: number, y: number, without?: Node): Node | undefined {
  if (!node.visible || node.tappable === false || node === without) return undefined;
  const point = node.parent ? node.fromParent(x, y) : { x, y };
  const inside = point.x >= 0 && point.y >= 0 && point.x < node.width && point.y < node.height;
  if (node.clips && !inside) return undefined;
  for (const child of node.children.toReversed()) {
    const found = hit(child, point.x, point.y, without);
    if (found) return found;
  }
  return inside && !node.passThrough && node.catchesTaps ? node : undefined;
}
