/*
 * Puts the endless idle fight on display. IdleFight keeps the time and calls muster, strike, hit,
 * win and rest; the view answers with cards, floating numbers and rising lines of gains, and never
 * reports back when an animation ends. Fighters and cards are matched by their index in the lists,
 * so both must keep the same order. Heroes come from DataManager, enemies and gains from the
 * model, which settle has to provide before the first muster.
 */
import { BattleBodyRender } from '#controls/fight/BattleBodyRender';
import { floatNumber } from '#controls/fight/floating';
import { glide } from '#controls/fight/motions';
import { placeIn, toTheMiddle } from '#controls/fight/places';
import { GoodsItemRewRender } from '#controls/items/lines';
import type { ResourceValue } from '#data/messages/common';
import { ease } from '#engine/Ease';
import { box, dialog } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import type { HangupThreeModel } from '../HangupThreeModel';
import { gainsOf } from './gains';
import { type Blow, type Fighter, IdleFight, type IdleScene, SPEED } from './IdleFight';

/**
 * About 133 ms, as long as IdleFight waits between a hit and the next strike, so a hero is just
 * back when the next one leaves.
 */
const MOVE_TIME = 200 / SPEED;
/** Where a hero stops at an enemy, seen from the enemy's card: clear of the button between the teams. */
const BEFORE = { x: 50, y: 44 };
const GAINS = { x: 185, y: 90, width: 240, pitch: 40 };

/** The player's heroes fight the defenders of their floor without end, as long as this is on display. */
export class HangupThreeMapView
  extends viewOf(
    dialog(
      'HangupThreeMapView',
      { width: 640, height: 300, tappable: false, clips: true },
      box('BattleScene', { x: 320 }),
      box('Effect', { width: 640, height: 300 }),
      box('RewBox', { x: GAINS.x, width: 640, height: 300 }),
    ),
  )
  implements IdleScene
{
  /**
   * With declare this only narrows the type; a real field would be set to undefined here and hide
   * what the base class keeps.
   */
  declare model: Pick<HangupThreeModel, 'curFloorValue' | 'hangupValue' | 'rewStr' | 'gotoRew'>;
  /**
   * The enemies are read through a function at each wave, because the model is not there yet when
   * this field is set.
   */
  #fight = new IdleFight({ heroes: team, enemies: () => this.#defenders() }, this);
  /**
   * The card at an index belongs to the fighter at the same index in the fight's list.
   */
  #cards = { heroes: [] as BattleBodyRender[], enemies: [] as BattleBodyRender[] };
  #lines: GoodsItemRewRender[] = [];

  override initEvent(): void {
    // The timer runs only between these two events; a view taken off display would otherwise go on
    // fighting and collecting gains.
    this.addEventListener('added', this, () => (this.#fight.isRunning = true));
    this.addEventListener('removed', this, () => (this.#fight.isRunning = false));
  }

  /** The floor is known. */
  onFloor(): void {
    // Does nothing while enemies are there, so a running wave is not cut short.
    this.#fight.hurry();
  }

  /** The player's line-up has changed. */
  isShowPan(): void {
    this.#fight.restart();
  }

  /** Heroes have been trained, or the player's own has another name. */
  upBattleRender(): void {
    for (const hero of team()) {
      // Matched by place, as the team may differ from the one that is fighting. For a place that
      // is not in the fight the index is -1, there is no card, and the hero is passed over.
      const index = this.#fight.heroes.findIndex(({ upPos }) => upPos === hero.upPos);
      const card = this.#cards.heroes[index];
      // Nobody strikes the heroes here.
      if (card) showUnhurt(card, hero);
    }
  }

  muster(side: 'heroes' | 'enemies', fighters: readonly Fighter[]): void {
    const cards = this.#cards[side];
    // Cuts off the surplus and destroys it: with six cards and four fighters the last two go, with
    // no fighters all of them. The other cards are used again.
    for (const card of cards.splice(fighters.length)) card.destroy();
    // One shift for the whole side, added to each fighter's place.
    const down = toTheMiddle(fighters);
    for (const [index, fighter] of fighters.entries()) {
      const card = (cards[index] ??= this.BattleScene.addChild(BattleBodyRender.create()));
      card.direction = side === 'heroes' ? 1 : 2;
      const { x, y } = placeIn(card.direction, fighter.upPos);
      Object.assign(card, { x, y: y + down });
      showUnhurt(card, fighter);
      card.rebirth(Infinity);
      void card.startEnterScene();
    }
  }

  async strike({ hero, enemy }: Blow): Promise<void> {
    const [card, target] = [this.#cards.heroes[hero]!, this.#cards.enemies[enemy]!];
    // Raised above the other cards for the blow; hit lowers it again once the hero is back.
    card.zOrder = 1;
    // The way is given relative to the hero's own place: from x -200 to an enemy at 100 it is 100
    // + 200 + 50 = 350.
    await card.move(MOVE_TIME, { x: target.x - card.x + BEFORE.x, y: target.y - card.y + BEFORE.y });
    await card.wave(SPEED);
  }

  hit({ hero, enemy }: Blow, points: number): void {
    const [card, target] = [this.#cards.heroes[hero]!, this.#cards.enemies[enemy]!];
    target.changeHp(points, SPEED);
    void target.injureOnce(SPEED);
    target.hitting(SPEED);
    // Effect begins at 0 but BattleScene at 320, so its x must be added: an enemy at 100 gets its
    // number at 320 + 100 + 60 = 480.
    const at = { x: this.BattleScene.x + target.x + 60, y: target.y + 15 };
    floatNumber(this.Effect, at, SPEED, { points, sign: '-', side: 2 });
    // A slow frame may have left a part of the blow to be done.
    Tween.clear(card.Root);
    // Not waited for, so the fight goes on meanwhile. Without a target the move leads back to the
    // card's own place.
    void card.move(MOVE_TIME).then(() => {
      card.rest();
      card.zOrder = 0;
    });
  }

  /** What the enemies leave behind rises where they stood. */
  win(): void {
    // The heroes may have put something on.
    this.upBattleRender();
    // Worked out anew at each win, so a new income or floor counts from the next wave on.
    const gains = gainsOf(this.model);
    for (const [index, gain] of gains.entries()) {
      this.model.gotoRew(gain);
      // Lines are made on first need and kept by index, so their number never exceeds the longest
      // list of gains.
      void rise((this.#lines[index] ??= this.#addLine()), gain, index);
    }
  }

  rest(): void {
    for (const card of [...this.#cards.heroes, ...this.#cards.enemies]) card.rest();
  }

  #addLine(): GoodsItemRewRender {
    const line = this.RewBox.addChild(GoodsItemRewRender.create<GoodsItemRewRender>());
    line.Banner.width = GAINS.width;
    line.alpha = 0;
    return line;
  }

  #defenders() {
    // An unknown floor gives an empty list, which makes the fight wait and ask again. Places count
    // from 1; life is left out, as the fight sets it.
    return (this.model.curFloorValue?.heros ?? []).map(({ id, quality, level, reliveLevel }, index) => ({
      heroId: id,
      quality,
      level,
      reliveLevel,
      upPos: index + 1,
    }));
  }
}

/**
 * Maximum and current life get the same number, so a hero with 910 shows 910/910.
 */
function showUnhurt(card: BattleBodyRender, fighter: Fighter): void {
  card.setHero(fighter);
  card.setMaxHp(fighter.hp);
  card.setHp(fighter.hp);
}

async function rise(line: GoodsItemRewRender, gain: ResourceValue, index: number): Promise<void> {
  line.Data = gain;
  // Set at each start, because the last run left the line one pitch higher. Rows begin at 90, 130
  // and 170, and each rises by 40 while it fades.
  line.y = GAINS.y + GAINS.pitch * index;
  await glide(line, { alpha: 1 }, 120, undefined, 100 * index);
  await glide(line, { y: line.y - GAINS.pitch, alpha: 0 }, 400, ease.strongIn, 500);
}

/** The heroes of the current team; no place holds two. */
function team(): Fighter[] {
  // Keyed by place, so the first hero listed for a place keeps it. The order of the list is that
  // of getTeamHeros; empty entries and heroes without values are skipped.
  const fighters = new Map<number, Fighter>();
  for (const hero of DataManager.getTeamHeros()) {
    const { heroValue, teamPos } = hero ?? {};
    if (!heroValue || fighters.has(teamPos!)) continue;
    const { id, quality, level, reliveLevel, heroName, hp = 0 } = heroValue;
    fighters.set(teamPos!, { heroId: id, upPos: teamPos!, quality, level, reliveLevel, heroName, hp });
  }
  return [...fighters.values()];
}
