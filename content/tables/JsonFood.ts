/*
 * Turns a short list of gifts into rows, writing the favour into each description too.
 */
import { numbered, table } from '../table';

interface Food {
  name: string;
  info: string;
  quality: number;
  head_icon: string;
  /** The favour that it wins. */
  award_gifts: number;
}

/**
 * Order matters: quality is the place in this list, 1 for the first and 7 for the last, so
 * inserting one shifts those after it.
 */
const foods: [name: string, icon: string, favour: number][] = [
  ['馒头', 'bread', 5],
  ['白米饭', 'bowl-of-rice', 10],
  ['烤鱼', 'fish-cooked', 20],
  ['叫花鸡', 'roast-chicken', 50],
  ['杜康酒', 'jug', 100],
  ['八珍宴', 'hot-meal', 200],
  ['蟠桃', 'peach', 500],
];

/** Gifts that heroes like to be given. */
export default table<Food>(
  numbered(18001, foods, ([name, head_icon, award_gifts], index) => ({
    name,
    head_icon,
    quality: index + 1,
    award_gifts,
    info: `赠予武将，好感度+${award_gifts}。`,
  })),
);
