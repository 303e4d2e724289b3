import { FLOORS_A_PLACE, placeOf } from '#content/floors';
import { FLOOR_BASE } from '#data/floors';
import { heroes } from '#content/heroes';
import { enemies, type LineUp } from './lineUps';

/** From which floor on so many heroes defend, and of which quality they are. */
const counts = [1, 2, 6, 20, 60, 100];
const qualities: readonly [floor: number, quality: number][] = [
  [1, 2],
  [11, 3],
  [41, 4],
  [81, 5],
  [121, 6],
  [161, 7],
];

const FLOORS_A_LEVEL = 6;
/** The last floor of a place is held by its lord. */
const LORD = 1.25;
/** What the second and third difficulty add. */
const HARDER = 0.5;
/** New players have one hero, who may be a healer: the first floors give way to anybody. The very first has one defender. */
const easeOf = (floor: number): number => (floor === 1 ? 1 : Math.min(0.4 + 0.03 * floor, 1));

/** Between these floors players come to wear more than levels give them. Their enemies keep up with it. */
const EQUIPPED = { from: 22, to: 60 };
const gearOf = (floor: number): number =>
  1.1 ** (Math.min(Math.max(floor, EQUIPPED.from), EQUIPPED.to) - EQUIPPED.from);

export const isLordsFloor = (floor: number): boolean => (floor - FLOOR_BASE) % FLOORS_A_PLACE === 0;

/** Who defends an idle floor, a row of JsonHangup. */
export function floorLineUp(floor: number, difficulty = 1): LineUp {
  const number = floor - FLOOR_BASE;
  const count = counts.filter((from) => from <= number).length;
  const [, quality] = qualities.findLast(([from]) => from <= number)!;
  const fitting = heroes.filter((hero) => hero.quality === quality);
  const level = 1 + Math.floor((number - 1) / FLOORS_A_LEVEL);
  // Neighbouring floors show different faces.
  const chosen = Array.from({ length: count }, (_, index) => fitting[(number * 5 + index) % fitting.length]!);
  const strength =
    easeOf(number) * gearOf(number) * (isLordsFloor(floor) ? LORD : 1) * (1 + (difficulty - 1) * HARDER);
  return enemies(
    `${placeOf(number)[0]}守将`,
    chosen.map(({ id }) => ({ id, level })),
    strength,
  );
}
