import { effects, type KeyAnimation } from '#engine/KeyAnimation';
import type { Node } from '#engine/Node';
import './effects';

const pulses = new WeakMap<Node, KeyAnimation>();

/** Lets a button breathe as long as something waits behind it. */
export function pulse(node: Node, isOn: boolean): void {
  const known = pulses.get(node);
  if (!isOn) {
    known?.stop();
    return;
  }
  const breathing = known ?? effects.attach('ButtonScaleSUI', node);
  pulses.set(node, breathing);
  if (!breathing.isPlaying) breathing.play(0, true);
}
