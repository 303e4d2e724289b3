import { celebrate } from '#controls/gear/celebrate';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { nameOf } from '#controls/heroes/HeroCell';
import { colors, ground, heading, numberText, plainButton, qualityColor, softText } from '#controls/kit';
import type { HeroInfo } from '#data/messages/hero';
import { box, caption, each, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { stepButton, trainingTab } from './layouts';
import { FormationGrownUseView, ownedPills } from './FormationGrownUseView';
import { lineAt, showStats, statLines, statName, statNames, stats } from './stats';

/** A base value of so much reaches the corner of the chart, and growth leads a little beyond it. */
const FULL = 130;
const MOST = 150 / FULL;
const CHART = { width: 240, height: 250 };
const RADIUS = 82;

/** The corners of the chart clockwise from the upper left, each with its attribute. */
const corners = [0, 1, 3, 5, 4, 2].map((stat, corner) => {
  const angle = ((corner * 60 - 120) * Math.PI) / 180;
  return { stat, x: Math.cos(angle) * RADIUS, y: Math.sin(angle) * RADIUS };
});

const besideCorner = (stat: number) => {
  const { x, y } = corners.find((corner) => corner.stat === stat)!;
  const [left, top] = [CHART.width / 2 + x * 1.22, CHART.height / 2 + y * 1.25];
  return { fontSize: 18, anchorX: 0.5, anchorY: 0.5, x: left, y: top };
};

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
      box(
        'GrownImg',
        { right: 16, top: 10, ...CHART },
        each(statNames, (name, stat) => softText(`${name}Label`, besideCorner(stat))),
      ),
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
    this.#drawChart(numbersIn(hero.basevalue), growth);
  }

  override invalidNow(): void {
    super.invalidNow();
    celebrate(
      text('develop_grown'),
      stats.map(([name]) => this[`Grown${name}`]),
    );
  }

  #drawChart(base: readonly number[], growth: readonly number[]): void {
    if (base.length < stats.length || growth.length < stats.length) return;
    const around = (sizeOf: (stat: number) => number): number[] =>
      corners.flatMap(({ stat, x, y }) => [
        CHART.width / 2 + x * sizeOf(stat),
        CHART.height / 2 + y * sizeOf(stat),
      ]);
    const { graphics } = this.GrownImg;
    graphics.clear();
    graphics.polygon(
      around(() => 1),
      '#e9d9b0',
      '#b89a5e',
    );
    graphics.polygon(
      around((stat) => Math.min((base[stat]! + growth[stat]!) / FULL, MOST)),
      '#8fbf7a',
      '#3f7d5c',
    );
    graphics.polygon(
      around((stat) => Math.min(base[stat]! / FULL, 1)),
      '#e8c552',
      '#94700a',
    );
  }
}

const numbersIn = (values = ''): number[] => values.split(',').map(Number);
