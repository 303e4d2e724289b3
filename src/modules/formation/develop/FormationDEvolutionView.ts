/*
 * Raises a hero by one star in exchange for items and several groups of other heroes. The table
 * row for the present stars is split into slots, at most four of which are drawn, and every place
 * on the page has its own picker. The pickers know of each other's choices, so one hero is not
 * spent twice. On a tap all slots must be full before the item cost is tested, and the choices
 * then go out together as one text.
 */
import { CostLine } from '#controls/cost';
import { celebrate } from '#controls/gear/celebrate';
import { nameOf } from '#controls/heroes/HeroCell';
import { showStats, statNames } from '#controls/heroes/stats';
import { HItemListRender4 } from '#controls/items/strips';
import { costLine, ground, heading, kit, plainButton, qualityColor, softText, starRow } from '#controls/kit';
import { TapGuard } from '#controls/TapGuard';
import type { TextKey } from '#data/content';
import type { HeroInfo, HeroUpStarResponse, HeroValue } from '#data/messages/hero';
import { ANYBODY, COPIES, type StarSlot, starSlots } from '#data/starSlots';
import { box, caption, each, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { HeroHelper } from '#helpers/HeroHelper';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { kind } from '../training';
import { formationModel, formationView } from './formation';
import { powerText } from './heroRows';
import { linkText, showNextStats, statGrowth, stepButton, trainingTab } from './layouts';
import { Materials } from './Materials';

/**
 * Counted from 1 because the numbers are part of the names of the controls. The slots and pickers
 * are arrays counted from 0, hence the place - 1 further down.
 */
const places = [1, 2, 3, 4] as const;
const MOST_STARS = 12;
/** For the heroes in a place. */
const ROOM = 336;
/** What the request says of this way to a star. */
const STAR = 1;

/** What stands in a place until heroes are chosen, and what is said when some are missing. */
const wordsOf = ({ kind }: StarSlot): [hint: TextKey, short: TextKey] => {
  if (kind === COPIES) return ['formation_ryjxyx', 'formation_ryyxbz'];
  if (kind === ANYBODY) return ['formation_ryjxwj', 'formation_ryjxwujbz'];
  return ['formation_rygjyx', 'formation_rygjwujbz'];
};

/** Takes a hero to its next star for many heroes, few of whom have to be copies. */
export class FormationDEvolutionView extends viewOf(
  trainingTab(
    'FormationDEvolutionView',
    linkText('OtherWay', caption('develop_copyStar'), 24),
    starRow(24, { left: 24, top: 46 }),
    softText('BattleNum', { right: 24, top: 48 }),
    statGrowth(76, caption('formation_dsxNext')),
    each(places, (place) =>
      box(
        `Place${place}`,
        { left: 20, right: 20, top: 288 + (place - 1) * 55, height: 52 },
        ground('row'),
        softText(`Desc${place}`, { left: 16, centerY: 0 }),
        view(`Heroes${place}`, HItemListRender4, { left: 16, top: 10 }),
        softText(`BtnOwnDesc${place}`, { right: 116, centerY: 0 }),
        plainButton(`BtnOwn${place}`, caption('develop_choose'), { right: 6, top: 2, width: 92, height: 48 }),
      ),
    ),
    costLine({ name: 'Material', count: 'MaterialNum', left: 30, bottom: 24 }),
    heading('AdvancedDesc', { centerX: 0, top: 400 }),
    stepButton('BtnEvolution', caption('formation_shengxing')),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'star';
  #guard = new TapGuard();
  #cost = new CostLine(this.Material, this.MaterialNum);
  #slots: StarSlot[] = [];
  #chosen: Materials[] = [];

  override initUI(): void {
    Object.assign(this.BtnEvolution, { centerX: undefined, right: 24 });
    // The pickers are made once and kept; later draws only tell them what is needed now. This has
    // to happen before commitData, which takes for granted that there is one for every place.
    this.#chosen = places.map(
      (place) =>
        new Materials(
          this[`Desc${place}`],
          this[`Heroes${place}`],
          this[`BtnOwn${place}`],
          () => this.#count(place),
          ROOM,
        ),
    );
  }

  override initEvent(): void {
    this.BtnEvolution.addEventListener('click', this, this.evolve);
    this.OtherWay.addEventListener('click', this, () => formationView()?.developGotoType(kind.star));
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    const row = hero && DataManager.getJsonItem('JsonHeroUpstarNew', hero.qualifications);
    if (!hero || !row) return;
    const hasNext = row.next_star > 0;
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    // A hero with 5 stars gets five full ones and seven empty ones, 12 in all.
    numbered<FormationDEvolutionView, 'star'>(this, 'star', 1, MOST_STARS).forEach(
      (star, index) => (star.skin = kit(index < hero.qualifications ? 'star' : 'star_null')),
    );
    this.BattleNum.text = powerText(hero);
    showStats(this, hero);
    // Clears the values of the next star first, so that those of another hero or an earlier star
    // do not stand there until the reply comes.
    showNextStats(this, undefined);
    this.AdvancedDesc.text = hasNext ? '' : StringHelper.unicodeDecode(row.qualifName);
    this.BtnEvolution.visible = hasNext;
    this.#cost.draw(hasNext ? row.res : '');
    // Has to be set before the places are drawn, because the counter beside each button looks up
    // its slot here. At the last star the list is empty, and all four places are hidden.
    this.#slots = hasNext ? starSlots(row, sideOf(hero)) : [];
    places.forEach((place, index) => this.#drawSlot(hero, place, this.#slots[index]));
    if (hasNext) formationModel().doHeroEvolve(hero.pid, STAR, '', 1);
  }

  override invalidNow(): void {
    super.invalidNow();
    celebrate(
      text('formation_sxcg'),
      statNames.map((name) => this[name]),
    );
  }

  setNextData(next: HeroUpStarResponse): void {
    showNextStats(this, next);
  }

  #drawSlot(hero: HeroValue, place: (typeof places)[number], slot: StarSlot | undefined): void {
    this[`Place${place}`].visible = slot !== undefined;
    // Handed over as a function, so the picker can learn what the other places hold at the moment
    // it asks, not what they held when the page was drawn. Place 2 leaves out index 1, its own
    // choice.
    const taken = (): number[] =>
      this.#chosen.flatMap(({ pids }, index) => (index === place - 1 ? [] : pids));
    const hint = slot ? this.#say(wordsOf(slot)[0], slot) : '';
    this.#chosen[place - 1]!.need(slot && { hero, count: slot.count, who: slot.kind, hint, taken });
  }

  #count(place: (typeof places)[number]): void {
    const slot = this.#slots[place - 1];
    // A call made while initUI is still building the pickers finds none and counts as nothing
    // chosen.
    const { length } = this.#chosen[place - 1]?.pids ?? [];
    this[`BtnOwnDesc${place}`].text = slot ? `${length}/${slot.count}` : '';
  }

  /** Sides have a name of their own. */
  #say(key: TextKey, { kind, star, count }: StarSlot): string {
    const side = HeroHelper.getHeroRaceName(kind) ?? '';
    // The wording for any hero has no room for a side, so it takes two values where the others
    // take three.
    return kind === ANYBODY ? text(key, star, count) : text(key, side, star, count);
  }

  protected evolve(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    // The first slot that is not full names what is missing; further gaps are told on later taps.
    const short = this.#slots.find((_slot, index) => !this.#chosen[index]!.areEnough);
    if (short) return speaker.toast(this.#say(wordsOf(short)[1], short));
    if (!this.#cost.check()) return;
    // One part for each slot, in slot order: a number, then the chosen pids. Copies 11 and 12 with
    // hero 20 for a slot of star 5 give "1#11,12|5#20". Copies are written with 1 whatever star
    // their slot names.
    const material = this.#slots
      .map(({ kind, star }, index) => `${kind === COPIES ? 1 : star}#${this.#chosen[index]!.pids.join()}`)
      .join('|');
    // The heroes of all places are handed over at once, so whatever useUp has to settle is settled
    // for the whole step and the request is sent a single time.
    Materials.useUp(
      this.#chosen.flatMap(({ pids }) => pids),
      () => formationModel().doHeroEvolve(hero.pid, STAR, material),
    );
  }
}

/**
 * A hero without a table row gets side 0.
 */
const sideOf = ({ id }: HeroValue): number => DataManager.getJsonItem('JsonHero', id)?.race_new ?? 0;
