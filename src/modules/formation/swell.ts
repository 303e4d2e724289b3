import { ease } from '#engine/Ease';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

const UP = 120;
const DOWN = 260;

/** Lets something grow for a moment, since it has become better. */
export function swell(node: Node): void {
  Tween.clear(node);
  Tween.to(node, { scaleX: 1.15, scaleY: 1.15 }, UP, ease.quadOut, () =>
    Tween.to(node, { scaleX: 1, scaleY: 1 }, DOWN, ease.quadOut),
  );
}
