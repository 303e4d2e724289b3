/*
 * Shows a battle as two army bodies and passes each call for a fighter to the army of its side. In
 * muster both armies are built and placed, with side 1 at index 0 and side 2 at index 1, which
 * bodyOf relies on. The body that moves is the whole army; it hands the attack to the piece last
 * marked as 'acts', so that mark has to come before the motion.
 */
import { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { BattleConst } from '../../BattleConst';
import { ARMY_STEP } from '../../BattleModel';
import type { BattlePlayback } from '../../BattlePlayback';
import type { Move } from '../../BattleScene';
import type { Effect } from '../../playback/effects';
import type { Fighter } from '../../playback/Fighter';
import { type Mark, middleOf, type Point, type Troops } from '../Troops';
import { BattleBodyArmyRender } from './BattleBodyArmyRender';
import { drillPartners } from './drill';
import { area } from './formation';

/** Below the numbers of both sides. */
const TOP = 42;
/** How near the one who attacks comes to the other. */
const REACH = 44;
/** Effects and numbers are made for heroes who stand alone. */
const EFFECTS = 0.7;

/** Two armies: heroes in their ranks, behind the players who lead them. */
export class Armies extends Node implements Troops {
  #armies: BattleBodyArmyRender[] = [];

  muster({ fighters, model, choosing }: BattlePlayback): void {
    const { battleVisual } = model;
    // At this step the recorded partners are replaced by drill partners and the guards are left
    // out; leaders and heroes stay as recorded.
    const isDrill = DataManager.userValue.step_point === ARMY_STEP;
    const sides = [
      { leader: model.ownerUsers[0], partners: model.ownerPartners, guards: model.ownerGuards },
      { leader: model.enemyUsers[0], partners: model.enemyPartners, guards: model.enemyGuards },
    ];
    this.#armies = sides.map((recorded, index) => {
      const side = index + 1;
      const ranks = isDrill ? { ...recorded, partners: drillPartners(side), guards: [] } : recorded;
      const army = this.addChild(BattleBodyArmyRender.create());
      army.setData({
        ...ranks,
        side,
        battleVisual,
        heroes: fighters.filter((fighter) => fighter.side === side),
      });
      const { x } = side === 1 ? BattleConst.BATTLE_ONNER_POS : BattleConst.BATTLE_ENEMY_POS;
      Object.assign(army, { x, y: TOP });
      // The pieces exist only once setData has filled army.heroes, so the listeners are added
      // after it.
      for (const [{ tid }, piece] of army.heroes)
        piece.addEventListener('click', choosing, choosing.onMouseUpHeroHandler, [tid]);
      return army;
    });
  }

  enter(): Promise<unknown> {
    return Promise.all(this.#armies.map((army) => army.startEnterScene()));
  }

  draw(): void {
    for (const army of this.#armies) army.draw();
  }

  bodyOf({ side }: Fighter): BattleBodyArmyRender | undefined {
    return this.#armies[side - 1];
  }

  wayOf({ kind, actor, target, cell }: Move): Point | undefined {
    if (kind === 'strikeBack' || cell?.move === 1) return undefined;
    const army = this.bodyOf(actor);
    const middle = { x: 0, y: TOP + area.height / 2 };
    // Without a target, or with move 3, the goal is the middle of the field; otherwise it is where
    // the target's piece is right now.
    const to = cell?.move === 3 || !target ? middle : this.placeOf(target);
    const reach = actor.side === 1 ? -REACH : REACH;
    // The attacker stops 44 pixels short on its own side: for a target at (400, 300), side 1 goes
    // to (356, 300) and side 2 to (444, 300). Move 4 keeps x but uses the height of the middle.
    // The point is then converted into the army's own pixels, since its pieces stand in there.
    return army?.fromParent(to.x + reach, cell?.move === 4 ? middle.y : to.y);
  }

  placeOf(fighter: Fighter): Point & { scale: number } {
    // A fighter without a piece is placed at the field's origin, still with the reduced scale.
    const piece = this.bodyOf(fighter)?.heroes.get(fighter);
    return { ...(piece ? middleOf(piece.Root, this) : { x: 0, y: 0 }), scale: EFFECTS };
  }

  mark(fighter: Fighter, mark: Mark): void {
    this.bodyOf(fighter)?.mark(fighter, mark);
  }

  strike(fighter: Fighter, speed: number): void {
    this.bodyOf(fighter)?.heroes.get(fighter)?.hitting(speed);
  }

  show(effect: Effect, speed: number): void {
    this.bodyOf(effect.fighter)?.show(effect, speed);
  }

  /** What is said before a fight is for heroes who stand alone. */
  say(): void {}
}
