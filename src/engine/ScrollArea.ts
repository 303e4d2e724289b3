import { ease } from './Ease';
import { Node, observe } from './Node';
import type { Scrollable } from './Stage';
import { timer } from './Timer';
import { Tween } from './Tween';

/** Share of the speed that is left after a millisecond of free running. */
const FRICTION = 0.996;
/** Slower than this, in pixels a millisecond, the content stands. */
const STANDSTILL = 0.02;

/** Shows a part of its content, which is dragged along one direction and springs back at its ends. Every move fires "scroll". */
export class ScrollArea extends Node implements Scrollable {
  declare vertical: boolean;
  /** Milliseconds in which content that was pulled too far comes back. */
  elasticTime = 300;
  /** How far it can be pulled past its end. */
  elasticDistance = 100;

  #held = false;
  #speed = 0;
  #lastDrag = 0;
  #stopMoving = (): void => {};

  constructor() {
    super();
    this.clips = true;
    this.tappable = true;
    this.addEventListener('removed', this, this.halt);
  }

  /** Position along the scrolled direction. */
  get scrollPosition(): number {
    return this.vertical ? this.scrollY : this.scrollX;
  }
  set scrollPosition(position: number) {
    if (this.vertical) this.scrollY = position;
    else this.scrollX = position;
    this.scrolled();
    this.dispatchEvent('scroll');
  }

  /** The position at which the end of the content is reached. */
  get scrollEnd(): number {
    return Math.max(0, this.scrollLength() - (this.vertical ? this.height : this.width));
  }

  /** Moves there at once, or within `ms`; stays inside the content. */
  scrollTo(position: number, ms = 0): void {
    this.halt();
    const target = Math.min(Math.max(position, 0), this.scrollEnd);
    if (ms > 0 && target !== this.scrollPosition) this.#moveTo(target, ms);
    else this.scrollPosition = target;
  }

  /** Call after the content has changed: keeps the position inside it unless the player is dragging. */
  refresh(): void {
    this.resized();
    this.keepInside();
  }

  scrolls(horizontal: boolean): boolean {
    return horizontal !== this.vertical && (this.scrollEnd > 0 || this.scrollPosition !== 0);
  }

  dragStart(): void {
    this.halt();
    this.#held = true;
    this.#lastDrag = timer.now;
  }

  drag(dx: number, dy: number): void {
    const by = -(this.vertical ? dy : dx);
    const elapsed = Math.max(timer.now - this.#lastDrag, 8);
    this.#lastDrag = timer.now;
    this.#speed = this.#speed * 0.4 + (by / elapsed) * 0.6;
    const beyond = this.#beyond();
    const give = beyond !== 0 && Math.sign(beyond) === Math.sign(by) ? 0.4 : 1;
    const position = this.scrollPosition + by * give;
    const { elasticDistance } = this;
    this.scrollPosition = Math.min(Math.max(position, -elasticDistance), this.scrollEnd + elasticDistance);
  }

  dragEnd(): void {
    this.#held = false;
    if (timer.now - this.#lastDrag > 100) this.#speed = 0;
    if (this.#beyond() !== 0) this.#springBack();
    else if (Math.abs(this.#speed) > STANDSTILL) timer.frameLoop(this, this.runOn);
  }

  wheel(delta: number): void {
    this.scrollTo(this.scrollPosition + delta);
  }

  /** Runs after every move of the content. */
  protected scrolled(): void {}

  /** Length of the whole content along the scrolled direction. */
  protected scrollLength(): number {
    return this.vertical ? this.contentHeight() : this.contentWidth();
  }

  protected keepInside(): void {
    if (!this.#held && this.scrollPosition > this.scrollEnd) this.scrollTo(this.scrollEnd);
  }

  protected halt(): void {
    this.#speed = 0;
    timer.clear(this, this.runOn);
    this.#stopMoving();
  }

  /** Free running after a fling. */
  protected runOn(): void {
    const elapsed = timer.now - this.#lastDrag;
    this.#lastDrag = timer.now;
    this.#speed *= FRICTION ** elapsed;
    this.scrollPosition += this.#speed * elapsed;
    if (this.#beyond() !== 0) this.#springBack();
    else if (Math.abs(this.#speed) <= STANDSTILL) this.halt();
  }

  /** Distance past the start (negative) or the end (positive). */
  #beyond(): number {
    const position = this.scrollPosition;
    return position < 0 ? position : Math.max(0, position - this.scrollEnd);
  }

  #springBack(): void {
    this.halt();
    const edge = this.scrollPosition < 0 ? 0 : this.scrollEnd;
    this.#moveTo(edge, this.elasticTime);
  }

  #moveTo(position: number, ms: number): void {
    this.#stopMoving = Tween.to<ScrollArea>(this, { scrollPosition: position }, ms, ease.quadOut);
  }
}

observe(ScrollArea, { vertical: true }, (area) => area.refresh());
