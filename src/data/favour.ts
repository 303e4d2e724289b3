import { heroStats, risingStats } from './heroStats';

/** What a level of favour brings: an attribute of JsonNumericCell, and the experience that the level takes. */
interface FavourLevel {
  level: number;
  attrId: number;
  value: number;
  maxExp: number;
}

const LEVELS = 100;

/** Gifts win every hero's favour in the same way. */
export const favourLevels: readonly FavourLevel[] = Array.from({ length: LEVELS }, (_, index) => {
  const attrId = risingStats[index % risingStats.length]!;
  const round = Math.floor(index / risingStats.length) + 1;
  return {
    level: index + 1,
    attrId,
    value: round * (attrId === heroStats.hp ? 50 : 5),
    maxExp: (index + 1) * 20,
  };
});

/** What one gold buys of the experience that is missing to the next level. */
export const FAVOUR_FOR_GOLD = 7;
