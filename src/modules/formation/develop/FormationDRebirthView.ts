/*
 * Leads a hero along a table of rebirth steps, or sets it back to the start for gold. The hero's
 * strength is its place in that table: it picks the current row, the next one, the steps already
 * paid for and those ahead. Two pages share the view, and turnTo shows one of them while
 * commitData fills both. Taps pass the shared guard before a request goes to the formation model.
 */
import { CostLine } from '#controls/cost';
import { celebrate } from '#controls/gear/celebrate';
import { showGrowth } from '#controls/growth';
import { nameOf } from '#controls/heroes/HeroCell';
import {
  chips,
  colors,
  costLine,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import { pulse } from '#controls/pulse';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { hasCost } from '#controls/sources/UseItemAlert';
import { TapGuard } from '#controls/TapGuard';
import type { TableRow } from '#data/content';
import type { HeroInfo, HeroValue } from '#data/messages/hero';
import { box, caption, hbox } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { attributesIn, attributesText } from '#helpers/attributes';
import { numbered } from '#helpers/parts';
import { amountAt, priceAt } from '#helpers/prices';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { kind } from '../training';
import { formationModel, formationView } from './formation';
import { showMilestones, typeOf } from './heroRows';
import { costs, growth, stepButton, TAB, trainingTab } from './layouts';

/** The flag of this step among the red dots, and the row of the price for beginning anew. */
const FLAG = 6;
/**
 * The amount shown and the price tested on a tap are both looked up with this key, so they can't
 * drift apart.
 */
const PRICE = 7101;

/**
 * Both pages take the same place and size, as just one of them is visible at a time.
 */
const page = { left: 0, top: 0, ...TAB };

/** Lets heroes be born again step by step, or takes all of it back for gold. */
export class FormationDRebirthView extends viewOf(
  trainingTab(
    'FormationDRebirthView',
    softText('RebirthDesc', { left: 24, top: 44 }),
    box(
      'RebirBox1',
      page,
      growth(caption('formation_zsxq')),
      costs(
        softText('Desc', { left: 16, top: 60 }),
        costLine({ name: 'Material', count: 'MaterialNum', left: 16, top: 8 }),
        box(
          'GotoAdvBox',
          { left: 0, right: 0, top: 0, height: 110 },
          hbox(
            'RebirthConBox',
            { left: 16, top: 14, height: 30, gap: 8, align: 'middle' },
            paperText('RebirthCon', { text: caption('formation_newzstjdesc') }),
            numberText('AdvNum'),
          ),
          paperText('GotoAdv', {
            text: caption('formation_newqwjj'),
            left: 16,
            top: 54,
            height: 44,
            valign: 'middle',
            underline: true,
          }),
        ),
      ),
      stepButton('BtnRebirth', caption('formation_newzs')),
    ),
    box(
      'RebirBox2',
      page,
      box(
        'ItemBox',
        { left: 20, right: 20, top: 84, height: 300 },
        ground('row'),
        heading('CsDesc', {
          text: caption('formation_newfhzscl'),
          left: 20,
          top: 20,
          width: 480,
          wrap: true,
        }),
        softText('fhDesc', { text: caption('formation_newfhyl'), left: 20, top: 110 }),
        paperText('ItemDesc', { left: 20, top: 146, width: 480, wrap: true }),
      ),
      numberText('GoldNum', { centerX: 0, bottom: 92 }),
      mainButton('BtnRecast', caption('formation_newlh'), { centerX: 0, bottom: 14, width: 220, height: 64 }),
    ),
    chips('RebirthTab', [caption('formation_newzs'), caption('formation_newlh')], { left: 240, top: 8 }),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'rebirth';
  /**
   * Shared by both buttons, so a tap on one counts for the other too.
   */
  #guard = new TapGuard();
  #cost = new CostLine(this.Material, this.MaterialNum);

  override initUI(): void {
    // Without this call both pages would lie on top of each other at the start.
    this.turnTo(0);
  }

  override initEvent(): void {
    this.RebirthTab.selectHandler = (index) => this.turnTo(index);
    this.BtnRebirth.addEventListener('click', this, this.beBorn);
    this.BtnRecast.addEventListener('click', this, this.beginAnew);
    this.TfDesc.addEventListener('click', this, this.showLives);
    this.GotoAdv.addEventListener('click', this, () => formationView()?.developGotoType(kind.advance));
  }

  /**
   * Index 0 is the page for the next step, 1 the one for beginning anew; the chips are updated
   * here too, so that calls from code and taps look alike.
   */
  protected turnTo(index: number): void {
    this.RebirthTab.show(index);
    this.RebirBox1.visible = index === 0;
    this.RebirBox2.visible = index === 1;
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    const row = hero && rowOf(hero);
    // A hero whose type and strength have no row in the table leaves the view as it was.
    if (!hero || !row) return;
    // Undefined after the last step, which the code below takes as the sign that nothing is left
    // to reach.
    const next = rowOf(hero, 1);
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.RebirthDesc.text = text('formation_newzsdj', row.relife_up, row.relife);
    showGrowth(
      this,
      { title: text('formation_curattrlabel'), attributes: attributesIn(row.attr) },
      next && { title: text('formation_newzssx'), attributes: attributesIn(next.attr) },
    );
    this.#drawStep(hero, row, next);
    this.#drawReturn(hero);
    FormationRedAlert.instance.refreshHeroType(FLAG);
    // Asked after the refresh in the line before, so that the button pulses by the current state
    // of the red dots.
    pulse(this.BtnRebirth, FormationRedAlert.instance.isHeroIdBool(hero.pid, FLAG));
  }

  override invalidNow(): void {
    super.invalidNow();
    // Strength 0 means the hero stands at the start again; any other value counts as a step
    // forward.
    const isAnew = this.Data?.heroValue?.strength === 0;
    celebrate(text(isAnew ? 'develop_begunAnew' : 'develop_reborn'), [
      this.RebirthDesc,
      ...numbered(this, 'Numeric', 0, 4),
    ]);
  }

  /**
   * Fills the lower part in one of three states: the next step can be paid for, the hero must
   * advance first, or the last step is reached. The button and its cost show in the first state
   * only.
   */
  #drawStep(hero: HeroValue, row: Row, next: Row | undefined): void {
    // The condition stands in the current row, not in the next one. With need_relive_level 5 and a
    // reliveLevel of 4, the hint to advance takes the place of cost and button.
    const lacksAdvances = next !== undefined && row.need_relive_level > hero.reliveLevel;
    this.GotoAdvBox.visible = lacksAdvances;
    this.AdvNum.text = text('formation_newzstjjjdj', row.need_relive_level);
    this.BtnRebirth.visible = next !== undefined && !lacksAdvances;
    this.#cost.draw(next && !lacksAdvances ? costOf(row) : '');

    // Slicing by strength puts the current row first, provided that the table lists a type's steps
    // in order from 0.
    const ahead = rowsOf(hero).slice(hero.strength);
    // Counts the steps until relife_up changes. If the rows from the current one on have 0, 0, 1,
    // the index is 2: two more steps lead to rebirth 1. At -1 no further rebirth follows, and the
    // text for the top is shown.
    const steps = ahead.findIndex(({ relife_up }) => relife_up !== row.relife_up);
    this.Desc.text =
      steps < 0 ? text('formation_newzstop') : text('formation_newzsjs', steps, row.relife_up + 1);
    // The description and the box with the hint share the same space, so one gives way to the
    // other.
    this.Desc.visible = !lacksAdvances;

    // Looks for the first later rebirth that brings an extra attribute, which may be several
    // rebirths ahead. The search is skipped when there is no next step.
    const extra = next && rowsOf(hero).find((other) => other.extra_attr && other.relife_up > row.relife_up);
    this.AdvancedDescLabel.text = extra ? text('formation_newzsjiji', extra.relife_up) : '';
    this.AdvancedDesc.text = attributesText(extra?.extra_attr ?? '');
  }

  /** What beginning anew costs and brings back. */
  #drawReturn(hero: HeroValue): void {
    // Joins the costs of the steps already taken: at strength 3 those are rows 0, 1 and 2. The
    // current row is left out because its cost is for the step still to come.
    const spent = rowsOf(hero).slice(0, hero.strength).map(costOf).join('|');
    const returned = ResourceHelper.itemStrToValueS(spent) ?? [];
    const list = returned.map(({ bid, id, num }) => ResourceHelper.itemStrsToText(`${bid},${id},${num}`));
    // When nothing comes back, a sentence saying so fills the place of the list, and the color
    // below changes with it.
    this.ItemDesc.text = list.join('') || text('formation_newwzyfh');
    this.ItemDesc.color = colors.paper[list.length ? 'number' : 'soft'];
    const price = amountAt(PRICE);
    showGoldPrice(this.GoldNum, text('formation_newyuanbao', price), price);
  }

  /**
   * Asks for one more step. The guard comes before the cost check, so a tap it holds back does not
   * reach that check.
   */
  protected beBorn(): void {
    const hero = this.Data?.heroValue;
    if (hero && this.#guard.pass() && this.#cost.check()) formationModel().doHeroRelife(hero.pid);
  }

  protected beginAnew(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    // A hero at strength 0 has no steps to take back, so it gets a message and the gold is not
    // even tested.
    if (!hero.strength) speaker.toast(text('develop_neverReborn'));
    else if (hasCost(priceAt(PRICE))) formationModel().doHeroRelifeBack(hero.pid);
  }

  /**
   * Lists the rebirths that bring an extra attribute, and marks those the hero has reached.
   */
  protected showLives(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    let listed = 0;
    const lives = rowsOf(hero).flatMap(({ relife_up, extra_attr }, step) => {
      // Several steps can share one relife_up, so only the first with an extra attribute is
      // listed. For 0, 1, 1, 2, all with extras, the entries are 1 and 2; the 0 falls out because
      // listed starts there.
      if (!extra_attr || relife_up <= listed) return [];
      listed = relife_up;
      const desc = text('formation_newjstcnr', relife_up, attributesText(extra_attr));
      // The position among the type's rows is compared with strength, which again relies on the
      // table's order.
      return { desc, isReached: step <= hero.strength };
    });
    showMilestones('formation_newzssx', 'formation_newzssxkdj', lives);
  }
}

type Row = TableRow<'JsonHeroRelife'>;

/**
 * A row names its cost in one of two fields; the second counts only when the first is empty.
 */
const costOf = ({ relife_cons, relife_up_cons }: Row): string => relife_cons || relife_up_cons;

/**
 * Keys have the form type_step, so type 3 at strength 7 with more = 1 asks for 3_8. The underscore
 * also matters to rowsOf: without it, type 1 would match the steps of type 10.
 */
const rowOf = (hero: HeroValue, more = 0): Row | undefined =>
  DataManager.getJsonItem('JsonHeroRelife', `${typeOf(hero)}_${hero.strength + more}`);
/** All steps of the hero's type, from the first on. */
const rowsOf = (hero: HeroValue): Row[] =>
  Object.values(DataManager.getJson('JsonHeroRelife')).filter(({ id }) => id.startsWith(`${typeOf(hero)}_`));
