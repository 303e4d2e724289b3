import type { LineupPreData } from '#data/popupRecords';
import { HeroCell, nameOf } from './HeroCell';
import { qualityColor } from '../kit';

/** Heroes who were born again so often are called gods. */
const GOD = 5;

/** A hero in the line-up of another player. */
export class LineupHeroItemRender extends HeroCell {
  declare Data: LineupPreData | undefined;

  override commitData(): void {
    const hero = this.Data?.hero?.heroValue;
    this.visible = hero !== undefined;
    if (!hero) return;
    this.drawHero(hero, this.Data!.select);
    if (hero.strength >= GOD) this.write(`神·${nameOf(hero)}`, qualityColor(hero.quality, 'ink'));
    this.Relive.text = `${hero.level}级`;
  }
}
