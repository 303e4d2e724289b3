import type { HeroValue } from '#data/messages/hero';
import { store } from '#managers/data/store';

type Stats = Pick<HeroValue, 'hp' | 'pattack' | 'pdef' | 'mdef'>;

export const HeroHelper = {
  /** How strong a hero is, to compare it with others. */
  GetAbilityNum: ({ hp = 0, pattack = 0, pdef = 0, mdef = 0 }: Partial<Stats> = {}): number =>
    Math.floor(hp / 10) + pattack / 2 + Math.floor((pdef + mdef) / 2),

  /** The quality that a sum of base values stands for, 2 to 8. */
  GetHeroQualityByValue: (sum: number): number => Math.min(Math.max(Math.floor(sum / 100) + 1, 2), 8),

  /** The quality that a number of stars stands for. */
  GetHeroQuity: (stars: number): number => (stars >= 1 ? Math.min(stars, 7) : 0),

  /** How many heroes the player may send into a fight. */
  GetCanUpHeroNum: (): number => 2 + [5, 10, 20, 30].filter((level) => store.userValue.level >= level).length,

  /** The player level that opens a position of the line-up, counted from 1. */
  GetUpTeamNum: (position: number): number => (position >= 3 && position <= 6 ? 1 : 0),
};
