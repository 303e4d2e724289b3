import { amount, inGold, list, recruitOrder } from '../items';
import { looks, type Look } from '../looks';
import { numbered, table } from '../table';

/** An official rank, with its name for each look of a player. */
type Rank = Record<`name_${Look}`, string> & {
  quality: number;
  /** Rows of JsonTargetTask that the next rank takes. */
  task1: number;
  task2: number;
  task3: number;
  task4: number;
  /** What a player gets on reaching it. */
  reward: string;
};

const names = [
  '布衣',
  '亭长',
  '县尉',
  '县令',
  '郡丞',
  '太守',
  '州牧',
  '将军',
  '三公',
  '丞相',
  '诸侯王',
  '天子',
];

export default table<Rank>(
  numbered(1, names, (name, index) => ({
    quality: Math.min(7, 1 + Math.floor((index + 1) / 2)),
    task1: index * 4 + 1,
    task2: index * 4 + 2,
    task3: index * 4 + 3,
    task4: index * 4 + 4,
    reward: index ? list(inGold(30 * (index + 1)), amount('item', recruitOrder, 1)) : '',
    ...(Object.fromEntries(looks.map((look) => [`name_${look}`, name])) as Record<`name_${Look}`, string>),
  })),
);
