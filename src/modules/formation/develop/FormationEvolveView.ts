/*
 * Puts a hero's present form beside its next one and asks for the change. The hero table links the
 * forms: evolve_next names the following row, while the current row holds the item and the level
 * needed. Committing draws both cards from local data and requests a preview of the attributes,
 * which setNextData fills in when it arrives. If no next row exists, the second card, the arrow
 * and the button give way to a label.
 */
import { CostLine } from '#controls/cost';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { celebrate } from '#controls/gear/celebrate';
import { HeroCard } from '#controls/heroes/HeroCard';
import {
  colors,
  costLine,
  ground,
  heading,
  kit,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { TapGuard } from '#controls/TapGuard';
import type { HeroEvolveResponse, HeroInfo, HeroValue } from '#data/messages/hero';
import { box, caption, dialog, each, group, hbox, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { HeroHelper } from '#helpers/HeroHelper';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { formationModel } from './formation';
import { showHero } from './heroRows';
import { PAGE, showNextStats, statGrowth, stepButton } from './layouts';
import { showStats } from '#controls/heroes/stats';

/**
 * Left edge of the right-hand column: the cost line stands at 290, and the box of the second form
 * begins 20 before it.
 */
const NEXT = 290;
/**
 * Kept as literal numbers so that the names built from them, such as star1 or evostar12, are known
 * to the type checker.
 */
const STARS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

/** One of the hero's forms: who it is, and beside the card how far it has come. */
const form = <const Form extends 1 | 2, const Star extends string>(number: Form, star: Star) =>
  group(
    view(`Card${number}`, HeroCard, { left: 12, top: 8, tappable: number === 1 }),
    heading(`Name${number}`, { left: 106, top: 12, fontSize: 22 }),
    hbox(
      '',
      { left: 106, top: 44, height: 24, gap: 6, align: 'middle' },
      image(`Sex${number}`, { width: 22, height: 22 }),
      image(`ImgRace${number}`, { width: 22, height: 22 }),
      softText(`Race${number}`),
    ),
    hbox(
      '',
      { left: 106, top: 72, height: 24, gap: 8, align: 'middle' },
      softText(`Stage${number}`),
      numberText(`Relive${number}`, { fontSize: 20 }),
    ),
    hbox(
      '',
      { left: 106, top: 100, height: 16 },
      each(STARS, (place) => image(`${star}${place}`, { skin: kit('star'), width: 12, height: 12 })),
    ),
  );

/** Takes a hero to its next form, for which it must have advanced far enough. */
export class FormationEvolveView extends viewOf(
  dialog(
    'FormationEvolveView',
    PAGE,
    box(
      'ImgBox',
      { left: 20, right: 20, top: 0, height: 128 },
      ground('row'),
      form(1, 'star'),
      image('Arrow', { skin: kit('arrow'), centerX: 0, centerY: 0 }),
      box('BoxEvoAfter', { left: NEXT - 20, right: 0, top: 0, bottom: 0 }, form(2, 'evostar')),
    ),
    statGrowth(134, caption('formation_afterevoattrlabel')),
    paperText('NeedLevel', { left: 30, top: 352 }),
    costLine({ name: 'Item', count: 'ItemNum', left: NEXT, top: 350 }),
    heading('MaxLabel', { text: caption('formation_heroevolvemaxlabel2'), centerX: 0, top: 400 }),
    stepButton('BtnEvolve', caption('develop_evolve')),
    plainButton('Tswb', '?', { right: 20, bottom: 12, width: 52, height: 52 }),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'form';
  #guard = new TapGuard();
  /**
   * Drawn on commit and checked in onClickEvolve, after the conditions that no item can make up
   * for.
   */
  #cost = new CostLine(this.Item, this.ItemNum);

  override initEvent(): void {
    this.BtnEvolve.addEventListener('click', this, this.onClickEvolve);
    // Only the first card is tappable: it shows the hero the player owns, the second a form not
    // yet reached.
    this.Card1.addEventListener('click', this, () => {
      if (this.Data?.heroValue) showHero(this.Data.heroValue);
    });
    this.Tswb.addEventListener('click', this, () => ExplainPopup.Show(text('formation_jhtswb')));
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    // Looked up by the hero's id, which stands for its form, unlike the pid, which names this one
    // hero in requests.
    const row = hero && rowOf(hero.id);
    if (!hero || !row) return;
    const next = rowOf(row.evolve_next);
    this.#drawForm(1, 'star', hero, hero.id);
    // The same hero is drawn with another id: stars, advances and own name carry over, while race,
    // stage and quality come from the next row.
    if (next) this.#drawForm(2, 'evostar', hero, next.id);
    showStats(this, hero);
    this.BoxEvoAfter.visible = this.Arrow.visible = this.BtnEvolve.visible = next !== undefined;
    this.MaxLabel.visible = next === undefined;
    // Clears the attributes of the form shown before, so they don't stand beside this hero until
    // the answer comes.
    showNextStats(this, undefined);
    this.#cost.draw(next && row.evolve_item);
    this.NeedLevel.text = next ? text('formation_heroevolveneedlevellabel', row.evolve_level) : '';
    // Bad below the level needed, good from it on: with evolve_level 10, a reliveLevel of 9 is bad
    // and 10 is good.
    this.NeedLevel.color = colors.paper[hero.reliveLevel < row.evolve_level ? 'bad' : 'good'];
    // The second argument asks for a preview; the request in onClickEvolve leaves it out and
    // carries out the change.
    if (next) formationModel().doHeroEvolveNext(hero.pid, 1);
  }

  override invalidNow(): void {
    super.invalidNow();
    celebrate(text('develop_evolved'), [this.Card1, this.Stage1]);
  }

  /**
   * Receives the hero as it would be in its next form. An answer without a hero clears the column
   * again.
   */
  setNextData({ hero }: HeroEvolveResponse): void {
    showNextStats(this, hero?.heroValue);
  }

  /**
   * Fills one of the two cards. What the hero has earned comes from its value, what belongs to the
   * form from the table row of id; the number and the star prefix pick the controls by name.
   */
  #drawForm(
    number: 1 | 2,
    star: 'star' | 'evostar',
    { sex, heroName, reliveLevel, qualifications: stars }: HeroValue,
    id: number,
  ): void {
    // The row must exist; commitData has looked up both ids before it calls this.
    const { name, race_new, evolve_stage, hero_quality: quality } = rowOf(id)!;
    this[`Card${number}`].Data = { id, quality, heroName };
    // A name given to the hero wins over the one in the table, which is stored encoded and has to
    // be decoded first.
    this[`Name${number}`].text = heroName || StringHelper.unicodeDecode(name);
    this[`Name${number}`].color = qualityColor(quality, 'paper');
    // The cast only satisfies the type of the image path; at run time the real value goes into it,
    // as with race_new below.
    this[`Sex${number}`].skin = `images/Controls/sex_${sex as 1}.png`;
    this[`ImgRace${number}`].skin = kit(`side_${race_new as 1}`);
    this[`Race${number}`].text = HeroHelper.getHeroRaceName(race_new) ?? '';
    this[`Stage${number}`].text = text('develop_stage', evolve_stage);
    this[`Relive${number}`].text = `+${reliveLevel}`;
    // Twelve images are there from the start, and those past the count are hidden: with 5 stars,
    // indexes 0 to 4 stay visible.
    numbered<FormationEvolveView, typeof star>(this, star, 1, STARS.length).forEach(
      (image, index) => (image.visible = index < stars),
    );
  }

  /**
   * Looks the row up again from the present hero and repeats the conditions, as the button stays
   * visible when the level is too low.
   */
  protected onClickEvolve(): void {
    const hero = this.Data?.heroValue;
    const row = hero && rowOf(hero.id);
    if (!hero || !row || !this.#guard.pass()) return;
    // Last form, level, then cost: the first condition not met gives the message, and the request
    // goes out only when none is left.
    if (!row.evolve_next) speaker.toast(text('formation_heroevolvemaxlabel'));
    else if (hero.reliveLevel < row.evolve_level) speaker.toast(text('formation_heroevolvelevelnolabel'));
    else if (this.#cost.check()) formationModel().doHeroEvolveNext(hero.pid);
  }
}

/**
 * Gives undefined for an id without a row, which is how the last form is recognized.
 */
const rowOf = (id: number) => DataManager.getJsonItem('JsonHero', id);
