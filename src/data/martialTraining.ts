import { gearStats } from './gearStats';

export const HIGHEST_LEVEL = 627;

/** What every level takes. */
export const LEVEL_SILVER = 1000;

const turns = [`${gearStats.hp},50`, `${gearStats.attack},5`, `${gearStats.pdef},5`, `${gearStats.mdef},5`];

/** What a level adds to every hero, as "attribute,value". */
export const gainOf = (level: number): string => turns[(level - 1) % turns.length]!;
