import { FLOORS_A_PLACE, placeOf } from '#content/floors';
import { FLOOR_BASE } from '#data/floors';
import { type Hero, heroes, identities } from '#content/heroes';
import { boosted, enemies, type LineUp, powerOfLineUp, weakened } from './lineUps';

/** From which floor on so many heroes defend, and of which qualities they are. */
const counts = [1, 2, 6, 20, 26, 32];
const qualities: readonly [floor: number, worst: number, best: number][] = [
  [1, 2, 2],
  [11, 3, 3],
  [41, 4, 4],
  [81, 5, 5],
  [121, 6, 6],
  [161, 6, 7],
];
/** The same on all floors, so that none is harder than it looks; healers would let fights go on for ever. */
const roles: readonly Hero['role'][] = ['武', '盾', '谋', '武', '盾', '谋'];

/** The heroes of new players defend nothing. */
const famous = heroes.filter((hero) => !identities.includes(hero));

const FLOORS_A_LEVEL = 6;
/** What the second and third difficulty add. */
const HARDER = 0.5;
/** Defenders strike harder than they endure, so that fights are decided after some six rounds. */
const FIERCE = 2;

/**
 * The strength that defenders show; between these floors it rises evenly. It follows that of players who don't pay: the first
 * ten floors give way to a single hero, the next forty are for the first day, forty more for the first week. `npm run week`
 * tells how far they get.
 */
const strengths: readonly [floor: number, power: number][] = [
  [1, 70],
  [10, 160],
  [20, 750],
  [30, 2600],
  [50, 20_000],
  [70, 42_000],
  [90, 68_000],
  [130, 105_000],
  [200, 230_000],
];
/** The lord of a place, who holds its last floor, is as strong as those who come so many floors later. */
const LORD = 2;

type Span = [(typeof strengths)[number], (typeof strengths)[number]];

function powerAt(floor: number): number {
  const last = strengths.findLastIndex(([reached]) => reached <= floor);
  const [[from, weak], [to, strong]] = strengths.slice(Math.min(last, strengths.length - 2)) as Span;
  return weak * (strong / weak) ** ((floor - from) / (to - from));
}

export const isLordsFloor = (floor: number): boolean => (floor - FLOOR_BASE) % FLOORS_A_PLACE === 0;

/** Who defends an idle floor, a row of JsonHangup. */
export function floorLineUp(floor: number, difficulty = 1): LineUp {
  const number = floor - FLOOR_BASE;
  const count = counts.filter((from) => from <= number).length;
  const [, worst, best] = qualities.findLast(([from]) => from <= number)!;
  const fitting = famous.filter(({ quality }) => quality >= worst && quality <= best);
  const level = 1 + Math.floor((number - 1) / FLOORS_A_LEVEL);
  // Neighbouring floors show different faces.
  const chosen = roles.slice(0, count).map((role, index) => {
    const able = fitting.filter((hero) => hero.role === role);
    return able[(number * 2 + Number(index >= 3)) % able.length]!;
  });
  const defenders = boosted(
    enemies(
      `${placeOf(number)[0]}守将`,
      chosen.map(({ id }) => ({ id, level })),
    ),
    FIERCE,
  );
  const power = powerAt(number + (isLordsFloor(floor) ? LORD : 0)) * (1 + (difficulty - 1) * HARDER);
  return weakened(defenders, power / powerOfLineUp(defenders));
}
