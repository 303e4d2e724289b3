import { FrameAnimation } from '#engine/FrameAnimation';
import type { Node } from '#engine/Node';
import { Pool } from '#engine/Pool';
import { loadFigure } from '../figures/figure';

export const HIT_EFFECT = '130001';

/** Where and how an effect is shown. */
interface EffectPlace {
  x: number;
  y: number;
  scale?: number;
  /** Degrees. */
  rotation?: number;
  loop?: boolean;
}

const signOf = (number: string): string => `battleeffect_${number}`;

/** Plays an effect once on a node, or until `stopEffect`. The same pictures serve all that are played. */
export function playEffect(on: Node, number: string, speed: number, place: EffectPlace): FrameAnimation {
  const { x, y, scale = 1, rotation = 0, loop = false } = place;
  const effect = Pool.take(signOf(number), () => new FrameAnimation());
  Object.assign(effect, { name: number, x, y, rotation, tappable: false });
  effect.interval = FrameAnimation.interval / speed;
  effect.once('complete', undefined, stopEffect, [effect]);
  on.addChild(effect);
  void loadFigure(effect, number, scale).then((isThere) => {
    if (!effect.parent) return;
    if (isThere) effect.play(0, loop);
    else stopEffect(effect);
  });
  return effect;
}

export function stopEffect(effect: FrameAnimation): void {
  effect.stop();
  effect.removeEventListeners('complete');
  effect.removeSelf();
  Pool.giveBack(signOf(effect.name), effect);
}
