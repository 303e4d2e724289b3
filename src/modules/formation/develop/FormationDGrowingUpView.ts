import { celebrate } from '#controls/gear/celebrate';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { nameOf } from '#controls/heroes/HeroCell';
import { drawRadar, radar } from '#controls/heroes/radar';
import { colors, ground, heading, numberText, plainButton, qualityColor } from '#controls/kit';
import type { HeroInfo } from '#data/messages/hero';
import { box, caption, each, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { stepButton, trainingTab } from './layouts';
import { FormationGrownUseView, ownedPills } from './FormationGrownUseView';
import { lineAt, showStats, statLines, statName, statNames, stats } from '#controls/heroes/stats';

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
      each(statNames, (name, row) => numberText(`Grown${name}`, lineAt(180, 36, row))),
      radar({ right: 16, top: 10 }),
    ),
    hbox(
      '',
      { centerX: 0, bottom: 92, height: 30, gap: 10, align: 'middle' },
      heading('Material', { text: caption('formation_tyxd'), fontSize: 22 }),
      numberText('MaterialNum'),
    ),
    stepButton('BtnUse', caption('formation_newsy')),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'growth';

  override initUI(): void {
    stats.forEach(([name], index) => (this[`${name}Label`].text = statName(index)));
  }

  override initEvent(): void {
    this.BtnUse.addEventListener('click', this, () => {
      if (this.Data) FormationGrownUseView.Show(this.Data);
    });
    this.Help.addEventListener('click', this, () => ExplainPopup.Show(text('formation_czgsinfo')));
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    const growth = numbersIn(hero.grownvalue);
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.MaterialNum.text = String(ownedPills());
    this.MaterialNum.color = colors.paper[ownedPills() > 0 ? 'good' : 'bad'];
    showStats(this, hero);
    stats.forEach(([name], index) => {
      this[`Grown${name}`].text = `+${(growth[index] ?? 0) / 10}%`;
      this[`Grown${name}`].color = colors.paper.good;
    });
    drawRadar(this.GrownImg, numbersIn(hero.basevalue), growth);
  }

  override invalidNow(): void {
    super.invalidNow();
    celebrate(
      text('develop_grown'),
      stats.map(([name]) => this[`Grown${name}`]),
    );
  }
}

const numbersIn = (values = ''): number[] => values.split(',').map(Number);
