import { refuse } from '../core/handlers';
import type { Player } from '../core/state';

/** Learns from an item, or refuses what is known already. Tells whether the item is one of its own. */
type Learner = (player: Player, item: number) => boolean;

/** Whoever is taught or equipped by items of the bag is entered here: `learners.push((player, item) => …)`. */
export const learners: Learner[] = [];

/** The player uses up an item that teaches something. */
export function learn(player: Player, item: number): void {
  if (!learners.some((learner) => learner(player, item))) refuse('该物品不能直接使用');
}
