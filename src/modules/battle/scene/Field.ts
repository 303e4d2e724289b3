import { playEffect, stopEffect } from '#controls/fight/effects';
import { glide } from '#controls/fight/motions';
import { fit } from '#controls/items/itemCell';
import { colors, inkText, outline } from '#controls/kit';
import { box, dialog, image } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { inTwoLines } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import type { Point } from './Troops';

/** Where the pixels of fighters, effects and numbers begin: in the middle, and high enough to leave room for the controls. */
const ORIGIN = { x: 320, y: -12 };
/** The landscape is a little larger than the field, so that it can tremble. */
const BEYOND = { x: -8, y: -8, width: 656, height: 316 };
/** How wide names between the two teams are, which touch no card. */
const MIDDLE = 108;
const DARKNESS = 0.55;
const outlined = outline(3);

/** Where battles take place: the landscape, and above it fighters, effects and numbers. */
export class Field extends viewOf(
  dialog(
    'Field',
    { width: 640, height: 300 },
    image('Background', BEYOND),
    box('Overlay', { ...BEYOND, alpha: 0 }),
    inkText('RoundLabel', { centerX: 0, y: 8, fontSize: 18, ...outlined }),
    inkText('BattleNum', { centerX: 0, y: 32, fontSize: 18, color: colors.ink.number, ...outlined }),
    inkText('OwnName', { centerX: 0, bottom: 188, align: 'center', color: colors.ink.good, ...outlined }),
    inkText('EnemyName', { centerX: 0, y: 124, align: 'center', ...outlined }),
    box('Fighters', ORIGIN),
    box('Effect', ORIGIN),
    box('Numbers', ORIGIN),
  ),
) {
  override initUI(): void {
    // Until the landscape is there, nothing of the home screen shines through.
    this.graphics.rectangle(0, 0, 640, 300, '#120c08');
    this.Overlay.graphics.rectangle(0, 0, BEYOND.width, BEYOND.height, '#080503');
  }

  /** Writes who leads each side between the two teams; long names take two lines. */
  nameSides(own = '', enemy = ''): void {
    for (const [label, name] of [
      [this.OwnName, own],
      [this.EnemyName, enemy],
    ] as const) {
      Object.assign(label, { text: name, fontSize: 20 });
      if (label.textWidth > MIDDLE) label.text = inTwoLines(name).join('\n');
      fit(label, MIDDLE, [20, 18]);
    }
  }

  /** Takes away what stands between the teams where a call to all is written. */
  makeRoom(where?: 'above' | 'across'): void {
    this.RoundLabel.alpha = where === 'above' ? 0 : 1;
    this.OwnName.alpha = this.EnemyName.alpha = where === 'across' ? 0 : 1;
  }

  set landscape(name: string) {
    this.Background.skin = GameConfig.getBackgroundImagePath(name, 'jpg');
  }

  /** Lets those who act stand out. */
  darken(isDark: boolean, ms: number): void {
    Tween.clear(this.Overlay);
    void glide(this.Overlay, { alpha: isDark ? DARKNESS : 0 }, ms);
  }

  /** Trembles, and comes to rest. */
  async shake(isVertical: boolean, ms: number, delay: number): Promise<void> {
    const { Background, Fighters } = this;
    const axis = isVertical ? 'y' : 'x';
    const homes: [Node, number][] = [
      [Background, BEYOND[axis]],
      [Fighters, ORIGIN[axis]],
    ];
    const swings = [7, -7, 5, -4, 3, 0];
    for (const [index, swing] of swings.entries()) {
      const wait = index === 0 ? delay : 0;
      await Promise.all(
        homes.map(([node, home]) =>
          glide(node, { [axis]: home + swing }, ms / swings.length, undefined, wait),
        ),
      );
    }
  }

  /** An effect that flies from one point to another; `turns` points it along its way. */
  async fly(number: string, from: Point, to: Point, speed: number, turns: boolean): Promise<void> {
    const rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    const effect = playEffect(this.Effect, number, speed, {
      ...from,
      rotation: turns ? rotation : 0,
      loop: true,
    });
    await glide(effect, to, 500 / speed);
    stopEffect(effect);
  }

  clear(): void {
    for (const node of [this.Overlay, this.Background, this.Fighters]) Tween.clear(node);
    Object.assign(this.Fighters, ORIGIN);
    Object.assign(this.Background, BEYOND);
    this.Overlay.alpha = 0;
    for (const layer of [this.Fighters, this.Effect, this.Numbers]) {
      for (const child of [...layer.children]) {
        Tween.clear(child);
        child.destroy();
      }
    }
  }
}
