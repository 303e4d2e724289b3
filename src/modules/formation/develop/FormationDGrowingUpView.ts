/*
 * Compares a hero's base attributes with their growth and leads to the view where pills are used.
 * commitData splits two comma lists of the hero into numbers and feeds both to the labels and the
 * radar, so list positions must follow the order of stats. The use button opens
 * FormationGrownUseView only once the pill line has passed its check.
 */
import { CostLine } from '#controls/cost';
import { celebrate } from '#controls/gear/celebrate';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { nameOf } from '#controls/heroes/HeroCell';
import { drawRadar, radar } from '#controls/heroes/radar';
import { colors, costLine, ground, numberText, plainButton, qualityColor } from '#controls/kit';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import type { HeroInfo } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { box, caption, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { stepButton, trainingTab } from './layouts';
import { FormationGrownUseView } from './FormationGrownUseView';
import { lineAt, showStats, statLines, statName, statNames, stats } from '#controls/heroes/stats';

/** Its flag among the red dots. */
const FLAG = 10;

/** Shows how far a hero's attributes have grown, and lets them grow with pills. */
export class FormationDGrowingUpView extends viewOf(
  trainingTab(
    'FormationDGrowingUpView',
    plainButton('Help', '?', { right: 20, top: 0, width: 48, height: 48 }),
    box(
      '',
      { left: 20, right: 20, top: 54, height: 270 },
      ground('row'),
      statLines(20, 36),
      each(statNames, (name, row) => numberText(`Grown${name}`, { ...lineAt(170, 38, row), fontSize: 19 })),
      radar({ right: 16, top: 10 }),
    ),
    costLine({ name: 'Material', count: 'MaterialNum', centerX: 0, bottom: 86 }),
    stepButton('BtnUse', caption('formation_newsy')),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'growth';
  /**
   * Drawn by commitData and asked again on a tap, so the price shown and the price tested are the
   * same one.
   */
  #pills = new CostLine(this.Material, this.MaterialNum);

  override initEvent(): void {
    this.BtnUse.addEventListener('click', this, () => {
      // Data is tested first: without a hero, neither the pill check nor the view is reached.
      if (this.Data && this.#pills.check()) FormationGrownUseView.Show(this.Data);
    });
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('formation_czgsinfo')));
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    FormationRedAlert.instance.refreshHeroType(FLAG);
    // Both lists are read by the index of stats below; a position that a list lacks shows as 0.
    const [base, growth] = [numbersIn(hero.basevalue), numbersIn(hero.grownvalue)];
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.#pills.draw(`${ResourceType.DirectBid},${ResourceType.HeroGrownItemId},1`);
    showStats(this, hero);
    stats.forEach(([name], index) => {
      this[`${name}Label`].text = `${statName(index)}\n${base[index] ?? 0}`;
      // Growth is stored in tenths of a percent: 125 is shown as +12.5%.
      this[`Grown${name}`].text = `+${(growth[index] ?? 0) / 10}%`;
      this[`Grown${name}`].color = colors.paper.good;
    });
    drawRadar(this.GrownImg, base, growth);
  }

  override invalidNow(): void {
    super.invalidNow();
    // Celebrates the growth figures alone, since the base values beside them are not what the
    // pills change.
    celebrate(
      text('develop_grown'),
      stats.map(([name]) => this[`Grown${name}`]),
    );
  }
}

/**
 * The default covers a hero without such a list, on which split would otherwise throw.
 */
const numbersIn = (values = ''): number[] => values.split(',').map(Number);
