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
