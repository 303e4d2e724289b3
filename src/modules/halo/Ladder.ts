/*
 * Lights the steps of the halo screen with their glow and threads, and animates the way from one
 * step to another. show sets everything at once, while moveTo walks there through goOn, which has
 * the timer call it again until the aim is reached. #star is the aim of the latest call, not the
 * step lit at this moment, so a new move first ends the walk under way.
 */
import { ease } from '#engine/Ease';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { GameConfig } from '#managers/GameConfig';
import type { HaloView } from './HaloView';

const steps = [1, 2, 3, 4, 5] as const;
/** From one step to the next. */
const PACE = 130;

/** The steps and what binds them: lit as far as the player has come. */
export class Ladder {
  #view: HaloView;
  #star = 0;

  constructor(view: HaloView) {
    this.#view = view;
    view.addEventListener('removed', this, this.stop);
  }

  show(star: number): void {
    this.stop();
    this.#star = star;
    for (const step of steps) this.#light(step, step <= star);
  }

  /** Lights one step after the other, or puts them out from the top. */
  moveTo(star: number): void {
    const from = this.#star;
    // Settles a walk that is still going on: its timer is cleared and the former aim drawn in
    // full, so that the new walk starts from a complete picture.
    this.show(from);
    // With no way to go, or off the stage where nobody would see it, the end state is set at once
    // and without a sound.
    if (from === star || !this.#view.stage) return this.show(star);
    this.#star = star;
    sound.playSound(GameConfig.getSoundPath(star > from ? 'build_up' : 'star_fall'));
    this.goOn(from, star);
  }

  protected goOn(at: number, star: number): void {
    if (at === star) return;
    const isRising = star > at;
    // Rising lights the step above, falling puts out the present one. From 1 to 3 this lights 2
    // and 3; from 5 to 1 it puts out 5, 4, 3 and 2.
    const step = (isRising ? at + 1 : at) as (typeof steps)[number];
    this.#light(step, isRising);
    const image = this.#view[`Img${step}`];
    if (isRising) Object.assign(image, { scaleX: 1.5, scaleY: 1.5 });
    else Object.assign(image, { scaleX: 0.8, scaleY: 0.8 });
    Tween.to(image, { scaleX: 1, scaleY: 1 }, 320, ease.backOut);
    // The next step follows after 130 ms, while this one's tween of 320 ms is still running, so
    // their movements overlap.
    timer.once(PACE, this, this.goOn, [isRising ? at + 1 : at - 1, star]);
  }

  protected stop(): void {
    timer.clearAll(this);
    for (const step of steps) {
      const image = this.#view[`Img${step}`];
      // A tween that is cut off would leave its picture at an odd size, hence the reset to 1 right
      // after it.
      Tween.clear(image);
      Object.assign(image, { scaleX: 1, scaleY: 1 });
    }
  }

  #light(step: (typeof steps)[number], isLit: boolean): void {
    const view = this.#view;
    view[`Img${step}`].skin = isLit ? `images/Halo/step_${step}.png` : 'images/Halo/step.png';
    view[`Glow${step}`].visible = isLit;
    if (isLit) view[`ani${step}`].play(0, true);
    else view[`ani${step}`].stop();
    // The thread leading up to a step bears that step's number, so the first step has none. The
    // cast merely satisfies the type; the name is built from the real step.
    if (step > 1)
      view[`Connect${step as 2}`].skin = isLit ? 'images/Halo/thread_lit.png' : 'images/Halo/thread.png';
  }
}
