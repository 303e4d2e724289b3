/*
 * Raises a hero by one level or five and shows beforehand what the next level brings. Committing a
 * hero draws costs worked out locally and at once asks the model for a preview; setNextData then
 * puts the answered values in their place and keeps them for the red dots. Taps on either button
 * run through levelUp, which checks the limit before the cost. Two events of the global model
 * redraw the dots and the chance in between.
 */
import { CostLine } from '#controls/cost';
import { flash } from '#controls/gear/celebrate';
import { GuidePopup } from '#controls/GuidePopup';
import { nameOf } from '#controls/heroes/HeroCell';
import { highestLevel, soulsFor } from '#controls/heroes/LevelUp';
import {
  colors,
  costLine,
  ground,
  heading,
  mainButton,
  numberText,
  plainButton,
  qualityColor,
  redDot,
  softText,
} from '#controls/kit';
import { showPopup } from '#controls/popups';
import { TapGuard } from '#controls/TapGuard';
import type { HeroInfo, HeroLevelUpResponse, HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { box, caption, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { formationModel } from './formation';
import { isOwnHero } from './heroRows';
import { trainingTab } from './layouts';
import { lineAt, showStats, statLines, statNames, stats } from '#controls/heroes/stats';

/**
 * Used for the second button's request, its local cost and its red dot, so that these three agree;
 * the button's caption is a text of its own.
 */
const MANY = 5;
/** Heroes who stand here have nothing left to reach. */
const LAST_LEVEL = 200;
/** Advice for players whose level is too low. */
const ADVICE = 1;

/**
 * Shared by both buttons, which differ only in the side they stand on.
 */
const side = { width: 220, height: 62, bottom: 8 };

/** Raises a hero by one level or by some for hero souls, up to the level of the player's own hero. */
export class FormationDUpgradeView extends viewOf(
  trainingTab(
    'FormationDUpgradeView',
    softText('Level', { left: 24, top: 44 }),
    softText('Position', { right: 24, top: 14 }),
    box(
      '',
      { left: 20, right: 20, top: 78, height: 250 },
      ground('row'),
      heading('CurTitle', { text: caption('formation_curattrlabel'), left: 24, top: 12, fontSize: 22 }),
      heading('NextLevel', { text: caption('formation_newxjsx'), left: 280, top: 12, fontSize: 22 }),
      statLines(24, 46),
      each(statNames, (name, row) => numberText(`Next${name}`, lineAt(280, 46, row))),
    ),
    costLine({ name: 'Material', count: 'MaterialNum', left: 44, bottom: 86 }),
    softText('SuccessDesc', { right: 24, top: 44 }),
    softText('UpFiveMoney', { right: 44, bottom: 88 }),
    plainButton('upOneBtn', caption('formation_upone'), { ...side, left: 40 }, redDot('Red1')),
    mainButton('upFiveBtn', caption('formation_upfive'), { ...side, right: 40 }, redDot('Red2')),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'level';
  #guard = new TapGuard();
  #cost = new CostLine(this.Material, this.MaterialNum);
  /**
   * The last preview received. Until there is one, drawRedDots leaves the dots as they are.
   */
  #next: HeroLevelUpResponse | undefined;

  override initEvent(): void {
    // Both buttons share one handler, and the array hands it the number of levels.
    this.upOneBtn.addEventListener('click', this, this.levelUp, [1]);
    this.upFiveBtn.addEventListener('click', this, this.levelUp, [MANY]);
    // Souls may come in or be spent while the view is open, and that changes which button is
    // within reach.
    this.hear(GlobalModel.instance, 'UpdatePushResources', this.drawRedDots);
    this.hear(GlobalModel.instance, 'HeroUpLevel', this.drawChance);
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    if (!hero) return;
    const role = DataManager.getJsonItem('JsonHero', hero.id)?.hero_position;
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.Level.text = text('formation_dengjinum', hero.level, highestLevel(hero));
    this.drawChance();
    this.Position.text = DataManager.findLanguage(`common_herotypelabeldesc${role}`) ?? '';
    showStats(this, hero);
    // The answer says the same, but not before the next tap.
    this.#drawCosts(soulsFor(hero), soulsFor(hero, MANY));
    // The extra 1 sets this apart from the request in levelUp, which leaves it out: it asks for
    // the preview that setNextData takes in.
    formationModel().doHeroLevelUp(hero.pid, 1, 1);
  }

  /** Also a try that fails raises the chance of the next one. */
  protected drawChance(): void {
    if (this.Data) this.SuccessDesc.text = text('formation_newcgl', this.Data.upRate);
  }

  /**
   * Takes in the preview: the attributes after the next level and the costs of one level and of
   * many.
   */
  setNextData(next: HeroLevelUpResponse): void {
    // The middle entry of each stat is skipped; the first names the label, the third the field in
    // the answer.
    for (const [name, , stat] of stats) {
      this[`Next${name}`].text = StringHelper.formatNumber7(next[stat] ?? 0);
      this[`Next${name}`].color = colors.paper.good;
    }
    this.#drawCosts(next.oneCost, next.moreCost);
    // Stored before the dots are drawn, because drawRedDots reads the costs from here.
    this.#next = next;
    this.drawRedDots();
  }

  /**
   * The cost line holds the price of a single level, so its check in levelUp asks for that much
   * even when five are wanted. The price of many is plain text.
   */
  #drawCosts(one: number, many: number): void {
    this.#cost.draw(`${ResourceType.ResourceBid},${ResourceType.HeroSoulID},${one}`);
    this.UpFiveMoney.text = text('develop_costOfMany', many);
  }

  override invalidNow(): void {
    super.invalidNow();
    // Flashes the level and the current attributes, which a level gained has changed.
    flash([this.Level, ...statNames.map((name) => this[name])]);
  }

  /** One button at most draws attention: that for many levels while they are in reach. */
  protected drawRedDots(): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#next) return;
    const { oneCost, moreCost } = this.#next;
    // With a limit of 60, a hero at 54 lacks 6 levels, and the button for five may light up. At 55
    // it lacks exactly 5, which is not above MANY, so the dot falls to the button for one.
    const missing = highestLevel(hero) - hero.level;
    const souls = DataManager.userValue.hero_soul;
    this.Red2.visible = missing > MANY && souls >= moreCost;
    this.Red1.visible = !this.Red2.visible && missing > 0 && souls >= oneCost;
  }

  /** What more than one level costs the server sees to: it goes as far as the souls last. */
  protected levelUp(count: number): void {
    const hero = this.Data?.heroValue;
    if (!hero || !this.#guard.pass()) return;
    // The limit comes first: a hero that can't rise is told why, instead of hearing about souls.
    if (hero.level >= highestLevel(hero)) this.#explainLimit(hero);
    else if (this.#cost.check()) formationModel().doHeroLevelUp(hero.pid, count);
  }

  /**
   * Tells apart the end of all levels, the player's own hero at its present limit, and another
   * hero held back by that limit. In the last two cases a popup with advice follows.
   */
  #explainLimit(hero: HeroValue): void {
    if (hero.level >= LAST_LEVEL) speaker.toast(text('formation_heroExpTop'));
    else {
      speaker.toast(text(isOwnHero(hero) ? 'develop_leaderAtTop' : 'formation_newwjgjbncgzj'));
      void showPopup('BStrongerPopup', ADVICE);
    }
    // Hidden in either case, since a pointer at the button would lead nowhere while the hero can't
    // rise.
    GuidePopup.Hide();
  }
}
