/*
 * Sends comments across a place from right to left, in list order and round again. Barrage.fly
 * launches the comment that is due and sets a timer for its own next call; each launched item
 * destroys itself at the end of its flight. Leaving the stage clears timer and items, and coming
 * back resumes if it is still on.
 */
import { inkText, outline } from '#controls/kit';
import { box } from '#engine/layout';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';

const HEIGHTS = [30, 90, 150] as const;
const START = 700;
const LETTER = 20;
const FLIGHT = 6000;
const PITCH = 1000;

class ChampionGameBarrage extends viewOf(
  box(
    'ChampionGameBarrage',
    { height: 36, tappable: false },
    inkText('Desc', { fontSize: 20, ...outline(4) }),
  ),
) {
  declare Data: string;

  override commitData(): void {
    this.Desc.text = this.Data;
    this.width = LETTER * this.Data.length;
  }
}

/** Comments that fly from right to left, one after the other, again and again. */
export class Barrage {
  #place: Node;
  #comments: string[] = [];
  #isOn = false;
  #next = 0;

  constructor(place: Node) {
    this.#place = place;
    place.addEventListener('added', this, () => this.#isOn && this.fly());
    place.addEventListener('removed', this, this.#clear);
  }

  /** Comments that are added to the list later fly, too. */
  start(comments: string[]): void {
    // The array is kept, not copied, so additions by its owner show up here, and add changes the
    // owner's array.
    this.#comments = comments;
    this.#isOn = true;
    this.fly();
  }

  stop(): void {
    this.#isOn = false;
    this.#clear();
  }

  /** Lets a new comment fly soon. */
  add(comment: string): void {
    const { length } = this.#comments;
    // The new comment goes behind the one that is due: with five comments and #next at 2, it lands
    // at index 3. In an empty list it goes to the front.
    this.#comments.splice(length ? (this.#next + 1) % length : 0, 0, comment);
  }

  protected fly(): void {
    // An empty list gives -1 and launches nothing, but the timer goes on and finds comments that
    // come later.
    const at = this.#comments.length ? this.#next % this.#comments.length : -1;
    const comment = this.#comments[at];
    if (comment) this.#launch(comment);
    this.#next += 1;
    // The first comment of each round crosses fully before the next starts; the others follow at
    // 1000.
    timer.once(at === 0 ? FLIGHT : PITCH, this, this.fly);
  }

  #launch(comment: string): void {
    const item = this.#place.addChild(ChampionGameBarrage.create());
    const y = HEIGHTS[Math.floor(Math.random() * HEIGHTS.length)]!;
    Object.assign(item, { Data: comment, x: START, y });
    // Ten characters make a width of 200, so the item flies from 700 to -250, well past the left
    // edge.
    Tween.to(item, { x: -item.width - 50 }, FLIGHT, undefined, () => item.destroy());
  }

  #clear(): void {
    timer.clear(this, this.fly);
    // Destroys whatever the place holds, so it must hold nothing but comments. The loop walks a
    // copy, because the children change on the way.
    for (const item of [...this.#place.children]) {
      Tween.clear(item);
      item.destroy();
    }
  }
}
