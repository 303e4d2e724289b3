/*
 * Draws one cell of a line-up in one of two states: a hero's card with seal, advances, rank and
 * stars, or an empty place that is locked or waits for somebody. commitData picks the state, shows
 * the parts that belong to it and hands over to #drawHero or #drawPlace. Both set opacity and
 * pulse anew, so a reused cell keeps no trace of its former state.
 */
import type { HeroInfo } from '#data/messages/hero';
import type { HeroUpData } from '#data/teams';
import { HeroCard } from '#controls/heroes/HeroCard';
import { fit } from '#controls/items/itemCell';
import { colors, inkNumberText, inkText, kit, outline, qualityColor, redDot, starRow } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { box, dialog, image, label, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const CARD = { width: 84, height: 112 };
/** Room for the frame and the red dot around the card. */
const MARGIN = 8;
const STAR = 14;
/** Heroes who were born again so often are called gods. */
const GOD = 5;
/** Longer names fill the card below the seal, so that the advances stand beside it. */
const LONG_NAME = 4;
/**
 * A long name's text starts at 9 and the seal's left edge is at 84 - 9 - 24 = 51, which leaves 42.
 */
const BESIDE_THE_SEAL = 42;

/** A place of the line-up: the hero who stands there, or a call to fill it. */
export class FormationHeadItemRender extends viewOf(
  dialog(
    'FormationHeadItemRender',
    { width: CARD.width + 2 * MARGIN, height: CARD.height + STAR + 2 * MARGIN },
    box(
      'Select',
      { left: MARGIN, top: MARGIN, ...CARD },
      image('Place', { skin: kit('slot'), ...CARD }),
      view('Card', HeroCard),
      box(
        'RaceImg',
        { right: 9, top: 10, width: 24, height: 24 },
        image('', { skin: kit('seal'), width: 24, height: 24 }),
        label('Race', { fontSize: 16, bold: true, color: '#fff3d6', centerX: 0, centerY: 0 }),
      ),
      inkNumberText('Name', { fontSize: 18, align: 'right', ...outline(3) }),
      inkText('Relive', { centerX: 0, bottom: 7, fontSize: 18 }),
      label('SzLab', {
        centerX: 0,
        centerY: 0,
        fontSize: 22,
        bold: true,
        align: 'center',
        anchorX: 0.5,
        anchorY: 0.5,
        ...outline(3),
      }),
      image('Lit', { left: -3, right: -3, top: -3, bottom: -3, skin: kit('select') }),
      redDot('Red', { right: -8, top: -8 }),
    ),
    starRow(STAR, { centerX: 0, top: MARGIN + CARD.height + 3 }),
  ),
) {
  declare Data: HeroUpData;

  override initUI(): void {
    this.Card.Side.visible = false;
  }

  override commitData(): void {
    const { heroInfo, selected } = this.Data;
    const isThere = heroInfo !== undefined;
    const { Card, RaceImg, Name, Relive, StarBox, SzLab, Place } = this;
    for (const part of [Card, RaceImg, Name, Relive, StarBox]) part.visible = isThere;
    SzLab.visible = Place.visible = !isThere;
    this.Lit.visible = isThere && selected;
    // For an empty place the && stops before heroInfo, undefined then, is read.
    this.Red.visible = isThere && FormationRedAlert.instance.isHeroTypeBool(heroInfo.heroValue!.pid);
    if (isThere) this.#drawHero(heroInfo);
    else this.#drawPlace();
  }

  #drawHero({ heroValue }: HeroInfo): void {
    const hero = heroValue!;
    const row = DataManager.getJsonItem('JsonHero', hero.id);
    const rank = DataManager.getJsonItem('JsonHerosLevelup', hero.level);
    this.Card.Data = { id: hero.id, quality: hero.quality, heroName: hero.heroName };
    const isLong = (hero.heroName?.length ?? 0) > LONG_NAME;
    const god = hero.strength >= GOD ? text('formation_newshen') : '';
    // With 7 advances a short name gets +7 and the god's mark on a second row; a long one gets the
    // mark and +7 in one row.
    this.Name.text = isLong ? `${god}+${hero.reliveLevel}` : `+${hero.reliveLevel}\n${god}`;
    fit(this.Name, BESIDE_THE_SEAL, [18, 14]);
    // Reads textWidth, so the text and its fitting must come first. The short form ends 6 before
    // the card's right edge.
    this.Name.x = isLong ? 9 : CARD.width - 6 - this.Name.textWidth;
    this.Name.y = isLong ? 9 : 37;
    this.Race.text = DataManager.findLanguage(`common_herotypelabeldesc${row?.hero_position}`) ?? '';
    this.Relive.text = rank?.name ?? '';
    this.Relive.color = qualityColor(rank?.color ?? 1, 'ink');
    HeroHelper.SetHeroStar12(hero, this);
    // Many stars lie over each other.
    const room = CARD.width + MARGIN - STAR;
    // Seven stars give 78 / 6 - 14 = -1, so they overlap by 1 and take 92, the card plus one
    // margin. Up to six get 0 and stand side by side. The inner max avoids dividing by zero for
    // one star.
    this.StarBox.gap = Math.min(0, room / Math.max(hero.qualifications - 1, 1) - STAR);
    this.Select.alpha = 1;
    pulse(this.SzLab, false);
  }

  #drawPlace(): void {
    const { openLevel } = this.Data;
    // Reaching the level is enough: with openLevel 30 the place is locked at level 29 and open at
    // 30.
    const isLocked = openLevel > DataManager.userValue.level;
    this.SzLab.text = isLocked ? text('formation_newdsjkf', openLevel) : text('common_sz');
    this.SzLab.color = isLocked ? colors.ink.bad : colors.ink.good;
    this.Select.alpha = isLocked ? 0.6 : 1;
    pulse(this.SzLab, !isLocked && DataManager.getUpHeroBool());
  }
}
