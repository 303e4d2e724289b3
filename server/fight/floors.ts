import { FLOORS_A_PLACE, placeOf } from '#content/floors';
import { FLOOR_BASE } from '#data/floors';
import { type Hero, heroes, identities } from '#content/heroes';
import { plainRates, type Rates } from '../belongings/heroes';
import { boosted, enemies, type LineUp, powerOfLineUp, weakened } from './lineUps';

/** From which floor on so many heroes defend, and of which quality they are. */
const counts = [1, 2, 6, 11, 15, 20];
const qualities: readonly [floor: number, quality: number][] = [
  [1, 2],
  [11, 3],
  [41, 4],
  [81, 5],
  [121, 6],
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
 * By how much the defenders of later floors harm more and are spared, in hundredths of a percent. Players have heroes by then
 * whose skills do more than their power tells: so it is the side that shows more power that wins.
 */
const PRACTICE = { from: 40, to: 120, rate: 800 };

function ratesAt(floor: number): Rates {
  const { from, to, rate } = PRACTICE;
  const practice = Math.round((rate * Math.min(Math.max(floor - from, 0), to - from)) / (to - from));
  return { ...plainRates, blockRate: practice, resistblockRate: practice };
}

/**
 * The strength that defenders show; between these floors it rises evenly. It follows that of players who don't pay: the first
 * ten floors give way to a single hero, the next forty are for the first day, a hundred more for the first week, and after
 * that there are some each day or two for longer than six weeks. `npm run week` tells how far they get.
 */
const strengths: readonly [floor: number, power: number][] = [
  [1, 70],
  [10, 160],
  [20, 850],
  [30, 2600],
  [50, 20_000],
  [70, 40_000],
  [90, 59_000],
  [130, 98_000],
  [165, 155_000],
  [300, 550_000],
];
/** The lord of a place, who holds its last floor, is as strong as who comes so many floors later. */
const LORD = 1;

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
  const [, quality] = qualities.findLast(([from]) => from <= number)!;
  const level = 1 + Math.floor((number - 1) / FLOORS_A_LEVEL);
  // Neighbouring floors show different faces.
  const chosen = roles.slice(0, count).map((role, index) => {
    const able = famous.filter((hero) => hero.role === role && hero.quality === quality);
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
  const { heroes: fitted, ...leader } = weakened(defenders, power / powerOfLineUp(defenders));
  return { ...leader, heroes: fitted.map((hero) => ({ ...hero, rates: ratesAt(number) })) };
}
