import { heroes } from './heroes';

/** Each maze is held by a famous hero, whose guards are as strong as those of an idle floor. */
const held: readonly [name: string, lord: number, floor: number][] = [
  ['黄巾地宫', 10277, 46],
  ['淮南迷沼', 10283, 53],
  ['长安秘库', 10274, 58],
  ['铜雀暗道', 10208, 64],
  ['虎牢石阵', 10232, 72],
  ['八阵图', 10253, 82],
];

export const mazes = held.map(([name, id, floor], index) => ({
  ...{ number: index + 1, name, floor },
  lord: heroes.find((hero) => hero.id === id)!,
}));
