import { effects, type KeyAnimation } from '#engine/KeyAnimation';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { speaker } from '#framework/speaker';
import { GameConfig } from '#managers/GameConfig';
import '../effects';

const flashes = new WeakMap<Node, KeyAnimation>();

/** A step of training has worked: the player reads and hears it, and sees which values it has changed. */
export function celebrate(said: string, changed: readonly Node[]): void {
  speaker.toast(said);
  sound.playSound(GameConfig.getSoundPath('qianghua'));
  flash(changed);
}

/** Draws the eye to what has changed. */
export function flash(changed: readonly Node[]): void {
  for (const node of changed) {
    const growing = flashes.get(node) ?? effects.attach('LabelScaleScUI', node);
    flashes.set(node, growing);
    growing.play();
  }
}
