import type { HeroValue } from '#data/messages/hero';

type Stats = Pick<HeroValue, 'hp' | 'pattack' | 'pdef' | 'mdef'>;

export const HeroHelper = {
  /** How strong a hero is, to compare it with others. */
  GetAbilityNum: ({ hp = 0, pattack = 0, pdef = 0, mdef = 0 }: Partial<Stats> = {}): number =>
    Math.floor(hp / 10) + pattack / 2 + Math.floor((pdef + mdef) / 2),

  /** The quality that a sum of base values stands for, 2 to 8. */
  GetHeroQualityByValue: (sum: number): number => Math.min(Math.max(Math.floor(sum / 100) + 1, 2), 8),

  /** The player level that opens a position of the line-up, counted from 1. */
  GetUpTeamNum: (position: number): number => (position >= 3 && position <= 6 ? 1 : 0),
};
