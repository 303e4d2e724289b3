/*
 * Shows what a hero's next star brings and costs, and asks for it. The hero's qualifications field
 * holds its number of stars and is the key into the star table: the row of the current count
 * carries the costs, the one after it the gains. While drawing the costs, the view decides whether
 * a card replaces the copies, and starUp later acts on that decision. Commit must therefore have
 * run for the present hero before a tap can be handled.
 */
import { CostLine } from '#controls/cost';
import { celebrate } from '#controls/gear/celebrate';
import { showGrowth } from '#controls/growth';
import { nameOf } from '#controls/heroes/HeroCell';
import { costLine, kit, qualityColor, starRow } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { TapGuard } from '#controls/TapGuard';
import type { TableRow } from '#data/content';
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { attributesIn, attributesText } from '#helpers/attributes';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { kind } from '../training';
import { formationModel, formationView } from './formation';
import { columnOf, isOwnHero, showMilestones } from './heroRows';
import { costs, costsHeight, growth, heroRow, linkText, stepButton, trainingTab } from './layouts';
import { Materials } from './Materials';

/** The flag of this step among the red dots, and whom its picker offers: copies of the hero. */
const FLAG = 5;
const COPIES = -2;
/**
 * Sent along with an empty list of copies, to mark the request as paid by card.
 */
const PAID_BY_CARD = 1;
/**
 * Must match the number of star images the row at the top provides.
 */
const MOST_STARS = 12;

/** Takes a hero to its next star for stones and copies of itself, or a card that stands for them. */
export class FormationDStarView extends viewOf(
  trainingTab(
    'FormationDStarView',
    starRow(24, { left: 24, top: 46 }),
    growth(caption('formation_newsxsq')),
    linkText('OtherWay', caption('develop_wideStar')),
    costs(
      costLine({ name: 'Material', count: 'MaterialNum', left: 16, top: 8 }),
      costLine({ name: 'Material2', count: 'MaterialNum2', left: 280, top: 8 }),
      heroRow('Desc1', 'BtnOwn1'),
    ),
    stepButton('BtnEvolution', caption('formation_shengxing')),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'star';
  #guard = new TapGuard();
  #stones = new CostLine(this.Material, this.MaterialNum);
  #card = new CostLine(this.Material2, this.MaterialNum2);
  /**
   * Holds the copies chosen for the star; #drawCosts tells it what is needed, and starUp asks
   * whether that is met.
   */
  #materials = new Materials(this.Desc1, this.Heroes, this.BtnOwn1);
  /**
   * Set by #drawCosts and read by starUp, so the request pays in the way the player was shown.
   */
  #isPaidByCard = false;

  override initEvent(): void {
    this.BtnEvolution.addEventListener('click', this, this.starUp);
    this.TfDesc.addEventListener('click', this, this.showStars);
    this.OtherWay.addEventListener('click', this, () => formationView()?.developGotoType(kind.wideStar));
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    const { qualifications: stars } = hero;
    // A hero at the top has no next row; the gains, costs, button and link below all depend on
    // that.
    const [row, next] = [rowOf(stars), rowOf(stars + 1)];
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    // The index starts at 0 while the names start at 1: with 3 stars, indexes 0 to 2 light star1
    // to star3.
    numbered<FormationDStarView, 'star'>(this, 'star', 1, MOST_STARS).forEach(
      (star, index) => (star.skin = kit(index < stars ? 'star' : 'star_null')),
    );
    // The row may be missing at either end of the table, and then no attributes are shown for it.
    const gains = (of?: Row) => attributesIn(of ? columnOf(of, 'attr', hero) : '');
    showGrowth(
      this,
      { title: text('formation_curattrlabel'), attributes: gains(row) },
      next && { title: text('formation_newsxsx'), attributes: gains(next) },
    );
    const extra = next && columnOf(next, 'attr_extra', hero);
    this.AdvancedDescLabel.text = extra ? text('formation_newjx', next.id) : '';
    this.AdvancedDesc.text = attributesText(extra ?? '');
    this.Costs.visible = this.BtnEvolution.visible = next !== undefined;
    // The player's own hero has no use for the link to the other kind of star, nor does a hero at
    // the top.
    this.OtherWay.visible = next !== undefined && !isOwnHero(hero);
    this.TopDesc.text = next ? '' : text('develop_topStar');
    // The price of the next star is kept in the row of the current one. At the top nothing is
    // drawn, as the box for the costs is hidden.
    if (row && next) this.#drawCosts(hero, row);
    FormationRedAlert.instance.refreshHeroType(FLAG);
    pulse(this.BtnEvolution, FormationRedAlert.instance.isHeroIdBool(hero.pid, FLAG));
  }

  override invalidNow(): void {
    super.invalidNow();
    const stars = this.Data?.heroValue?.qualifications ?? 0;
    // Just the newest star is celebrated: its number equals the count the hero has now.
    const lit = numbered(this, 'star', stars, 1);
    celebrate(text('formation_sxcg'), [...lit, ...numbered(this, 'Numeric', 0, 4)]);
  }

  /**
   * Chooses between copies and card, then draws the price to match. The player's own hero pays
   * from a column of its own and needs no copies.
   */
  #drawCosts(hero: HeroValue, row: Row): void {
    const isOwn = isOwnHero(hero);
    const count = isOwn ? 0 : row.cons_hero_num;
    const card = columnOf(row, 'card_cost', hero);
    // The hero itself is left out by its pid, because it can't be spent on its own star.
    const copies = DataManager.getHeroCopies(hero.id, [hero.pid]).length;
    // The card steps in only when copies are short and one is at hand. With 2 needed and 1 owned
    // it is used; with 2 owned it is not. For the player's own hero count is 0, so this is false.
    this.#isPaidByCard = copies < count && (ItemNameHelper.GetNameNum(undefined, card)[2] ?? 0) > 0;
    this.#stones.draw(isOwn ? row.role_cons : columnOf(row, 'cons', hero));
    this.#card.draw(this.#isPaidByCard ? card : '');
    // The box grows by the row of copies only when that row is needed.
    this.Costs.height = costsHeight(count > 0 && !this.#isPaidByCard);
    const hint = text('formation_newxhtmyx', count, copies);
    // Passing undefined clears the need, so that areEnough does not hold back a star that takes no
    // copies.
    this.#materials.need(count && !this.#isPaidByCard ? { hero, count, who: COPIES, hint } : undefined);
  }

  /**
   * Checks copies first, then card, then stones, and stops at the first that is missing, so the
   * player gets one message at a time.
   */
  protected starUp(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    if (!this.#materials.areEnough) speaker.toast(text('develop_copiesMissing'));
    else if (!this.#card.check() || !this.#stones.check()) return;
    else if (this.#isPaidByCard) formationModel().doHeroUpStar(hero.pid, [], PAID_BY_CARD);
    else this.#materials.useUp(() => formationModel().doHeroUpStar(hero.pid, this.#materials.pids));
  }

  protected showStars(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    const stars = Object.values(DataManager.getJson('JsonHeroUpstarNew')).flatMap((row) => {
      const extra = columnOf(row, 'attr_extra', hero);
      // Row ids are star counts, so a hero with 5 stars has reached the rows up to and including
      // 5.
      const isReached = row.id <= hero.qualifications;
      return extra ? { desc: text('formation_newsxnr', row.id, attributesText(extra), ''), isReached } : [];
    });
    showMilestones('formation_newsxsx', 'formation_newsxsxkdj', stars);
  }
}

type Row = TableRow<'JsonHeroUpstarNew'>;

/**
 * Looked up by star count, undefined beyond the ends of the table.
 */
const rowOf = (stars: number): Row | undefined => DataManager.getJsonItem('JsonHeroUpstarNew', stars);
