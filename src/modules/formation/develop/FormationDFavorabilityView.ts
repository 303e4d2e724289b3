/*
 * Raises a hero's favour through three kinds of gift: one food, all food at once, or gold for the
 * rest of the level. Drawing works out the favour still missing and its price, and keeps the price
 * so that the button charges by the number on show. The three ways share one test, which stops
 * them at the highest level, and one request, in which they differ only by its last arguments.
 */
import { celebrate } from '#controls/gear/celebrate';
import { GuidePopup } from '#controls/GuidePopup';
import { nameOf } from '#controls/heroes/HeroCell';
import { showStats, statLines } from '#controls/heroes/stats';
import {
  ground,
  heading,
  jadeBar,
  mainButton,
  numberText,
  plainButton,
  qualityColor,
  redDot,
  softText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { DropForwardAlert } from '#controls/sources/DropForwardAlert';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { TapGuard } from '#controls/TapGuard';
import { FAVOUR_FOR_GOLD } from '#data/favour';
import { ResourceValue } from '#data/messages/common';
import type { HeroInfo } from '#data/messages/hero';
import type { FoodValue } from '#data/messages/food';
import { ResourceType } from '#data/ResourceType';
import { box, caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { FormationIntimacyAttrItemRender, FormationIntimacyFoodItemRender } from './favourCells';
import { formationModel } from './formation';
import { powerText } from './heroRows';
import { trainingTab } from './layouts';

/** Its flag among the red dots. */
const FLAG = 9;

/** The step of the tutorial that a gift ends. */
const GIFT_STEP = 12803;

const { ResourceBid, GoldID, FoodBid } = ResourceType;

/** Wins a hero's favour with food or gold; every level of it brings an attribute. */
export class FormationDFavorabilityView extends viewOf(
  trainingTab(
    'FormationDFavorabilityView',
    softText('BattleNum', { right: 24, top: 14 }),
    heading('Level', { left: 24, top: 44 }),
    jadeBar('Progress', { left: 190, top: 48, width: 190 }),
    softText('JdtDesc', { right: 24, top: 46 }),
    box(
      '',
      { left: 20, right: 20, top: 82, bottom: 184 },
      ground('hollow'),
      statLines(16, 14, 29),
      list('AttrList', {
        itemRender: FormationIntimacyAttrItemRender,
        left: 250,
        right: 14,
        top: 12,
        bottom: 12,
      }),
    ),
    list('ItemList', {
      itemRender: FormationIntimacyFoodItemRender,
      vertical: false,
      repeatY: 1,
      gapX: 8,
      left: 20,
      right: 20,
      bottom: 104,
      height: 72,
    }),
    softText('NoItemLabel', { text: caption('formation_zwkzwp'), centerX: 0, bottom: 130 }),
    numberText('GoldNum', { right: 70, bottom: 74, fontSize: 20 }),
    heading('MaxText', { text: caption('formation_hgdmanji'), centerX: 0, bottom: 100 }),
    mainButton(
      'BtnOne',
      caption('formation_onekeygivelabel'),
      { left: 60, bottom: 8, width: 200 },
      redDot('Red'),
    ),
    plainButton('BtnGold', caption('formation_goldgivelabel'), { right: 60, bottom: 8, width: 200 }),
  ),
) {
  declare Data: HeroInfo | undefined;
  readonly trains = 'favour';
  #guard = new TapGuard();
  /**
   * Gold for the favour missing to the next level. It is written by commitData and read by
   * giveGold, so the amount tested is the amount shown.
   */
  #price = 0;

  override initEvent(): void {
    onPick(this.ItemList, this, ({ foodId }: FoodValue) => this.giveFood(foodId));
    this.BtnOne.addEventListener('click', this, this.giveAll);
    this.BtnGold.addEventListener('click', this, this.giveGold);
  }

  override commitData(): void {
    const info = this.Data;
    const hero = info?.heroValue;
    if (!info || !hero) return;
    const { intimacyLevel: level, intimacyExp: won } = info;
    const group = DataManager.getJsonItem('JsonHero', hero.id)?.intimacy ?? 0;
    const model = formationModel();
    // At the highest level there is no next one to look up, so the goal is set to what has been
    // won. That makes the price 0 and the bar full.
    const needed = this.#isAtTheTop ? won : model.getIntimacyExp(group, level + 1);
    // Rounded up, since a rest smaller than one unit still costs a whole one. If a unit brought 10
    // favour, 75 missing would cost 8.
    this.#price = Math.ceil((needed - won) / FAVOUR_FOR_GOLD);
    this.Name.text = nameOf(hero);
    this.Name.color = qualityColor(hero.quality, 'paper');
    this.BattleNum.text = powerText(hero);
    this.Level.text = text('formation_hgddji', level);
    // A goal of 0 would mean dividing by zero, so the bar is shown full instead.
    this.Progress.value = needed ? won / needed : 1;
    this.JdtDesc.text = this.#isAtTheTop ? '' : text('formation_dqdsjy', won, needed);
    showGoldPrice(this.GoldNum, text('formation_dsyb', this.#price), this.#price);
    showStats(this, hero);
    this.AttrList.array = model.getHeroIntimacys(group, level);
    // Keeps the levels just before the present one in sight: level 5 scrolls to index 3, while
    // levels 0 to 2 stay at the start.
    this.AttrList.scrollToIndex(Math.max(level - 2, 0));
    this.ItemList.array = DataManager.FoodItems;
    const { ItemList, GoldNum, BtnOne, BtnGold, MaxText, NoItemLabel } = this;
    // Everything that gives is hidden at the top, where the closing text takes its place. The red
    // dot sits inside the first button and vanishes with it.
    for (const part of [ItemList, GoldNum, BtnOne, BtnGold]) part.visible = !this.#isAtTheTop;
    MaxText.visible = this.#isAtTheTop;
    FormationRedAlert.instance.refreshHeroType(FLAG);
    this.Red.visible = DataManager.FoodItems.length > 0;
    // Reads the red dot's visibility as the sign that there is food, so it must come after the
    // line that sets it.
    NoItemLabel.visible = !this.#isAtTheTop && !this.Red.visible;
  }

  override invalidNow(): void {
    super.invalidNow();
    celebrate(text('develop_favourWon'), [this.Level, this.JdtDesc]);
  }

  get #isAtTheTop(): boolean {
    return (this.Data?.intimacyLevel ?? 0) >= formationModel().getMaxIntimacyLevel(0);
  }

  protected giveFood(foodId: number): void {
    // The level is tested first, so at the top the player gets the toast and no dialog about
    // missing food.
    if (this.#mayGive() && UseItemAlert.CheckShow(`${FoodBid},0`, 1)) this.#give(foodId);
  }
  protected giveAll(): void {
    // The tutorial moves on before the tests, so it does not get stuck here when there is no food
    // to give.
    goOn();
    if (!this.#mayGive()) return;
    // Food 0 with the mark for all stands for the whole stock. With an empty stock the player is
    // shown where food comes from and nothing is sent.
    if (DataManager.FoodItems.length) this.#give(0, 1);
    else DropForwardAlert.Show(new ResourceValue({ bid: FoodBid, id: 0 }));
  }
  protected giveGold(): void {
    goOn();
    if (this.#mayGive() && UseItemAlert.CheckShow(`${ResourceBid},${GoldID}`, this.#price))
      this.#give(0, 0, 1);
  }

  /**
   * Asks the tap guard, so it belongs once in each tap. It also makes sure that there is a hero,
   * on which the request below relies.
   */
  #mayGive(): boolean {
    if (!this.Data?.heroValue || !this.#guard.pass()) return false;
    if (this.#isAtTheTop) speaker.toast(text('formation_intimacylevelmaxtipslabel'));
    return !this.#isAtTheTop;
  }
  /**
   * Three forms reach the model: a food id with both marks at 0, all food as 0, 1, 0, and gold as
   * 0, 0, 1. Call it only after #mayGive has agreed.
   */
  #give(foodId: number, isOneUp = 0, isBuy = 0): void {
    formationModel().doHeroIntimacyUp(this.Data!.heroValue!.pid, foodId, isOneUp, isBuy);
  }
}

function goOn(): void {
  // At other steps of the tutorial, or outside it, a gift leaves the guide alone.
  if (DataManager.userValue.step_point === GIFT_STEP) GuidePopup.instance.onDelayGuide();
}
