import { heroStats, risingStats } from '#data/heroStats';
import { eachQuality, type Quality, rows, table } from '../table';

type HeroLevel = Record<`cus_${Quality}`, number> & {
  /** The rank that heroes and players of this level bear, in the colour of a quality. */
  name: string;
  color: number;
  /** Hero souls that the next level takes: 0 at the top; the columns by quality say how many. */
  role_cus: number;
  /** Percent of them that come back when the level-up fails. */
  fail_back: number;
  /** The seal that makes it more likely. */
  use_itemid: number;
  /** What heroes gain on reaching the level, "attribute,value"; empty for nothing. */
  attr: string;
  /** 1 when the player's own hero celebrates it. */
  is_anim: number;
};

const ranks = [
  '平民',
  '乡勇',
  '什长',
  '军侯',
  '校尉',
  '中郎将',
  '偏将军',
  '牙门将军',
  '后将军',
  '左将军',
  '右将军',
  '前将军',
  '卫将军',
  '车骑将军',
  '骠骑将军',
  '大将军',
  '大司马',
  '诸侯',
  '一方霸主',
  '天下共主',
];

export const HIGHEST_LEVEL = 200;

const SEAL = 12078;

/** With every rank life, the attacks and the defences rise in turns. */
function gain(level: number): string {
  if (level === 1 || level % 10 !== 1) return '';
  const attribute = risingStats[((level - 1) / 10 - 1) % risingStats.length]!;
  return `${attribute},${level * (attribute === heroStats.hp ? 10 : 1)}`;
}

/** Levels grow dear as more souls come in: those of a day raise the team, and what is left those who support it. */
const soulsFor = (level: number): number => Math.round(level * 7 * (1 + (level / 30) ** 2));

export default table<HeroLevel>(
  rows(1, HIGHEST_LEVEL, (level) => {
    const rank = Math.ceil((level / HIGHEST_LEVEL) * ranks.length) - 1;
    const souls = (quality: number): number => (level < HIGHEST_LEVEL ? soulsFor(level) * (quality + 1) : 0);
    return {
      name: ranks[rank]!,
      color: Math.min(7, 1 + Math.floor(rank / 3)),
      ...eachQuality('cus', souls),
      role_cus: souls(5),
      fail_back: 50,
      use_itemid: SEAL,
      attr: gain(level),
      is_anim: Number(level > 1 && level % 10 === 1),
    };
  }),
);
