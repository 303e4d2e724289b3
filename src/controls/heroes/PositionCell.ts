import { HeroCell } from './HeroCell';
import type { HeroInfo } from '#data/messages/hero';
import { text } from '#helpers/text';

interface Position {
  hero: HeroInfo | undefined;
  /** Whether this hero, or another one, waits for a new place. */
  isPicked: boolean;
  isOffered: boolean;
}

/** A position in the fight, with the hero who stands there; `Positions` moves it. */
export class PositionCell extends HeroCell {
  declare Data: Position;

  override initUI(): void {
    this.tappable = true;
    this.IsSc.text = text('formation_huanwei');
  }

  override commitData(): void {
    const { hero, isPicked, isOffered } = this.Data;
    this.drawHero(hero?.heroValue, isPicked);
    this.IsSc.visible = isOffered || !hero;
    if (!hero) this.Line.top = (this.height - this.Line.height) / 2;
  }
}
