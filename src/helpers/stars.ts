import type { Image } from '#engine/Image';
import type { Node } from '#engine/Node';
import { GameConfig } from '#managers/GameConfig';
import { numbered } from './parts';

/** Lights as many of the seven stars as the quality says; the others stay empty. */
export function fillStars(view: Node, quality: number, first = 1): void {
  numbered(view, 'star', first, 7).forEach((star, index) => light(star, index < quality));
}

/** Shows this many of the twelve stars and hides the others. */
export function showStars(view: Node, count: number, name = 'star', lit = true): void {
  numbered(view, name, 1, 12).forEach((star, index) => {
    star.visible = index < count;
    light(star, lit);
  });
}

function light(star: Node, lit: boolean): void {
  (star as Image).skin = GameConfig.getImagePath('Common', lit ? 'star' : 'star_null');
}
