import { profileOf } from '../core/profile';
import { entering } from '../core/Session';
import { type Player, record } from '../core/state';
import { pushHeroes, updatePower } from '../rewards';
import { battleNumOf, currentTeam, heroWith, wornBy } from './heroes';
import { sumOf } from './pieceStats';

/** What features give every hero of the line-up, as "attribute,value|…". */
export const teamBonuses: ((player: Player) => string)[] = [];

/** As it was last counted: heroes must not change without the client hearing of it. */
const countedOf = record('teamBonus', () => ({ bonus: '' }));

wornBy.push((player, heroPid) => {
  const { bonus } = countedOf(player);
  return bonus && currentTeam(player).up.includes(heroPid) ? [sumOf(bonus)] : [];
});

/** Counts them anew; tells whether they have changed. */
function recount(player: Player): boolean {
  const counted = countedOf(player);
  const bonus = teamBonuses
    .map((bonusOf) => bonusOf(player))
    .filter(Boolean)
    .join('|');
  if (bonus === counted.bonus) return false;
  counted.bonus = bonus;
  return true;
}

/** Something that the bonuses depend on has changed. The client gets the line-up as it is now. */
export function updateTeam(player: Player): void {
  if (!recount(player)) return;
  const { up } = currentTeam(player);
  pushHeroes(
    player,
    up.flatMap((pid) => heroWith(player, pid) ?? []),
  );
  updatePower(player);
}

// Who enters the game is told of everything anyway.
entering.push((player) => {
  if (recount(player)) profileOf(player).battleNum = battleNumOf(player);
});
