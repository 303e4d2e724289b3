import { floorCount } from '#content/floors';
import { FLOOR_BASE, STARS_A_FLOOR } from '#data/floors';
import { profileOf } from './core/profile';
import { type Player, record } from './core/state';

/** Who has won every so many floors stays there until the gift is claimed. */
const GATES = 5;
const standing = record('standing', () => ({ hasWon: false }));

/** The floor that the player stands at. */
export const floorOf = (player: Player): number =>
  FLOOR_BASE + Math.min(profileOf(player).floor_star + 1, floorCount);

/** How many floors the player has won. */
export const floorsWon = (player: Player): number =>
  profileOf(player).floor_star + Number(standing(player).hasWon);

export const starsOf = (player: Player): number => floorsWon(player) * STARS_A_FLOOR;

/** The player wins the floor: the way to the next one is open, or its gift lies there. */
export function winFloor(player: Player): void {
  const profile = profileOf(player);
  if ((profile.floor_star + 1) % GATES === 0) standing(player).hasWon = true;
  else profile.floor_star += 1;
}

/** The gift of a floor was claimed: who has waited for it goes on. */
export function leaveFloor(player: Player, floor: number): void {
  const profile = profileOf(player);
  if (!standing(player).hasWon || floor !== profile.floor_star + 1) return;
  profile.floor_star += 1;
  standing(player).hasWon = false;
}
