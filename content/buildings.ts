import { amount, provisions } from './items';

export const HIGHEST_BUILDING = 10;

/** The upgrade from a level to the next one. The rows of the highest level ask for what nobody has. */
export interface Upgrade {
  cons: string;
  /** Seconds. */
  cd: number;
  /** The hall's level. */
  need_main_level: number;
}

const MINUTE = 60;

/** `weight` makes a building dearer and slower to build than others. */
export const upgradeFrom = (level: number, weight = 1): Upgrade => ({
  cons: amount('resource', provisions, 100 * weight * level ** 2),
  cd: MINUTE * weight * level ** 2,
  need_main_level: level < HIGHEST_BUILDING ? level : HIGHEST_BUILDING + 1,
});

/** Items that shorten an upgrade, by 30, 60 and 120 minutes. */
export const haste = [12221, 12222, 12223] as const;
