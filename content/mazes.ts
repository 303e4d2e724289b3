import { heroes } from './heroes';

/** Each maze is held by a famous hero, whose guards are as strong as those of an idle floor. */
const held: readonly [name: string, lord: number, floor: number][] = [
  ['黄巾地宫', 10277, 60],
  ['淮南迷沼', 10283, 72],
  ['长安秘库', 10274, 85],
  ['铜雀暗道', 10208, 100],
  ['虎牢石阵', 10232, 120],
  ['八阵图', 10253, 145],
  ['潼关天险', 10169, 165],
  ['落凤坡', 10214, 185],
  ['定军密林', 10178, 205],
  ['赤壁水寨', 10256, 230],
  ['麦城雪径', 10247, 255],
  ['五丈原星阵', 10250, 285],
];

export const mazes = held.map(([name, id, floor], index) => ({
  number: index + 1,
  name,
  floor,
  lord: heroes.find((hero) => hero.id === id)!,
}));
