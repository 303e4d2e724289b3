import { ResourceType } from '#data/ResourceType';
import { heroesOf } from './belongings/heroes';
import { piecesOf } from './belongings/things';
import { profileOf } from './core/profile';
import { type Player, record } from './core/state';
import { floorsWon } from './floors';

const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

/** What players have reached, as achievements and contests count it. */
export const reached = {
  level: (player: Player): number => profileOf(player).level,
  floors: floorsWon,
  heroes: (player: Player): number => heroesOf(player).heroes.length,
  power: (player: Player): number => profileOf(player).battleNum,
  vip: (player: Player): number => profileOf(player).vip,
  strengthening: (player: Player): number =>
    sum(piecesOf(player, ResourceType.EquipBid).map(({ level }) => level)),
  heroLevels: (player: Player): number => sum(heroesOf(player).heroes.map(({ level }) => level)),
  stars: (player: Player): number => sum(heroesOf(player).heroes.map(({ stars }) => stars)),
};

const bestOf = record('reached', () => ({}) as Partial<Record<keyof typeof reached, number>>);

/** The most that a player has ever come to, for what asks who has been so far: heroes are used up later. */
export function best(player: Player, what: keyof typeof reached): number {
  const known = bestOf(player);
  return (known[what] = Math.max(known[what] ?? 0, reached[what](player)));
}
