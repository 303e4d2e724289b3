import conditions from '#content/tables/JsonOpenConditions';
import { refusalAt } from '#data/gates';
import { dayFrom, midnight } from './core/clock';
import { refuse } from './core/handlers';
import { profileOf } from './core/profile';
import { entering } from './core/Session';
import { type Player, record, type World } from './core/state';

const opened = record('opened', (_world: World) => ({ at: midnight() }));

/** Some features open days after the server. */
entering.push((player) => {
  const profile = profileOf(player);
  profile.start_day = Math.max(profile.start_day, dayFrom(opened(player.world).at));
});

/** Refuses who has not reached what opens a way to fight, by its row in JsonOpenConditions. */
export function requireOpen(player: Player, condition: number): void {
  const refusal = refusalFor(player, condition);
  if (refusal) refuse(refusal);
}

export const isOpenFor = (player: Player, condition: number): boolean => !refusalFor(player, condition);

function refusalFor(player: Player, condition: number): string | undefined {
  const { start_day, level, floor_star } = profileOf(player);
  return refusalAt(conditions[condition]!, start_day, level, floor_star);
}
