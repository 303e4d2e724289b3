import type { HeroSelectData } from '#data/selection';
import { DataManager } from '#managers/DataManager';
import { FormationRedAlert } from '../redDots/FormationRedAlert';
import { HeroCell } from './HeroCell';

/** A hero that can be chosen. Those of the line-up say so, and their frame blinks while something can be done for them. */
export class HeroSelectItemRender extends HeroCell {
  declare Data: HeroSelectData | undefined;

  override initUI(): void {
    this.IsSc.text = DataManager.GetLanguage('formation_upherolabel');
  }

  override commitData(): void {
    const { heroInfo, selected = false, IsScBool: isUp = false } = this.Data ?? {};
    const hero = heroInfo?.heroValue;
    this.drawHero(hero, selected || isUp);
    this.IsSc.visible = isUp;
    if (isUp && hero && FormationRedAlert.instance.isHeroTypeBool(hero.pid)) this.ani1.play(0, true);
    else this.ani1.stop(0);
  }
}
