import type { Button } from '#engine/Button';
import { box, list, type Props } from '#engine/layout';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { View, ViewClass } from '#engine/View';
import { pictureButton, redDot } from './kit';

const GAP = 6;
/** In which the strip turns to the tabs that were out of view. */
const TURN = 250;
/** What the arrows take at both ends. */
const ENDS = 38;
const arrow = { width: 44, height: 44, y: 29 } as const;

/**
 * The tabs of a hub side by side. Where they don't all fit, they make room at the ends for arrows that lead to the others;
 * `new StripEnds(…)` shows them.
 */
export const hubStrip = <const Name extends string, Cell extends View>(
  name: Name,
  itemRender: ViewClass<Cell>,
  place: Props<Node>,
) =>
  box(
    '',
    place,
    list(name, { left: 0, right: 0, top: 0, bottom: 0, itemRender, repeatY: 1, gapX: GAP, vertical: false }),
    pictureButton('Earlier', 'btn_next', { ...arrow, left: -8, scaleX: -1 }),
    redDot('EarlierRed', { left: -8, top: 0 }),
    pictureButton('Later', 'btn_next', { ...arrow, right: -8 }),
    redDot('LaterRed', { right: -8, top: 0 }),
  );

type Ends = Record<'Earlier' | 'Later', Button> & Record<'EarlierRed' | 'LaterRed', Node>;

/** Tells at the ends of a strip whether there are more tabs, and whether something waits behind one of them. */
export class StripEnds<Cell extends View> {
  #ends: Ends;
  #tabs: List<Cell>;
  #isRed: (tab: Cell['Data']) => boolean;

  constructor(ends: Ends, tabs: List<Cell>, isRed: (tab: Cell['Data']) => boolean) {
    this.#ends = ends;
    this.#tabs = tabs;
    this.#isRed = isRed;
    tabs.addEventListener('scroll', this, this.draw);
    ends.Earlier.addEventListener('click', this, this.turn, [-1]);
    ends.Later.addEventListener('click', this, this.turn, [1]);
  }

  /** Call it when the tabs have changed. */
  draw(): void {
    this.#makeRoom();
    const { array, scrollPosition, scrollEnd } = this.#tabs;
    const { Earlier, EarlierRed, Later, LaterRed } = this.#ends;
    const [, last] = this.#whole();
    Earlier.visible = scrollPosition > 1;
    Later.visible = scrollPosition < scrollEnd - 1;
    // Of the tab that is cut off on the left, the red dot can be seen.
    const hidden = array.slice(0, Math.floor(scrollPosition / this.#pitch));
    EarlierRed.visible = Earlier.visible && hidden.some(this.#isRed);
    LaterRed.visible = Later.visible && array.slice(last + 1).some(this.#isRed);
  }

  #makeRoom(): void {
    const { array, parent } = this.#tabs;
    const room = array.length * this.#pitch - GAP > parent!.width ? ENDS : 0;
    if (this.#tabs.left !== room) Object.assign(this.#tabs, { left: room, right: room });
  }

  /** The first and the last tab that are seen whole. */
  #whole(): [first: number, last: number] {
    const { scrollPosition, width } = this.#tabs;
    const end = scrollPosition + width + GAP;
    return [Math.ceil(scrollPosition / this.#pitch), Math.floor(end / this.#pitch) - 1];
  }

  /** From one tab to the next. */
  get #pitch(): number {
    return (this.#tabs.cells[0]?.width ?? 0) + GAP;
  }

  protected turn(by: number): void {
    const [first, last] = this.#whole();
    const count = Math.max(1, last - first + 1);
    const wanted = by < 0 ? first - count : last + count;
    this.#tabs.reveal(Math.min(Math.max(wanted, 0), this.#tabs.array.length - 1), TURN);
  }
}
