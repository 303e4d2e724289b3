import { describe, expect, it } from 'vitest';
import { FLOOR_BASE } from '#data/floors';
import { identities } from '#content/heroes';
import { startGrownPlayer } from '../grownPlayer';
import { World } from '../state';
import { Action } from './Courses';
import { fight, ROUNDS } from './Fight';
import { floorLineUp } from './floors';
import { enemies, lineUpOf } from './lineUps';

/** How many of 50 fights for a floor the hero wins alone. */
function wins(id: number, level: number, floor: number): number {
  const attackers = { ...enemies('玄德', [{ id, level }]), characterId: 1001 };
  const defenders = floorLineUp(FLOOR_BASE + floor);
  const seeds = Array.from({ length: 50 }, (_, seed) => seed);
  return seeds.filter((seed) => fight({ attackers, defenders, seed }).winner === 1).length;
}

describe.each(identities)('$name', ({ id }) => {
  it('wins the floors of the first place alone, but not those that follow', () => {
    expect([wins(id, 1, 1), wins(id, 1, 6), wins(id, 1, 10)]).toEqual([50, 50, 50]);
    expect(wins(id, 1, 20)).toBe(0);
    expect(wins(id, 20, 20)).toBeGreaterThan(wins(id, 10, 20));
  });
});

it('gives a grown player a fight worth watching, and floors to train for', () => {
  const player = new World().addPlayer();
  startGrownPlayer(player);
  const attackers = lineUpOf(player);
  const [here, ahead] = [60, 120].map((floor) => {
    const { winner, courses } = fight({ attackers, defenders: floorLineUp(FLOOR_BASE + floor), seed: 1 });
    return [winner, courses.filter(({ action }) => action === Action.nextRound).length];
  });
  expect([here![0], ahead![0]]).toEqual([1, 2]);
  expect(here![1]).toBeGreaterThan(2);
  expect(here![1]).toBeLessThan(10);
});

it('ends a fight that nobody can win in favour of the defenders', () => {
  const healer = () => ({ ...enemies('医者', [{ id: 10416 }]).heroes[0]! });
  const weak = { ...healer(), stats: { ...healer().stats, mattack: 1, pattack: 1 } };
  const side = { ...enemies('医者', []), heroes: [weak] };
  const { winner, courses } = fight({ attackers: { ...side, characterId: 1 }, defenders: side, seed: 1 });
  expect([winner, courses.filter(({ action }) => action === Action.nextRound).length]).toEqual([2, ROUNDS]);
});
