import type { FrameAnimation } from '#engine/FrameAnimation';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

/** Looks of players have numbers above this one, and so have their figures. */
const PLAYERS = 100_000;

/** The number of the animation in which somebody with this look stands. */
export const standing = (look: number): number => look + (look > PLAYERS ? PLAYERS : 10_000);

/**
 * Loads a figure or an effect by the number of its animation and places it by its middle. Tells whether it is there
 * and still the one that is wanted.
 */
export async function loadFigure(
  animation: FrameAnimation,
  figure: number | string,
  scale = 1,
): Promise<boolean> {
  if (!(await animation.loadAtlas(GameConfig.getAnimationPath(figure)))) return false;
  const { width, height } = DataManager.getJsonItem('JsonAnimSize', figure) ?? animation;
  Object.assign(animation, { pivotX: width / 2, pivotY: height / 2, scaleX: scale, scaleY: scale });
  return true;
}
