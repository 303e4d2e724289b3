import { rows, table } from '../table';

interface HeroLevel {
  /** The rank that heroes and players of this level bear, in the colour of a quality. */
  name: string;
  color: number;
}

const ranks = [
  '平民',
  '乡勇',
  '伍长',
  '什长',
  '屯长',
  '军侯',
  '司马',
  '校尉',
  '都尉',
  '中郎将',
  '偏将军',
  '裨将军',
  '前将军',
  '车骑将军',
  '骠骑将军',
  '大将军',
  '大司马',
  '诸侯',
  '一方霸主',
  '天下共主',
];

export const HIGHEST_LEVEL = 200;

export default table<HeroLevel>(
  rows(1, HIGHEST_LEVEL, (level) => {
    const rank = Math.ceil((level / HIGHEST_LEVEL) * ranks.length) - 1;
    return { name: ranks[rank]!, color: Math.min(7, 1 + Math.floor(rank / 3)) };
  }),
);
