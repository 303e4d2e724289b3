/*
 * Runs IdleFight without any graphics: a scene that only writes down strikes, blows and wins, and
 * a timer that is moved by hand. All tests share one fight, whose recruits are read from field, so
 * a test sets field and then lets time pass.
 */
import { beforeEach, expect, test } from 'vitest';
import { timer } from '#engine/Timer';
import { type Fighter, IdleFight } from './IdleFight';

/**
 * Also serves as the callback of Array.from, where hp is undefined; that does no harm, since the
 * fight gives enemies their own life.
 */
const fighter = (hp: number, index: number): Fighter => {
  return { heroId: 10001, quality: 1, level: 1, upPos: index + 1, hp };
};
const field = { heroes: [] as number[], enemies: 0 };
let seen: string[] = [];

const fight = new IdleFight(
  {
    heroes: () => field.heroes.map(fighter),
    enemies: () => Array.from({ length: field.enemies }, fighter),
  },
  {
    muster: () => {},
    strike: ({ hero, enemy }) => seen.push(`${hero + 1}→${enemy + 1}`),
    hit: (_blow, points) => seen.push(`-${points}`),
    win: () => seen.push('won'),
    rest: () => {},
  },
);

const pass = (ms: number): void => {
  // Small steps, because each timer is set only when the one before it has fired.
  for (let left = ms; left > 0; left -= 20) timer.update(20);
};

beforeEach(() => {
  // Must come before restart, which sets a timer only while the fight is running.
  fight.isRunning = true;
  fight.restart();
  seen = [];
});

test.for([
  [[100, 200, 301], 5, '1→1 2→2 3→3 1→4 2→5 won 1→1'],
  [[9, 9, 9, 9, 9, 9], 2, '1→1 2→2 won 1→1'],
  [[50], 1, '1→1 won 1→1'],
] as const)('heroes %j strike %i enemies in turn, wave after wave', ([heroes, enemies, course]) => {
  Object.assign(field, { heroes, enemies });
  // The second "1→1" shows that the next wave has begun.
  while (seen.filter((step) => step === '1→1').length < 2) pass(20);
  // For 100, 200 and 301 the mean is 200.33, so every blow takes 201.
  const points = Math.ceil(heroes.reduce((sum, hp) => sum + hp, 0) / heroes.length);
  expect(seen.filter((step) => !step.startsWith('-')).join(' ')).toBe(course);
  expect(new Set(seen.filter((step) => step.startsWith('-')))).toEqual(new Set([`-${points}`]));
});

test('without heroes nothing is waited for; a floor that is still unknown is', () => {
  Object.assign(field, { heroes: [], enemies: 3 });
  pass(1000);
  expect(timer.pending).toBe(0);

  Object.assign(field, { heroes: [7], enemies: 0 });
  fight.restart();
  // Covers the muster at 1000 ms and the retry 3000 ms later, both without enemies; the heroes are
  // held back until there are some.
  pass(4000);
  expect(fight.heroes).toEqual([]);
  field.enemies = 1;
  fight.hurry();
  // Enough for the entrance of 1300 ms, too short for the hit 346 ms after the strike.
  pass(1400);
  expect(seen).toEqual(['1→1']);
});

test('a stopped fight sets no timer and goes on with the blow that was broken off', () => {
  Object.assign(field, { heroes: [7, 7], enemies: 2 });
  // Stops between strike and hit, so the second enemy has not fallen yet and is struck again:
  // "2→2" twice, but its "-7" once.
  while (!seen.includes('2→2')) pass(20);
  fight.isRunning = false;
  expect(timer.pending).toBe(0);
  fight.isRunning = true;
  pass(2000);
  expect(seen).toEqual(['1→1', '-7', '2→2', '2→2', '-7', 'won']);
});
