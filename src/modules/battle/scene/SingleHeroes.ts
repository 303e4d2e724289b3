/*
 * Gives each fighter of a battle a card of its own and turns moves and effects into calls on that
 * card. The work starts in muster, which measures how far down each side stands and fills the map
 * that the other methods look fighters up in. After that, draw sets all cards to the present
 * state, while show plays a single effect. Calls for a fighter without a card do nothing or return
 * an empty result.
 */
import { BattleBodyRender } from '#controls/fight/BattleBodyRender';
import { placeIn, toTheMiddle } from '#controls/fight/places';
import { Node } from '#engine/Node';
import { BattleConst } from '../BattleConst';
import type { BattlePlayback } from '../BattlePlayback';
import type { Move } from '../BattleScene';
import type { Effect } from '../playback/effects';
import type { Fighter } from '../playback/Fighter';
import { type Mark, middleOf, type Point, type Troops } from './Troops';

/** Heroes who stand for themselves, each in its place of the line-up. */
export class SingleHeroes extends Node implements Troops {
  /**
   * The key is the Fighter object itself, so later calls must pass the same instances that muster
   * was given.
   */
  #cards = new Map<Fighter, BattleBodyRender>();
  /** How far down each side stands. */
  #down: readonly number[] = [];

  muster(battle: BattlePlayback): void {
    // Index 0 belongs to side 1 and index 1 to side 2. This has to be filled before the loop
    // below, because #cornerOf adds it to every place; with an empty list y would become NaN.
    this.#down = [1, 2].map((side) =>
      toTheMiddle(battle.fighters.filter((fighter) => fighter.side === side).map(({ hero }) => hero)),
    );
    for (const fighter of battle.fighters) {
      const card = BattleBodyRender.create();
      card.direction = fighter.side;
      card.setHero(fighter.hero);
      card.setMaxHp(fighter.hero.maxHp ?? 0);
      Object.assign(card, this.#cornerOf(fighter));
      card.addEventListener('click', battle.choosing, battle.choosing.onMouseUpHeroHandler, [fighter.tid]);
      this.#cards.set(fighter, this.addChild(card));
    }
    this.draw();
  }

  enter(): Promise<unknown> {
    return Promise.all(Array.from(this.#cards.values(), (card) => card.startEnterScene()));
  }

  draw(): void {
    for (const [{ attr, isAlive }, card] of this.#cards) {
      card.rest();
      card.setHp(attr.hp ?? 0);
      card.setRage(attr.rage);
      // The buffs go first because addBuff is then given the whole present list and not a change
      // to it.
      card.clearBuff();
      card.addBuff(attr.buff ?? '');
      card.buffDisplay(true);
      card.mark = undefined;
      if (isAlive) card.rebirth(Infinity);
      else card.die(Infinity);
    }
  }

  bodyOf(fighter: Fighter): BattleBodyRender | undefined {
    return this.#cards.get(fighter);
  }

  /**
   * The result is a distance from the actor's own corner, not a place on the field. For an actor
   * at (100, 600) and a target at (300, 200), x is 200 + beside.x and y is -400 + beside.y. Move 4
   * keeps that x but takes the middle line for y. Move 3, or no target, leads to x 0 on the middle
   * line, so x is -100.
   */
  wayOf({ kind, actor, target, cell }: Move): Point | undefined {
    if (kind === 'strikeBack' || cell?.move === 1) return undefined;
    const from = this.#cornerOf(actor);
    const to = cell?.move === 3 || !target ? undefined : this.#cornerOf(target);
    const { MOVE_BATTLE_FOLLOW_OFFSET_OWNER: own, MOVE_BATTLE_FOLLOW_OFFSET_ENEMY: enemy } = BattleConst;
    const beside = actor.side === 1 ? own : enemy;
    const isOnMiddleLine = !to || cell?.move === 4;
    return {
      x: (to ? to.x + beside.x : 0) - from.x,
      y: (isOnMiddleLine ? BattleConst.MOVE_BATTLE_CENTER_OFFSET.y : to.y + beside.y) - from.y,
    };
  }

  placeOf(fighter: Fighter): Point {
    const card = this.#cards.get(fighter);
    return card ? middleOf(card.Root, this) : { x: 0, y: 0 };
  }

  mark(fighter: Fighter, mark: Mark): void {
    const card = this.#cards.get(fighter);
    if (card) card.mark = mark;
  }

  strike(fighter: Fighter, speed: number): void {
    this.#cards.get(fighter)?.hitting(speed);
  }

  show(effect: Effect, speed: number): void {
    const card = this.#cards.get(effect.fighter);
    if (!card) return;
    const { attr } = effect.fighter;
    if (effect.hasRevived) {
      card.rebirth(speed);
      card.setHp(attr.hp ?? 0);
    }
    card.setRage(attr.rage);
    card.removeBuff(effect.removedBuffs.join());
    // Ids 5 and 7 become "0,5|0,7", while the removed ones above are joined by commas alone.
    card.addBuff(effect.addedBuffs.map((id) => `0,${id}`).join('|'));
    card.changeHp(effect.hpChange, speed, effect.hasDied);
    // Only one answer is played: a dodge wins over a hit, and a hit with strokesToCome set, even
    // to 0, takes injureMore.
    if (effect.words.includes('dodge')) void card.dodge(speed);
    else if (effect.isHit && effect.strokesToCome !== undefined) void card.injureMore(speed);
    else if (effect.isHit) void card.injureOnce(speed);
    if (effect.hasDied) card.die(speed);
  }

  say(fighter: Fighter, text: string): void {
    this.#cards.get(fighter)?.speak(text);
  }
  hush(): void {
    for (const card of this.#cards.values()) card.fallSilent();
  }

  #cornerOf({ side, hero }: Fighter): Point {
    const { x, y } = placeIn(side, hero.upPos);
    return { x, y: y + this.#down[side - 1]! };
  }
}
