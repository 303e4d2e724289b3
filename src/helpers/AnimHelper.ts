import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { partOf } from './parts';

/** What effects and animations of both kinds have in common. */
interface Playable {
  readonly count: number;
  readonly isPlaying: boolean;
  play(from: number, loop: boolean): void;
  stop(frame: number): void;
}

const animationOf = (view: object, name: string) => (view as Record<string, Playable | undefined>)[name];

/** Starts and stops what a view shows to draw attention, by name. */
export const AnimHelper = {
  /** Plays the animation unless it runs already, or stops it so that nothing of it is left; others can be stopped too. */
  planAndStopAnim(name: string, play: boolean, view: object, suffix = '', stopped: readonly string[] = []) {
    for (const other of stopped) stop(animationOf(view, other));
    const animation = animationOf(view, name + suffix);
    if (!play) stop(animation);
    else if (animation && !animation.isPlaying) animation.play(0, true);
  },
  planImgAndStopAnim(names: readonly string[], play: boolean, view: object, stopped?: readonly string[]) {
    for (const name of names) AnimHelper.planAndStopAnim(name, play, view, '', stopped);
  },

  /** Lets the named nodes swell once. */
  palnTweenOneAmin(names: readonly string[], view: Node): void {
    for (const name of names) {
      const node = partOf(view, name);
      if (!node) continue;
      Tween.clear(node);
      Tween.to(node, { scaleX: 1.2, scaleY: 1.2 }, 300, undefined, () =>
        Tween.to(node, { scaleX: 1, scaleY: 1 }, 300),
      );
    }
  },
};

/** One past the last frame shows nothing. */
const stop = (animation?: Playable): void => animation?.stop(animation.count);
