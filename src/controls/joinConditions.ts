/*
 * Lays out two rows of choices for joining a guild, each a text between a minus and a plus button,
 * and lets a player operate them. `JoinConditions` takes the nodes made by the layout and keeps
 * the choice as a flag and an index. Clicks and the `value` setter change these two, then redraw
 * texts and buttons from them; the getter turns them back into the numbers of `Conditions`.
 */
import { JoinBy } from '#data/guild';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { box, caption, group, type Props, type Words } from '#engine/layout';
import type { Node } from '#engine/Node';
import { text } from '#helpers/text';
import { heading, paperText, pictureButton } from './kit';

/**
 * Ascending, as the plus button moves one place on. The first is also the fallback for a level
 * that isn't listed.
 */
const levels = [1, 20, 50, 70, 80, 100] as const;

/** A choice between two arrows. */
const choice = <
  const Name extends string,
  const Chosen extends string,
  const Less extends string,
  const More extends string,
>(
  [name, chosen, less, more]: readonly [Name, Chosen, Less, More],
  words: Words,
  top: number,
) =>
  group(
    heading(name, { text: words, left: 0, top: top + 14 }),
    pictureButton(less, 'btn_minus', { left: 142, top, width: 56, height: 56 }),
    paperText(chosen, { left: 206, right: 64, top: top + 16, align: 'center' }),
    pictureButton(more, 'btn_plus', { right: 0, top, width: 56, height: 56 }),
  );

/** Who can join a guild, 130 high; a `JoinConditions` lets the player choose. */
export const joinConditions = (level: Words, place: Props<Node>) =>
  box(
    '',
    { height: 130, ...place },
    choice(['VerName', 'VerInput', 'VerFalse', 'VerTrue'], caption('union_yzsz'), 0),
    choice(['JoinName', 'JoinInput', 'JoinFalse', 'JoinTrue'], level, 74),
  );

/**
 * These names must match the ones handed to `choice` in the layout above.
 */
type Nodes = Record<'VerInput' | 'JoinInput', Label> &
  Record<'VerFalse' | 'VerTrue' | 'JoinFalse' | 'JoinTrue', Button>;

export interface Conditions {
  /** One of `JoinBy`: whether an officer has to agree. */
  applyType: number;
  /** The level that a member needs. */
  applyNum: number;
}

export class JoinConditions {
  #view: Nodes;
  #needsConsent = false;
  /** Its place among the levels. */
  #level = 0;

  /**
   * Each button passes its own argument to a shared handler. The final drawing shows the starting
   * choice, no consent and level 1, before any value is set.
   */
  constructor(view: Nodes) {
    this.#view = view;
    view.VerFalse.addEventListener('click', this, this.ask, [false]);
    view.VerTrue.addEventListener('click', this, this.ask, [true]);
    view.JoinFalse.addEventListener('click', this, this.step, [-1]);
    view.JoinTrue.addEventListener('click', this, this.step, [1]);
    this.#draw();
  }

  get value(): Conditions {
    return {
      applyType: this.#needsConsent ? JoinBy.consent : JoinBy.level,
      applyNum: levels[this.#level]!,
    };
  }
  set value({ applyType, applyNum }: Conditions) {
    this.#needsConsent = applyType === JoinBy.consent;
    // `indexOf` gives -1 for a level that isn't listed, and `max` turns that into 0: 60 is shown
    // and returned as 1, while 70 gets index 3. The cast only satisfies the tuple's type.
    this.#level = Math.max(levels.indexOf(applyNum as 1), 0);
    this.#draw();
  }

  protected ask(needsConsent: boolean): void {
    this.#needsConsent = needsConsent;
    this.#draw();
  }
  /**
   * Doesn't check the range itself. It relies on `#draw` having disabled minus at the first level
   * and plus at the last, so a caller from elsewhere has to respect both ends.
   */
  protected step(by: number): void {
    this.#level += by;
    this.#draw();
  }

  #draw(): void {
    const { VerInput, VerFalse, VerTrue, JoinInput, JoinFalse, JoinTrue } = this.#view;
    VerInput.text = text(this.#needsConsent ? 'union_yxyz' : 'union_bxyyz');
    JoinInput.text = text('union_dsj', levels[this.#level]);
    // The button of the current answer is disabled, so exactly one of the two can be used at a
    // time.
    VerFalse.disabled = !this.#needsConsent;
    VerTrue.disabled = this.#needsConsent;
    JoinFalse.disabled = this.#level === 0;
    JoinTrue.disabled = this.#level === levels.length - 1;
    // Runs after all four states are set, since the opacity is derived from them.
    for (const button of [VerFalse, VerTrue, JoinFalse, JoinTrue]) button.alpha = button.disabled ? 0.4 : 1;
  }
}
