/*
 * Draws one candidate as a hero cell: a hindrance dims it to 0.6 and puts its reason in words over
 * it, while a candidate without one stays fully opaque with IsSc hidden and Relive shown.
 */
import { HeroCell } from '#controls/heroes/HeroCell';
import type { HeroSelectData } from '#data/selection';
import { text } from '#helpers/text';

/** A hero who could be sent, and what keeps those who can't. */
export interface Candidate extends HeroSelectData {
  hindrance?: 'expedition_expeditioning' | 'expedition_busy' | undefined;
}

export class ExpeditionHeroSelectItemRender extends HeroCell {
  declare Data: Candidate;

  override commitData(): void {
    const { heroInfo, selected, hindrance } = this.Data;
    this.drawHero(heroInfo?.heroValue, selected);
    this.IsSc.text = hindrance ? text(hindrance) : '';
    this.IsSc.visible = hindrance !== undefined;
    this.Relive.visible = !hindrance;
    this.alpha = hindrance ? 0.6 : 1;
  }
}
