/*
 * Keeps a row of small hero heads in turn order, with the one who acts at the left. The row is
 * filled by muster, and each call of act drops the heads that are done and slides the rest
 * forward. The map's insertion order is the turn order, so act can read it from the keys.
 */
import { glide } from '#controls/fight/motions';
import { ease } from '#engine/Ease';
import { box, dialog } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import type { Fighter } from '../../playback/Fighter';
import { BattleBodyHeroItem } from './BattleBodyHeroItem';

const SIZE = 42;
const PITCH = 47;
const SHOWN = 6;

/** Who still has a turn in this round; whoever acts now comes first. */
export class ActionHeads extends viewOf(
  dialog('ActionHeads', { width: SHOWN * PITCH, height: 46 }, box('Heads')),
) {
  #heads = new Map<Fighter, BattleBodyHeroItem>();

  muster(order: readonly Fighter[]): void {
    this.clear();
    // The Set keeps the first place of a fighter who is listed twice, so there is one head for
    // each.
    for (const [index, fighter] of [...new Set(order)].entries()) {
      const head = BattleBodyHeroItem.create();
      head.setHero(fighter.hero, fighter.side);
      Object.assign(head, { scale: SIZE / head.width, x: placeOf(index), y: SIZE / 2 + 2 });
      // Heads from the seventh on are hidden at the sixth place: index 0 stands at 23.5, index 5
      // and all later ones at 258.5. They appear there when the row moves up.
      head.visible = index < SHOWN;
      this.#heads.set(fighter, this.Heads.addChild(head));
    }
  }

  /** All who come before this hero have had their turn, or lost it. */
  act(actor: Fighter): void {
    if (!this.#heads.has(actor)) return;
    const order = [...this.#heads.keys()];
    // With A, B, C, D in the row, C acting and D dead, only C stays. The actor's own head goes too
    // if it is no longer alive.
    const coming = order.slice(order.indexOf(actor)).filter(({ isAlive }) => isAlive);
    for (const fighter of order) if (!coming.includes(fighter)) this.#remove(fighter);
    for (const [index, fighter] of coming.entries()) {
      const head = this.#heads.get(fighter)!;
      head.mark = fighter === actor ? 'acts' : undefined;
      head.visible = index < SHOWN;
      // A glide from the call before may still be running and would pull x to its old place.
      Tween.clear(head);
      void glide(head, { x: placeOf(index) }, 200, ease.quadOut);
    }
  }

  clear(): void {
    for (const fighter of [...this.#heads.keys()]) this.#remove(fighter);
  }

  #remove(fighter: Fighter): void {
    const head = this.#heads.get(fighter)!;
    Tween.clear(head);
    head.destroy();
    this.#heads.delete(fighter);
  }
}

/** Who comes later waits behind the last one shown. */
const placeOf = (index: number): number => PITCH * (Math.min(index, SHOWN - 1) + 0.5);
