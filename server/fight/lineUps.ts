import heroRows from '#content/tables/JsonHero';
import { powerOf } from '#data/power';
import {
  currentTeam,
  heroWith,
  newHero,
  type OwnedHero,
  type Rates,
  ratesOf,
  type Stats,
  totalsWithoutGear,
  totalsOf,
} from '../belongings/heroes';
import { awakenedSkills } from '../belongings/things';
import { profileOf } from '../core/profile';
import type { Player, World } from '../core/state';
import { serverOf } from '../players/characters';
import { inventedRates, inventedTotals, strangerWith } from '../players/strangers';
import { resonanceOf } from './resonance';
import { lifeOf } from './Warrior';

/** One hero as it enters a fight. All of it is plain data, so that fights can be stored. */
export interface Contender {
  /** The row in JsonHero. */
  id: number;
  /** 1 to 3 face the enemy, 4 to 6 stand behind them. */
  place: number;
  level: number;
  advance: number;
  stars: number;
  name: string;
  stats: Stats;
  /** How surely it hits and the like, and what its treasures have awakened; those of a hero without gear when left out. */
  rates?: Rates;
  skills?: number[];
  /** Life at the start; all of it when left out. */
  hp?: number;
}

/** Life by place. */
export type Life = Record<number, number>;

/** One side of a fight: who leads it and who fights. Partners and guards fill the ranks of an army. */
export interface LineUp {
  /** Where its leader comes from. */
  serverId?: number;
  characterId: number;
  nickname: string;
  level: number;
  /** A character's look, or a hero's id. */
  fashionId: number;
  heroes: Contender[];
  partners?: Contender[];
  guards?: Contender[];
}

const SERVER_PLAYERS = 900_000;

const contender = (hero: OwnedHero, place: number, stats: Stats): Contender => ({
  id: hero.id,
  place,
  level: hero.level,
  advance: hero.advance,
  stars: hero.stars,
  name: hero.name || (heroRows[hero.id]?.name ?? ''),
  stats,
});

export const powerOfLineUp = ({ heroes }: LineUp): number =>
  heroes.reduce((sum, { stats }) => sum + powerOf(stats), 0);

/** The player's current team, or the one that a request names as "pid,place|pid,place". */
export function lineUpOf(player: Player, chosen = ''): LineUp {
  const { nickname, level, fashionId } = profileOf(player);
  const { positions, partners } = currentTeam(player);
  const places = chosen
    ? chosen.split('|').map((part) => part.split(',').map(Number) as [number, number])
    : positions.map((pid, index): [number, number] => [pid, index + 1]);
  return {
    serverId: serverOf(player),
    characterId: player.id,
    nickname,
    level,
    fashionId,
    heroes: resonating(contendersOf(player, places)),
    partners: contendersOf(
      player,
      partners.map((pid, index) => [pid, index + 1]),
    ),
  };
}

/** Who comes without a place, as single heroes do, takes the first that is free. */
function contendersOf(player: Player, places: readonly [pid: number, place: number][]): Contender[] {
  const free = new Set([1, 2, 3, 4, 5, 6]);
  const taken = new Set<number>();
  return places.flatMap(([pid, wanted]) => {
    const [firstFree = 0] = free;
    const place = wanted || firstFree;
    const hero = heroWith(player, pid);
    if (!hero || taken.has(pid) || !free.delete(place)) return [];
    taken.add(pid);
    const worn = { rates: ratesOf(player, hero), skills: awakenedSkills(player, pid) };
    return [{ ...contender(hero, place, totalsOf(player, hero)), ...worn }];
  });
}

/** All but the speed, multiplied. */
const scaled = (stats: Stats, factor: number): Stats =>
  Object.fromEntries(
    Object.entries(stats).map(([stat, value]) => [
      stat,
      stat === 'speed' ? value : Math.max(Math.round(value * factor), 1),
    ]),
  ) as Stats;

/** Enemies that nobody plays. The first hero leads them; `strength` multiplies what they can do. */
export function enemies(
  nickname: string,
  heroes: readonly (Pick<OwnedHero, 'id'> & Partial<OwnedHero>)[],
  strength = 1,
): LineUp {
  const contenders = heroes.map((changes, index) => {
    const hero = { ...newHero(changes.id), ...changes };
    return contender(hero, index + 1, scaled(totalsWithoutGear(hero), strength));
  });
  const [leader] = contenders;
  return {
    characterId: SERVER_PLAYERS + (leader?.id ?? 0),
    nickname,
    level: leader?.level ?? 1,
    fashionId: heroRows[leader?.id ?? 0]?.model_id ?? 0,
    heroes: contenders,
  };
}

/** The team of any player, real or invented, as others meet it. */
export function opponentOf(world: World, id: number): LineUp | undefined {
  const player = world.players.get(id);
  if (player) return lineUpOf(player);
  const stranger = strangerWith(id);
  if (!stranger) return undefined;
  const { serverId, nickname, level, fashionId, heroes } = stranger;
  const contenders = heroes.map((hero, index) => ({
    ...contender(hero, index + 1, inventedTotals(hero)),
    rates: inventedRates(hero),
  }));
  return { serverId, nickname, level, fashionId, characterId: id, heroes: resonating(contenders) };
}

/** A boss with so much life, of which some may be left from the attacks of others. `strength` multiplies the rest. */
export function boss(
  nickname: string,
  hero: Pick<OwnedHero, 'id'> & Partial<OwnedHero>,
  { hp, left = hp, strength = 1 }: { hp: number; left?: number; strength?: number },
): LineUp {
  const lineUp = enemies(nickname, [{ name: nickname, ...hero }], strength);
  lineUp.heroes[0]!.stats.hp = hp;
  return wounded(lineUp, { 1: left });
}

/** A team as an earlier fight has left it; who has no life left is missing. */
export const wounded = (lineUp: LineUp, life: Life): LineUp => ({
  ...lineUp,
  heroes: lineUp.heroes
    .map((hero) => ({ ...hero, hp: life[hero.place] ?? lifeOf(hero) }))
    .filter(({ hp }) => hp > 0),
});

/** A team that has so much of its strength left. */
export const weakened = (lineUp: LineUp, strength: number): LineUp => ({
  ...lineUp,
  heroes: lineUp.heroes.map((hero) => ({ ...hero, stats: scaled(hero.stats, strength) })),
});

/** A team that strikes harder. */
export const boosted = (lineUp: LineUp, factor: number): LineUp => ({
  ...lineUp,
  heroes: lineUp.heroes.map((hero) => {
    const [pattack, mattack] = [hero.stats.pattack, hero.stats.mattack].map((attack) =>
      Math.round(attack * factor),
    );
    return { ...hero, stats: { ...hero.stats, pattack: pattack!, mattack: mattack! } };
  }),
});

function resonating(heroes: Contender[]): Contender[] {
  const factor = resonanceOf(heroes);
  return heroes.map((hero) => {
    const { speed, ...others } = hero.stats;
    const risen = Object.entries(others).map(([stat, value]) => [stat, Math.round(value * factor)]);
    return { ...hero, stats: { ...(Object.fromEntries(risen) as typeof others), speed } };
  });
}
