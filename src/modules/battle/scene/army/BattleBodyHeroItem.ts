/*
 * Draws one hero or partner as a round piece with its name, a ring that fills with rage, a mark
 * and the looks of its buffs. Callers set the hero once and then pass the full present state to
 * setRage and setBuffs, which may be repeated freely. Running buff animations are kept by look in
 * a map, so that a repeated call neither restarts nor doubles them.
 */
import { HIT_EFFECT, playEffect, stopEffect } from '#controls/fight/effects';
import { glide } from '#controls/fight/motions';
import { kit, outline, qualityColor } from '#controls/kit';
import type { BattleHeroValue } from '#data/messages/modules/battle';
import { ease } from '#engine/Ease';
import type { FrameAnimation } from '#engine/FrameAnimation';
import { box, dialog, image, label } from '#engine/layout';
import type { ColorMatrix } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { StringHelper } from '#helpers/StringHelper';
import { inTwoLines } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { Mark } from '../Troops';
import { sizes } from './formation';
import { pieceBody, pieceOf } from './piece';

const SIZE = sizes.hero;
/** Neighbours touch each other, so longer names take two lines. */
const LONGEST_LINE = 3;
const FULL_RAGE = 4;

/** Poison shows, and the name can still be read. */
const greenish: readonly ColorMatrix[] = [
  [0.4, 0.2, 0, 0, 0, 0.25, 0.8, 0.1, 0, 0.06, 0, 0.2, 0.3, 0, 0, 0, 0, 0, 1, 0],
];
/** What "buf_icon_id" of a buff can say first; anything else is an animation. */
const tints: Partial<Record<string, readonly ColorMatrix[]>> = {
  1: ColorHelper.GetGrayScaleFilter(),
  2: greenish,
};

/** A hero or partner in the ranks of an army. Only heroes have rage and buffs. */
export class BattleBodyHeroItem extends pieceOf(
  viewOf(
    dialog(
      'BattleBodyHeroItem',
      { width: SIZE, height: SIZE, anchorX: 0.5, anchorY: 0.5 },
      pieceBody(
        SIZE,
        box(
          'Rage',
          { bottom: 0, width: SIZE, height: 0, clips: true },
          image('', { skin: 'images/Battle/Ring_1_over.png', bottom: 0 }),
        ),
        image('Mark', { skin: kit('ring_lit'), width: SIZE, height: SIZE, visible: false }),
        label('Name', { centerX: 0, centerY: 0, align: 'center', leading: -6, ...outline(5) }),
        image('RageLight', {
          skin: kit('ring_lit'),
          x: SIZE / 2,
          y: SIZE / 2,
          anchorX: 0.5,
          anchorY: 0.5,
          visible: false,
        }),
        box('AnimBox', { x: SIZE / 2, y: SIZE / 2 }),
      ),
    ),
  ),
) {
  #effects = new Map<string, FrameAnimation>();

  /**
   * Looping animations and the rage glide are ended before the piece itself goes, so that nothing
   * keeps running on it.
   */
  override destroy(): void {
    this.setBuffs([]);
    Tween.clear(this.RageLight);
    super.destroy();
  }

  setHero({ heroId, heroName, quality }: BattleHeroValue, side: number): void {
    this.setSide(side);
    const known = StringHelper.unicodeDecode(DataManager.getJsonItem('JsonHero', heroId)?.name);
    // A name carried by the hero wins; an empty or absent one falls back to the name from
    // JsonHero.
    const name = heroName || known;
    const lines = name.length > LONGEST_LINE ? inTwoLines(name) : [name];
    const longest = Math.max(...lines.map(({ length }) => length));
    // The font shrinks until the longest line fits the piece plus 4 pixels, up to 32 for one line
    // and 20 for two. Were SIZE 60, a line of three characters would get 64 / 3, rounded down to
    // 21. The lower bound of 1 keeps an empty name from dividing by zero.
    Object.assign(this.Name, {
      text: lines.join('\n'),
      font: name === known ? 'brush' : 'py',
      fontSize: Math.min(lines.length > 1 ? 20 : 32, Math.floor((SIZE + 4) / Math.max(longest, 1))),
      color: qualityColor(quality, 'ink'),
    });
  }

  /** From 0 to 4. */
  setRage(rage: number): void {
    // The box is clipped and fixed at the bottom, so its height uncovers the ring from below: rage
    // 2 shows half of it, and 6 counts as 4.
    this.Rage.height = (SIZE * Math.min(Math.max(rage, 0), FULL_RAGE)) / FULL_RAGE;
  }

  /** The rage that is spent bursts out. */
  startRageLight(speed: number): void {
    const { RageLight } = this;
    // A burst that is still running is stopped first, as it would work against the values set
    // next.
    Tween.clear(RageLight);
    Object.assign(RageLight, { visible: true, alpha: 1, scale: 1 });
    void glide(RageLight, { scale: 2, alpha: 0 }, 2000 / speed, ease.strongOut).then(
      () => (RageLight.visible = false),
    );
  }

  set mark(mark: Mark) {
    this.Mark.visible = mark !== undefined;
    // Both marks light the ring; only 'target' turns it red.
    this.Mark.filters = mark === 'target' ? ColorHelper.GetRedScaleFilter() : undefined;
  }

  /** Ids of JsonSkillBuff. What several of them look like is shown once, as long as one of them lasts. */
  setBuffs(buffs: readonly string[]): void {
    const looks = buffs.map(
      (buff) => DataManager.getJsonItem('JsonSkillBuff', buff)?.buf_icon_id.split(',') ?? [],
    );
    // The first buff in the list with a tint decides the colour. If none has one, the filter
    // becomes undefined and an earlier tint disappears.
    this.Content.filters = looks.map(([look = '']) => tints[look]).find((tint) => tint !== undefined);
    // Only an entry with at least three parts between commas names an animation, and its first
    // part is the name. A buff not found in the table has no parts and shows nothing.
    const animations = looks.filter(({ length }) => length > 2).map(([look]) => look!);
    // Animations whose look is no longer wanted end here. Taking entries out of a Map while
    // looping over it is allowed.
    for (const [look, effect] of this.#effects) {
      if (animations.includes(look)) continue;
      stopEffect(effect);
      this.#effects.delete(look);
    }
    // Two buffs with the same look start one animation: the first pass stores it and the second
    // finds it there.
    for (const look of animations)
      if (!this.#effects.has(look))
        this.#effects.set(look, playEffect(this.AnimBox, look, 1, { x: 0, y: 0, loop: true }));
  }

  /** The cut of a blow. */
  hitting(speed: number): void {
    playEffect(this, HIT_EFFECT, speed, { x: SIZE / 2, y: SIZE / 2, scale: 1.3 });
  }
}
