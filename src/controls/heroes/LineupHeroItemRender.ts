import type { LineupPreData } from '#data/popupRecords';
import { HeroCell, nameOf } from './HeroCell';
import { qualityColor } from '../kit';

/** Heroes who were born again so often are called gods. */
const GOD = 5;

/** A place in the line-up of another player, with the hero who stands there. */
export class LineupHeroItemRender extends HeroCell {
  declare Data: LineupPreData | undefined;

  override commitData(): void {
    const hero = this.Data?.hero?.heroValue;
    this.drawHero(hero, hero && this.Data!.select);
    if (!hero) return;
    if (hero.strength >= GOD) this.write(`神·${nameOf(hero)}`, qualityColor(hero.quality, 'ink'));
    this.Relive.text = `${hero.level}级`;
  }
}
