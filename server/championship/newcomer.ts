import { Stage } from '#data/championship';
import type { Player } from '../core/state';
import { membersOf } from './brackets';
import { join, seasonOf } from './championship';
import { moment } from './clock';
import { hasGuesses } from './guesses';

/**
 * Lets a player take part whatever the ladder says. After the preliminary that needs a season in which nobody fights or has
 * bet yet: it is fought anew. Otherwise what was decided, and what is being guessed, stays as it is.
 */
export function takePart(player: Player): void {
  const season = seasonOf(player.world);
  const isFree = !membersOf(season).length && !hasGuesses(player.world, season);
  if (!isFree && moment().stage > Stage.preliminary) return;
  join(season, player);
  if (!isFree) return;
  Object.assign(season, { decided: 0, isSeated: false });
  seasonOf(player.world);
}
