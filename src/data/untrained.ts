import type { HeroInfo } from './messages/hero';

type Grown = Pick<HeroInfo, 'intimacyLevel' | 'heroValue'>;

/**
 * Whether nothing was put into a hero yet, who began with so many stars. Only such heroes can be used up, exchanged or
 * changed into others: the screens offer them, and the server takes nobody else.
 */
export const isUntrained = ({ intimacyLevel, heroValue: hero }: Grown, firstStars: number): boolean =>
  hero !== undefined &&
  hero.level <= 1 &&
  hero.reliveLevel + hero.strength + intimacyLevel === 0 &&
  hero.qualifications <= firstStars;

interface Piece {
  heroPid: number;
  level: number;
  refineLevel?: number;
  star?: number;
  trans?: number;
  enchant?: number;
  /** Levels of its gems, joined by ",". */
  gemstone?: string;
}

/** The same for a piece of gear of any kind, which nobody wears either. */
export function isUnusedPiece(piece: Piece): boolean {
  const { heroPid, level, refineLevel = 0, star = 0, trans = 0, enchant = 0, gemstone = '' } = piece;
  return heroPid <= 0 && level <= 1 && refineLevel + star + trans + enchant === 0 && !/[1-9]/.test(gemstone);
}
