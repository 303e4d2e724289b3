/*
 * Checks the balance of fights by running them and counting who wins, where 1 stands for the
 * attackers and 2 for the defenders. Seeds are fixed numbers instead of random ones, and
 * comparisons use the same seeds on both sides. Single heroes are tried against floors, then
 * against copies of themselves that differ in one thing, and at last whole teams against each
 * other.
 */
import { describe, expect, it } from 'vitest';
import { BattleAction } from '#data/battles';
import { FLOOR_BASE } from '#data/floors';
import { identities } from '#content/heroes';
import { plainRates, type Rates } from '../belongings/heroes';
import { World } from '../core/state';
import { startGrownPlayer } from '../players/grownPlayer';
import { fight, ROUNDS } from './Fight';
import { floorLineUp } from './floors';
import { type Contender, enemies, type LineUp, lineUpOf, powerOfLineUp } from './lineUps';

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
    // Compares two levels instead of naming a count, as the numbers may differ from hero to hero.
    expect(wins(id, 30, 20)).toBeGreaterThan(wins(id, 5, 20));
  });
});

it('gives a grown player a fight worth watching, and floors to train for', () => {
  const player = new World().addPlayer();
  startGrownPlayer(player);
  const attackers = lineUpOf(player);
  // Gives the winner and the number of rounds for each floor, a round being counted by its
  // `nextRound` course.
  const [here, ahead] = [161, 240].map((floor) => {
    const { winner, courses } = fight({ attackers, defenders: floorLineUp(FLOOR_BASE + floor), seed: 1 });
    return [winner, courses.filter(({ action }) => action === BattleAction.nextRound).length];
  });
  // The grown player wins floor 161, in 3 to 9 rounds, and loses floor 240.
  expect([here![0], ahead![0]]).toEqual([1, 2]);
  expect(here![1]).toBeGreaterThan(2);
  expect(here![1]).toBeLessThan(10);
});

it('ends a fight that nobody can win in favour of the defenders', () => {
  const healer = () => ({ ...enemies('医者', [{ id: 10416 }]).heroes[0]! });
  // With both attacks at 1 neither side brings the other down, so the fight goes through all
  // `ROUNDS` and falls to the defenders.
  const weak = { ...healer(), stats: { ...healer().stats, mattack: 1, pattack: 1 } };
  const side = { ...enemies('医者', []), heroes: [weak] };
  const { winner, courses } = fight({ attackers: { ...side, characterId: 1 }, defenders: side, seed: 1 });
  expect([winner, courses.filter(({ action }) => action === BattleAction.nextRound).length]).toEqual([
    2,
    ROUNDS,
  ]);
});

/** How many of 200 fights a hero wins against one who differs only in this. */
function winsOf(attacker: Partial<Contender>, defender: Partial<Contender> = {}): number {
  // Both sides start as the same hero of level 20, and the change is laid over it last. A change
  // of `id` alone therefore keeps the stats of 10064.
  const side = (change: Partial<Contender>, characterId: number): LineUp => {
    const lineUp = enemies('玄德', [{ id: 10064, level: 20 }]);
    return { ...lineUp, characterId, heroes: [{ ...lineUp.heroes[0]!, ...change }] };
  };
  const sides = { attackers: side(attacker, 1), defenders: side(defender, 2) };
  const seeds = Array.from({ length: 200 }, (_, seed) => seed);
  return seeds.filter((seed) => fight({ ...sides, seed }).winner === 1).length;
}

/**
 * Starts from the plain rates, so that a single one differs.
 */
const rates = (change: Partial<Rates>): Partial<Contender> => ({ rates: { ...plainRates, ...change } });

it.each<[what: string, worn: Partial<Contender>]>([
  ['hits', rates({ hitRate: 12_000 })],
  ['dodges', rates({ dodgeRate: 2000 })],
  ['strikes hard', rates({ critRate: 3000 })],
  ['is struck hard less', rates({ resistcritRate: 1000 })],
  ['harms', rates({ blockRate: 1500 })],
  ['is spared', rates({ resistblockRate: 1500 })],
  ['gains courage', { skills: [1] }],
  ['stands fast', { skills: [2] }],
])('a hero who %s by its stones and treasures wins more fights', (_what, worn) => {
  // The base is a fight between equals, measured with the same 200 seeds instead of taken to be
  // 100 wins.
  expect(winsOf(worn)).toBeGreaterThan(winsOf({}));
});

it('a hero wins more fights against the race that its own has the better of', () => {
  // Only the id is exchanged here, so stronger stats of another hero can't explain the difference.
  const [shu, wei, wu] = [10064, 10073, 10100].map((id) => ({ id }));
  expect(winsOf(shu!, wei)).toBeGreaterThan(winsOf(shu!, shu));
  expect(winsOf(shu!, wu)).toBeLessThan(winsOf(shu!, shu));
});

/** Six of a kind who have put their training into other things than the next team. */
const builds = {
  balanced: { role: 10064, attack: 1, defence: 1, life: 1 },
  armoured: { role: 10064, attack: 1, defence: 8, life: 1 },
  fierce: { role: 10064, attack: 2, defence: 1, life: 1 },
  tough: { role: 10064, attack: 1, defence: 1, life: 3 },
  planning: { role: 10037, attack: 1, defence: 1, life: 1 },
  'all at once': { role: 10037, attack: 2, defence: 2, life: 2 },
};

/**
 * Multiplies the stats in place, so each of the six heroes needs a `stats` object of its own. If
 * they shared one, a `life` of 3 would be applied six times and give 729 times the health.
 */
function teamOf({ role, attack, defence, life }: (typeof builds)['balanced'], characterId: number): LineUp {
  const lineUp = enemies('玄德', Array(6).fill({ id: role, level: 20 }));
  for (const { stats } of lineUp.heroes) {
    stats.hp *= life;
    for (const stat of ['pattack', 'mattack'] as const) stats[stat] *= attack;
    for (const stat of ['pdef', 'mdef'] as const) stats[stat] *= defence;
  }
  return { ...lineUp, characterId };
}

it('of two teams the one that shows clearly more power wins, whatever it was trained for', () => {
  // The six teams make 36 pairings, each in both orders and each team against itself. Equals drop
  // out, and of two different teams only the stronger can be the attacker, which leaves 15 at
  // most.
  const teams = Object.values(builds).map((build, index) => teamOf(build, index + 1));
  const unequal = teams.flatMap((attackers) =>
    teams.flatMap((defenders) =>
      powerOfLineUp(attackers) > 1.4 * powerOfLineUp(defenders) ? { attackers, defenders } : [],
    ),
  );
  // Without this the loop below could pass with no fight at all, if the powers came to lie too
  // close together.
  expect(unequal.length).toBeGreaterThan(5);
  for (const sides of unequal) expect(fight({ ...sides, seed: 1 }).winner).toBe(1);
});
