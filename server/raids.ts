import type { BattleType } from '#data/battles';
import type { World } from './core/state';
import { type LineUp, opponentOf } from './fight/lineUps';
import { fights } from './fights';
import { opponentsFor } from './ladder';
import type { Stranger } from './players/strangers';

interface Terms {
  battleType: (typeof BattleType)[keyof typeof BattleType];
  /** Who may come, from the strongest to the weakest. */
  invented: readonly Stranger[];
  /** A real holder has so many seconds, and a little more, from one to the next. */
  respite: number;
  /** Who comes is the weakest of so many who fit the holder. */
  rivals: number;
}

/** Now and then an invented player comes for what a real one holds, such as a mine or a floor of the tower. */
export const raids = ({ battleType, invented, respite, rivals }: Terms) => ({
  /** Seconds until the next one comes. */
  pause: (): number => Math.floor(respite * (1 + Math.random() / 2)),

  /** One who isn't busy fights the holder. What follows is for the caller. */
  fight(world: World, defenders: LineUp, busy: readonly number[]) {
    const holder = world.players.get(defenders.characterId)!;
    const rival = opponentsFor(holder, rivals, { invented, except: busy }).at(-1)!;
    const { won, key } = fights.unseen(world, {
      battleType,
      attackers: opponentOf(world, rival)!,
      defenders,
    });
    return { rival, won, key };
  },
});
