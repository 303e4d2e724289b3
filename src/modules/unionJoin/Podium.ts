/*
 * Draws the first three places of a ranking. Podium numbers and colours the places and hands each
 * PodiumSeat its entry, which passes it on to SeatHero. A missing entry goes down the same way as
 * undefined, and both then write their text for an empty place.
 */
import { HeroCell } from '#controls/heroes/HeroCell';
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { fit } from '#controls/items/itemCell';
import { colors, heading, softText } from '#controls/kit';
import { placeColor } from '#controls/rankCell';
import { HeroValue } from '#data/messages/hero';
import { box, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

/** A hero as both rankings of a guild tell it. */
interface ShownHero {
  heroId: number;
  heroName?: string;
  heroLevel: number;
  heroQuality: number;
  heroQualifications: number;
  heroReliveLevel: number;
}

/** Who holds a place. */
export interface Seat {
  id: number;
  nickname: string;
  shown: ShownHero;
}

/**
 * The ranking names the hero's fields differently from HeroValue, which drawHero() is given here.
 */
const heroOf = ({ heroId, heroName, heroLevel, heroQuality, ...rest }: ShownHero): HeroValue =>
  new HeroValue({
    id: heroId,
    heroName,
    level: heroLevel,
    quality: heroQuality,
    qualifications: rest.heroQualifications,
    reliveLevel: rest.heroReliveLevel,
  });

/**
 * Three seats take 534 of the podium's 588, which leaves a gap of 27 on both sides of the middle
 * one.
 */
const WIDTH = 178;

class SeatHero extends HeroCell {
  declare Data: Seat | undefined;

  override commitData(): void {
    // Runs for an empty place as well, with undefined, before the text for it is written.
    this.drawHero(this.Data && heroOf(this.Data.shown));
    if (!this.Data) return this.write(text('union_zxwsb'), colors.ink.soft);
    this.Relive.text = text('union_dsj', this.Data.shown.heroLevel);
    this.Relive.color = colors.ink.text;
  }
}

/** One place; a tap shows the player's line-up. */
class PodiumSeat extends viewOf(
  box(
    'PodiumSeat',
    { width: WIDTH, height: 146, tappable: true },
    heading('No', { centerX: 0, top: 0 }),
    view('Hero', SeatHero, { left: 0, top: 30 }),
    softText('UnionP', { centerX: 0, top: 118 }),
  ),
) {
  declare Data: Seat | undefined;

  override initEvent(): void {
    this.addEventListener('click', this, this.open);
  }

  override commitData(): void {
    this.Hero.Data = this.Data;
    this.UnionP.text = this.Data?.nickname ?? text('union_scxyyd');
    fit(this.UnionP, WIDTH, [20, 16]);
  }

  protected open(): void {
    // An empty place, or an id of 0, opens nothing.
    if (this.Data?.id) LineupPreView.Show(this.Data.id, this.Data.nickname);
  }
}

/** The first three of a ranking, the best one in the middle. 588 wide. */
export class Podium extends viewOf(
  dialog(
    'Podium',
    { width: 588, height: 164 },
    view('Seat1', PodiumSeat, { centerX: 0, top: 0 }),
    view('Seat2', PodiumSeat, { left: 0, top: 16 }),
    view('Seat3', PodiumSeat, { right: 0, top: 16 }),
  ),
) {
  declare Data: readonly Seat[];

  override commitData(): void {
    // Goes by place, not from left to right: Data[0] is for the middle, Data[1] for the left,
    // Data[2] for the right. With two entries the third seat still gets its number and colour.
    for (const [index, seat] of [this.Seat1, this.Seat2, this.Seat3].entries()) {
      seat.No.text = `第${index + 1}名`;
      seat.No.color = placeColor(index + 1);
      seat.Data = this.Data[index];
    }
  }
}
