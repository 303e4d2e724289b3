/*
 * Draws a fighter's card and keeps the life, buffs, mark and speech that belong to it. The base
 * from moving() shifts Root for hits and steps, while falling and rising fade Content inside it,
 * so the two kinds of tween don't clear each other. Life goes through setMaxHp, setHp and changeHp
 * into one private share that sizes the bar. Once die() has run, changeHp does nothing until
 * rebirth().
 */
import type { BattleHeroValue } from '#data/messages/modules/battle';
import { box, dialog, hbox, image, label } from '#engine/layout';
import { Image } from '#engine/Image';
import { ease } from '#engine/Ease';
import type { ColorMatrix } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { StringHelper } from '#helpers/StringHelper';
import { inTwoLines } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import {
  goldBar,
  inkNumberText,
  inkText,
  kit,
  lifeBar,
  outline,
  paperText,
  qualityColor,
  qualitySkin,
} from '../kit';
import { fit } from '../items/itemCell';
import { HIT_EFFECT, playEffect } from './effects';
import { glide, moving } from './motions';

type Hero = Pick<BattleHeroValue, 'heroId' | 'quality' | 'level'> & Partial<BattleHeroValue>;

const FULL_RAGE = 4;
const SPEECH = 2500;
/** How long a hero who has fallen is still seen. */
const FALLEN = 260;
/**
 * Places count down a column of three, so upPos 1 and 4 both lie in the top row.
 */
const ROWS = 3;
/** Long names take two lines. */
const NAME = { width: 74, sizes: [27, 18], perLine: 4 } as const;
/**
 * Keeps red whole and cuts green to 0.35 and blue to 0.4, which tints the mark red.
 */
const reddened: readonly ColorMatrix[] = [[1, 0, 0, 0, 0, 0, 0.35, 0, 0, 0, 0, 0, 0.4, 0, 0, 0, 0, 0, 1, 0]];
const outlined = outline(2);

/** A hero who fights alone: a card with name, level, life, rage and what lies on the hero. */
export class BattleBodyRender extends moving(
  viewOf(
    dialog(
      'BattleBodyRender',
      { width: 120, height: 60 },
      box(
        'Root',
        { x: 60, y: 30, width: 120, height: 60, anchorX: 0.5, anchorY: 0.5 },
        box(
          'Content',
          { left: 0, right: 0, top: 0, bottom: 0, anchorX: 0.5, anchorY: 0.5 },
          image('SelectBg', { left: 0, right: 0, top: 0, bottom: 0 }),
          label('Name', { x: 7, color: '#fff8e6', leading: -7, ...outlined }),
          inkText('Level', { right: 7, top: -3, fontSize: 19, ...outlined }),
          inkNumberText('Relive', { right: 7, top: 12, fontSize: 18, ...outlined }),
          lifeBar('HpProgress', { left: 6, right: 6, bottom: 9, height: 16 }),
          box('HpLost', { bottom: 12, height: 10 }),
          inkText('Hp', { centerX: 0, bottom: 7, fontSize: 16, color: '#ffffff', ...outline(2) }),
          goldBar('RageProgress', { left: 6, right: 6, bottom: 4, height: 6 }),
        ),
        image('Mark', { skin: kit('select'), left: -5, right: -5, top: -5, bottom: -5, visible: false }),
        hbox('BuffBox', { x: 4, y: 57, gap: 1 }),
      ),
      box(
        'BossSpeak',
        { height: 56, visible: false, zOrder: 1 },
        image('Bubble', {
          skin: kit('bubble'),
          left: 0,
          right: 0,
          height: 56,
          anchorX: 0.5,
          anchorY: 0.5,
          y: 28,
        }),
        paperText('BossSpeakDesc', { left: 16, fontSize: 18 }),
      ),
    ),
  ),
) {
  heroData: Hero | undefined;
  #mark: 'acts' | 'target' | undefined;
  /**
   * Kept as it is given, even below 0 or above the maximum; only the bar's share is clamped.
   */
  curHp = 0;
  /** Ids of the buffs that are shown. */
  curBuff: string[] = [];
  #maxHp = 0;
  #isDead = false;

  override initUI(): void {
    super.initUI();
    // The strip is one pixel wide, so its scaleX is also its width in pixels; changeHp relies on
    // that.
    this.HpLost.graphics.rectangle(0, 0, 1, 7, '#ffe9b0');
  }

  override destroy(): void {
    // The base clears only the tweens of Root, so those of the inner nodes have to end here before
    // the nodes go.
    for (const node of [this.Content, this.HpLost, this.BossSpeak]) Tween.clear(node);
    super.destroy();
  }

  /** Draws who it is; life and rage have calls of their own. */
  setHero(hero: Hero): void {
    this.heroData = hero;
    const row = DataManager.getJsonItem('JsonHero', hero.heroId);
    this.SelectBg.skin = qualitySkin('fighter', hero.quality);
    const name = StringHelper.unicodeDecode(row?.name);
    // The brush font is used when the hero has no name of its own or the name equals the one in
    // the table; other names get the plain font.
    this.#writeName(hero.heroName || name, !hero.heroName || hero.heroName === name);
    this.Relive.text = hero.reliveLevel ? `+${hero.reliveLevel}` : '';
    this.setLevel(hero.level);
  }

  setLevel(level: number): void {
    const row = DataManager.getJsonItem('JsonHerosLevelup', level);
    this.Level.text = level > 0 ? String(level) : '';
    // A level without a row takes colour 1.
    this.Level.color = qualityColor(row?.color ?? 1, 'ink');
  }

  /** From 0 to 4. */
  setRage(rage: number): void {
    this.RageProgress.value = rage / FULL_RAGE;
  }

  setMaxHp(hp: number): void {
    this.#maxHp = hp;
    this.#drawLife();
  }
  setHp(hp: number): void {
    this.curHp = hp;
    this.#drawLife();
    // Setting life outright also ends a running trail, so no old loss stays on the bar.
    Tween.clear(this.HpLost);
    this.HpLost.scaleX = 0;
  }

  /** Life lost, or won when it is below 0. What was lost stays on the bar for a moment. */
  changeHp(lost: number, speed: number, canDie = true): void {
    if (this.#isDead) return;
    const { HpProgress, HpLost } = this;
    // Has to be read before setHp(), which resets the trail. If an earlier trail is still seen,
    // its right end is kept, so quick blows add up to one strip.
    const end = HpLost.scaleX > 0 ? HpLost.x + HpLost.scaleX : HpProgress.x + HpProgress.width * this.#share;
    this.setHp(this.curHp - lost);
    HpLost.x = HpProgress.x + HpProgress.width * this.#share;
    // With a bar 108 wide at x 6, losing 4,000 of a full 12,000 moves the start from 114 to 78 and
    // leaves a strip of 36. Life won puts the start beyond the end, and the strip is 0.
    HpLost.scaleX = Math.max(0, end - HpLost.x);
    void glide(HpLost, { scaleX: 0 }, 300 / speed, ease.quadOut, 250 / speed);
    // With canDie false the card stays alive at 0 or below, and the caller has to call die()
    // later.
    if (canDie && this.curHp <= 0) this.die(speed);
  }

  die(speed: number): void {
    if (this.#isDead) return;
    this.#isDead = true;
    this.clearBuff();
    this.fallSilent();
    this.Content.filters = ColorHelper.GetGrayScaleFilter();
    // The grey card stays for 260 ms divided by speed, then shrinks and fades.
    this.#fade(0, speed, FALLEN / speed);
  }

  /**
   * Changes only the look and the dead flag. Life stays what it was, so setHp() is needed to fill
   * the bar again.
   */
  rebirth(speed: number): void {
    if (!this.#isDead) return;
    this.#isDead = false;
    this.Content.filters = undefined;
    this.#fade(1, speed);
  }

  /** Buffs come as "…,id,…" joined by "|". */
  addBuff(buffs: string): void {
    // Only the second field of an entry is used: "0,1|0,3" shows buffs 1 and 3.
    for (const buff of buffs.split('|')) this.#showBuff(buff.split(',')[1] ?? '');
  }
  /** Ids joined by ",". */
  removeBuff(ids: string): void {
    // Icons are found by the name that #showBuff gives them, which is the id; an id that isn't
    // shown is passed over.
    for (const id of ids.split(',')) this.BuffBox.getChildByName(id)?.destroy();
    this.curBuff = this.curBuff.filter((id) => !ids.split(',').includes(id));
  }
  clearBuff(): void {
    // join() without an argument puts commas between the ids, the form removeBuff() splits.
    this.removeBuff(this.curBuff.join());
  }
  /**
   * Hides the row only; buffs can still be added and removed meanwhile.
   */
  buffDisplay(isShown: boolean): void {
    this.BuffBox.visible = isShown;
  }

  /** Whether the hero acts, or can be chosen as a target. */
  get mark(): 'acts' | 'target' | undefined {
    return this.#mark;
  }
  set mark(mark: 'acts' | 'target' | undefined) {
    this.#mark = mark;
    this.Mark.visible = mark !== undefined;
    this.Mark.filters = mark === 'target' ? reddened : undefined;
  }

  /** The cut of a blow. */
  hitting(speed: number): void {
    playEffect(this, HIT_EFFECT, speed, { x: 60, y: 30, scale: 0.9 });
  }

  /** Says something for a moment. */
  speak(text: string): void {
    const { BossSpeak, BossSpeakDesc, Bubble } = this;
    // In the top row the bubble goes under the card, since above it there may be no room. Without
    // a place it goes above.
    const isBelow = this.heroData?.upPos !== undefined && this.heroData.upPos % ROWS === 1;
    BossSpeakDesc.text = text;
    BossSpeakDesc.y = isBelow ? 20 : 9;
    Bubble.scaleY = isBelow ? -1 : 1;
    Bubble.scaleX = this.direction === 1 ? 1 : -1;
    // Takes the width of the text just set, plus 16 pixels on either side, so the text must be
    // written first. The x below depends on this width in turn: 200 wide and facing left gives
    // -80, which ends at the card's right edge.
    BossSpeak.width = BossSpeakDesc.width + 32;
    BossSpeak.y = isBelow ? 56 : -52;
    // Towards the middle of the field, where there is room.
    BossSpeak.x = this.direction === 1 ? 0 : 120 - BossSpeak.width;
    BossSpeak.visible = true;
    // Nobody's card lies over the words.
    this.zOrder = 2;
    Tween.clear(BossSpeak);
    // A tween without values serves as a timer. Clearing it leaves the old promise unresolved, so
    // a second speech gets its full 2.5 seconds and isn't cut off by the first. Battle speed
    // doesn't shorten it.
    void glide(BossSpeak, {}, SPEECH).then(() => this.fallSilent());
  }

  fallSilent(): void {
    if (!this.BossSpeak.visible) return;
    Tween.clear(this.BossSpeak);
    this.BossSpeak.visible = false;
    this.zOrder = 0;
  }

  get #share(): number {
    // Stays between 0 and 1, and is 0 until a maximum is set, which avoids dividing by zero.
    return this.#maxHp > 0 ? Math.min(1, Math.max(0, this.curHp / this.#maxHp)) : 0;
  }

  #drawLife(): void {
    this.HpProgress.value = this.#share;
    this.Hp.text = `${StringHelper.formatNumber7(this.curHp)}/${StringHelper.formatNumber7(this.#maxHp)}`;
    fit(this.Hp, 98, [16, 12]);
  }

  /** Only names that the game itself brings are sure to be known to the brush. */
  #writeName(name: string, brush: boolean): void {
    const { width, sizes, perLine } = NAME;
    // Array.from counts whole characters, even those that take two code units. Six characters are
    // more than four, so such a name is split and starts from size 18 instead of 27.
    const isLong = Array.from(name).length > perLine;
    this.Name.text = isLong ? inTwoLines(name).join('\n') : name;
    this.Name.font = brush ? 'brush' : 'py';
    fit(this.Name, width, [sizes[Number(isLong)]!, 8]);
    // Centres the name on y 18. This has to follow the fitting, because the height depends on the
    // font size.
    this.Name.y = 18 - this.Name.height / 2;
  }

  #fade(to: number, speed: number, delay = 0): void {
    const { Content } = this;
    // A rebirth during the wait after a fall cancels that fall, and the other way round, so two
    // fades never pull at Content together.
    Tween.clear(Content);
    void glide(Content, { scale: to, alpha: to }, 433 / speed, undefined, delay);
  }

  #showBuff(id: string): void {
    const row = DataManager.getJsonItem('JsonSkillBuff', id);
    // Ids without a table row and ids already shown are skipped, so curBuff holds each id once and
    // matches the icons.
    if (!row || this.curBuff.includes(id)) return;
    const icon = new Image();
    Object.assign(icon, {
      name: id,
      width: 20,
      height: 20,
      skin: GameConfig.getImagePath('Battle', row.res),
    });
    this.BuffBox.addChild(icon);
    this.curBuff.push(id);
  }
}
