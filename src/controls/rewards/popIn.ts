import { ease } from '#engine/Ease';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

/** While the popup itself still grows. */
const DELAY = 160;
const APART = 70;

/** Lets things appear one after the other. */
export function popIn(nodes: readonly Node[]): void {
  for (const [index, node] of nodes.entries()) {
    Tween.clear(node);
    Object.assign(node, { alpha: 0, scale: 0.7 });
    const delay = DELAY + index * APART;
    Tween.to(node, { alpha: 1 }, 120, undefined, undefined, delay);
    Tween.to(node, { scaleX: 1, scaleY: 1 }, 260, ease.backOut, undefined, delay);
  }
}
