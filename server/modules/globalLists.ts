/*
 * Answers the client's requests for lists: stacks, pieces, heroes, teams and open assist slots.
 * The number of open slots follows from the player's level alone, and other modules ask for it
 * here.
 */
import { global } from '#data/addresses/global';
import { heroesOf, teamInfo } from '../belongings/heroes';
import { pieceKinds, stackKinds } from '../belongings/kinds';
import { listOf } from '../belongings/things';
import { handle } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { heroList } from '../rewards';

const ASSIST_SLOTS = 6;

// Object keys are strings, so the kind's number is turned back before it is used.
for (const [number, kind] of Object.entries({ ...stackKinds, ...pieceKinds }))
  handle(kind.list.address, (_request, player) => listOf(player, Number(number), kind));

handle(global.heroInfo, (_request, player) => heroList(player));

// Teams are numbered from 1.
handle(global.getTeam, (_request, player) => {
  const { teams, current } = heroesOf(player);
  return {
    curTeam: current,
    maxTeam: teams.length,
    teams: teams.map((_team, index) => teamInfo(player, index + 1)),
  };
});

/** One hero may assist from level 20 on, and one more with every ten levels. */
export const openAssistSlots = (player: Player): number =>
  Math.min(Math.max(Math.floor(profileOf(player).level / 10) - 1, 0), ASSIST_SLOTS);

// At level 35, floor(3.5) - 1 = 2 slots are open, sent as 1, 1, 0, 0, 0, 0.
handle(global.getAssistUpdate, (_request, player) => ({
  slots: Array.from({ length: ASSIST_SLOTS }, (_, slot) => Number(slot < openAssistSlots(player))),
}));
