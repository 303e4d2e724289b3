import { numbered, table } from '../table';

interface Food {
  name: string;
  info: string;
  quality: number;
  head_icon: string;
}

const foods: [name: string, icon: string][] = [
  ['馒头', 'bread'],
  ['白米饭', 'bowl-of-rice'],
  ['烤鱼', 'fish-cooked'],
  ['叫花鸡', 'roast-chicken'],
  ['杜康酒', 'jug'],
  ['八珍宴', 'hot-meal'],
  ['蟠桃', 'peach'],
];

/** Gifts that heroes like to be given. */
export default table<Food>(
  numbered(18001, foods, ([name, head_icon], index) => ({
    name,
    head_icon,
    quality: index + 1,
    info: `赠予武将，好感度+${[5, 10, 20, 50, 100, 200, 500][index]!}。`,
  })),
);
