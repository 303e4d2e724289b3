/*
 * Shows what a hero gains and pays for the next advance, and sends the request for it. Drawing
 * starts from the held hero: the table row of its present advance gives the costs, and the row one
 * further tells whether there is a step left. The values after the step are asked of the model,
 * and the reply is stored and redraws the growth alone. On a tap the limit, the costs and the
 * chosen heroes are tested in that order before anything is used up.
 */
import { CostLine } from '#controls/cost';
import { celebrate } from '#controls/gear/celebrate';
import { showGrowth } from '#controls/growth';
import { nameOf } from '#controls/heroes/HeroCell';
import { costLine, plainButton, qualityColor } from '#controls/kit';
import { hidePopups } from '#controls/Popup';
import { pulse } from '#controls/pulse';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { TapGuard } from '#controls/TapGuard';
import type { TableRow } from '#data/content';
import type { HeroInfo, HeroReliveNextResponse, HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import type { Attribute } from '#helpers/attributes';
import { ColorHelper } from '#helpers/ColorHelper';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { page } from '../training';
import { formationModel, formationView } from './formation';
import { columnOf, isOwnHero, showMilestones, typeOf } from './heroRows';
import { costs, costsHeight, growth, heroRow, linkText, stepButton, trainingTab } from './layouts';
import { Materials } from './Materials';
import { talentsOf } from './talents';

/** The flag of this step among the red dots, and whom its picker offers: heroes of one quality. */
const FLAG = 4;
const OF_ONE_QUALITY = -3;

/** Takes a hero to its next advance, the number behind its name, for pills and heroes of its quality. */
export class FormationDAdvancedView extends viewOf(
  trainingTab(
    'FormationDAdvancedView',
    growth(caption('formation_newtfsx'), 42),
    linkText('GotoEvolve', caption('develop_toNextForm')),
    costs(
      costLine({ name: 'Material', count: 'MaterialNum', left: 16, top: 8 }),
      costLine({ name: 'Material2', count: 'MaterialNum2', left: 280, top: 8 }),
      heroRow('HeroNum', 'BtnChoose'),
      plainButton('AddHero', '', { right: 112, top: 52, width: 156, height: 56, labelSize: 20 }),
    ),
    stepButton('OneTraining', caption('formation_jinjie')),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'advance';
  #guard = new TapGuard();
  #pills = new CostLine(this.Material, this.MaterialNum);
  #rarity = new CostLine(this.Material2, this.MaterialNum2);
  #materials = new Materials(this.HeroNum, this.Heroes, this.BtnChoose, () => this.#count());
  /**
   * How many heroes the step uses up, 0 when it needs none. It is set while the costs are drawn
   * and read again by the counter on the button and by the automatic choice.
   */
  #needed = 0;
  /**
   * Empty until the first reply, so the right-hand column has no attributes to show before that.
   */
  #next: Attribute[] = [];

  override initEvent(): void {
    this.OneTraining.addEventListener('click', this, this.onOneTraining);
    this.AddHero.addEventListener('click', this, this.onBtnOne);
    this.TfDesc.addEventListener('click', this, this.onTfDesc);
    this.GotoEvolve.addEventListener('click', this, this.goToNextForm);
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    const row = rowOf(hero);
    // The table ends with the last advance, so a missing row one further means the top is reached.
    // The costs and the button then go, and the early return below spares a request for values
    // that do not exist.
    const isTop = !rowOf(hero, 1);
    this.#drawGrowth();
    this.#drawTalent(hero);
    // The link needs both a further form in the hero table and a place in the open line-up,
    // because following it selects the hero by that place. With the window closed the place is -1
    // and the link stays hidden.
    this.GotoEvolve.visible = this.#place >= 0 && !!DataManager.getJsonItem('JsonHero', hero.id)?.evolve_next;
    this.Costs.visible = this.OneTraining.visible = !isTop;
    this.TopDesc.text = isTop ? text('formation_jinjiemji') : '';
    if (isTop || !row) return;
    this.#drawCosts(hero, row);
    formationModel().doHeroReliveNext(hero.pid);
    FormationRedAlert.instance.refreshHeroType(FLAG);
    pulse(this.OneTraining, FormationRedAlert.instance.isHeroIdBool(hero.pid, FLAG));
  }

  override invalidNow(): void {
    super.invalidNow();
    celebrate(text('develop_advanced'), numbered(this, 'Numeric', 0, 4));
  }

  /**
   * Redraws the growth and nothing else. Going through commitData here would send doHeroReliveNext
   * again, and each reply would call for another one.
   */
  setNextData({ hpNext, pattackNext, pdefNext, mdefNext }: HeroReliveNextResponse): void {
    this.#next = attributes([hpNext, pattackNext, pdefNext, mdefNext]);
    this.#drawGrowth();
  }

  #drawGrowth(): void {
    const hero = this.Data!.heroValue!;
    const now = attributes([hero.hp, hero.pattack, hero.pdef, hero.mdef]);
    showGrowth(
      this,
      { title: text('formation_curattrlabel'), attributes: now },
      rowOf(hero, 1) && { title: text('formation_newxjsx'), attributes: this.#next },
    );
  }

  /** The next talent that will awaken. */
  #drawTalent(hero: HeroValue): void {
    // A talent at the present advance already counts as awake. At advance 3, with talents at 3 and
    // 5, the one at 5 is shown. The list has to come in rising order of level, since the first
    // match is taken.
    const next = talentsOf(hero).find(({ level }) => level > hero.reliveLevel);
    this.AdvancedDescLabel.text = next ? text('formation_newjjdji', next.level) : '';
    this.AdvancedDesc.text = next ? `${next.name} ${next.gain}` : '';
  }

  #drawCosts(hero: HeroValue, row: Row): void {
    const isOwn = isOwnHero(hero);
    // The player's own hero reads its pills from a column of its own and uses up no other heroes.
    // Other heroes pay by their kind, plus one more item from quality 7 upwards.
    const pills = isOwn ? row.role_cons : columnOf(row, 'cons', hero);
    this.#pills.draw(`${ResourceType.DirectBid},${ResourceType.HeroReliveItemId},${pills}`);
    this.#rarity.draw(!isOwn && hero.quality >= 7 ? row.cons_item_7 : '');
    this.#needed = isOwn ? 0 : row.cons_hero_num;
    this.Costs.height = costsHeight(this.#needed > 0);
    // Qualities above 7 go by the name of 7. That agrees with heroSort, which treats them as one
    // quality when it offers material.
    const colour = ColorHelper.GetColourQualityNames(Math.min(hero.quality, 7));
    const hint = text('formation_xiaohaoyx', colour, 0, this.#needed);
    this.#materials.need(this.#needed ? { hero, count: this.#needed, who: OF_ONE_QUALITY, hint } : undefined);
  }

  #count(): void {
    this.AddHero.visible = this.#needed > 0;
    this.AddHero.label = text('formation_yjtjds', this.#materials.pids.length, this.#needed);
  }

  /**
   * Tells of one obstacle at a time: no further advance, then missing items, then missing heroes.
   * The pids are read inside the callback, so the request carries the choice as it stands when
   * useUp lets it run.
   */
  protected onOneTraining(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    if (!rowOf(hero, 1)) speaker.toast(text('formation_jinjiemji'));
    else if (!this.#pills.check() || !this.#rarity.check()) return;
    else if (!this.#materials.areEnough) speaker.toast(text('formation_queshaoyx'));
    else this.#materials.useUp(() => formationModel().doHeroReliveUp(hero.pid, this.#materials.pids));
  }

  /** Chooses as many heroes as are needed, the plainest first, and copies that a star of the line-up could take last. */
  protected onBtnOne(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    // Fewer heroes than needed are still shown as a partial choice, say 2 of 5, which the player
    // can add to. The toast is for finding none, and onOneTraining refuses the step until there
    // are enough.
    const pids = this.heroSort(hero, this.#needed);
    if (pids.length) this.#materials.show(pids);
    else speaker.toast(text('formation_tpzyxbz'));
  }

  /**
   * The hero in training is left out, and qualities from 7 up count as equal. Level decides first,
   * so a level 1 copy of a line-up hero goes before a stranger of level 2. Only between equal
   * levels does if_god count, and after that the number of line-up heroes with the same id.
   */
  protected heroSort({ pid, quality }: HeroValue, count: number): number[] {
    return DataManager.getMaterialHeroes()
      .map(({ heroValue }) => heroValue!)
      .filter((other) => other.pid !== pid && Math.min(other.quality, 7) === Math.min(quality, 7))
      .toSorted((a, b) => a.level - b.level || divinity(a) - divinity(b) || fighters(a) - fighters(b))
      .slice(0, count)
      .map((other) => other.pid);
  }

  /** The hero's place in the window below, as long as that is open. */
  get #place(): number {
    // Without an open stage the list is empty and findIndex gives -1, the same answer as for a
    // hero outside the line-up.
    const places = formationView()?.stage ? (DataManager.upHeros ?? []) : [];
    return places.findIndex(({ heroInfo }) => heroInfo?.heroValue?.pid === this.Data?.heroValue?.pid);
  }
  protected goToNextForm(): void {
    // Both are fetched before the popups close, so that closing them cannot change which hero is
    // selected afterwards.
    const [view, place] = [formationView(), this.#place];
    // The hero may be trained above what tells of it.
    hidePopups();
    view?.onSelectHead(place);
    view?.openPage(page.form);
  }

  protected onTfDesc(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    const talents = talentsOf(hero).map(({ level, name, gain }) => ({
      desc: text('formation_newjjtcnr', level, name, gain),
      isReached: level <= hero.reliveLevel,
    }));
    showMilestones('formation_newtfsx', 'formation_newtfsxkdj', talents);
  }
}

type Row = TableRow<'JsonHeroReliveNew'>;

/**
 * The key joins type and advance: type 2 at advance 3 reads "2_3", and with more = 1 it reads
 * "2_4". Past the last advance there is no row and the result is undefined.
 */
const rowOf = (hero: HeroValue, more = 0): Row | undefined =>
  DataManager.getJsonItem('JsonHeroReliveNew', `${typeOf(hero)}_${hero.reliveLevel + more}`);

/** How many heroes of the line-up it is a copy of. */
const fighters = ({ id }: HeroValue): number =>
  DataManager.getUpHeros().filter((hero) => hero?.heroValue?.id === id).length;

const divinity = ({ id }: HeroValue): number => DataManager.getJsonItem('JsonHero', id)?.if_god ?? 0;

const names = ['formation_newsm', 'formation_newgj', 'formation_newwf', 'formation_newff'] as const;
/**
 * Names and values are matched by position, so callers must pass health, attack and the two
 * defences in the order of the list above. A missing value is written as 0.
 */
const attributes = (values: readonly (number | undefined)[]): Attribute[] =>
  values.map((value, index) => ({
    name: text(names[index]!, ''),
    value: StringHelper.formatNumber7(value ?? 0),
  }));
