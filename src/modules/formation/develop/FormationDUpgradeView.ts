import { CostLine } from '#controls/cost';
import { nameOf } from '#controls/heroes/HeroCell';
import { colors, costLine, ground, heading, numberText, qualityColor, softText } from '#controls/kit';
import { TapGuard } from '#controls/TapGuard';
import type { HeroInfo, HeroLevelUpResponse } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { box, caption, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { formationModel } from './formation';
import { isOwnHero } from './heroRows';
import { stepButton, trainingTab } from './layouts';
import { lineAt, showStats, statLines, statNames, stats } from './stats';

const LEVELS = 5;

/** Raises a hero by some levels for hero souls; the player's own hero rises elsewhere. */
export class FormationDUpgradeView extends viewOf(
  trainingTab(
    'FormationDUpgradeView',
    softText('Level', { left: 24, top: 46 }),
    softText('Position', { right: 24, top: 14 }),
    box(
      '',
      { left: 20, right: 20, top: 84, height: 280 },
      ground('row'),
      heading('', { text: caption('formation_newxjsx'), left: 280, top: 12, fontSize: 22 }),
      statLines(24, 52),
      each(statNames, (name, row) => numberText(`Next${name}`, lineAt(280, 52, row))),
    ),
    costLine({ name: 'Material', count: 'MaterialNum', left: 36, top: 390 }),
    stepButton('upFiveBtn', caption('formation_upfive')),
  ),
) {
  declare Data: HeroInfo | undefined;
  #guard = new TapGuard();
  #cost = new CostLine(this.Material, this.MaterialNum);

  override initEvent(): void {
    this.upFiveBtn.addEventListener('click', this, this.levelUp);
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    const role = DataManager.getJsonItem('JsonHero', hero.id)?.hero_position;
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.Level.text = text('formation_dengjilevel', hero.level);
    this.Position.text = DataManager.findLanguage(`common_herotypelabeldesc${role}`) ?? '';
    this.upFiveBtn.visible = !isOwnHero(hero);
    showStats(this, hero);
    formationModel().doHeroLevelUp(hero.pid, 1, 1);
  }

  setNextData(next: HeroLevelUpResponse): void {
    const hero = this.Data!.heroValue!;
    for (const [name, , stat] of stats) {
      this[`Next${name}`].text = StringHelper.formatNumber7(next[stat] ?? 0);
      this[`Next${name}`].color = colors.paper.good;
    }
    const { ResourceBid, HeroSoulID } = ResourceType;
    this.#cost.draw(isOwnHero(hero) ? '' : `${ResourceBid},${HeroSoulID},${next.oneCost}`);
  }

  protected levelUp(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    if (hero.level >= DataManager.userValue.level) speaker.toast(text('formation_exceedrolelabel'));
    else if (this.#cost.check()) formationModel().doHeroLevelUp(hero.pid, LEVELS);
  }
}
