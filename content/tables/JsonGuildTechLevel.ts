import { heroStats } from '#data/heroStats';
import { amount } from '../items';
import { levelsOf } from '../table';

interface TechnologyLevel {
  /** What the step to the next level takes; nothing at the last one. */
  cost: string;
  /** What this level gives every hero, as "attribute,value". */
  attr: string;
}

const HIGHEST = 10;
const CONTRIBUTION = 99908;

/** What each technology raises, and by how much a level. */
const gains = [
  [heroStats.pattack, 30],
  [heroStats.hp, 300],
  [heroStats.pdef, 24],
  [heroStats.mdef, 24],
] as const;

/** The levels of a guild's technology, by its number and the level. */
export default levelsOf<TechnologyLevel>([1, 2, 3, 4], 0, HIGHEST, (id, level) => {
  const [attribute, gain] = gains[id - 1]!;
  return {
    cost: level < HIGHEST ? amount('resource', CONTRIBUTION, (level + 1) * 60) : '',
    attr: `${attribute},${gain * level}`,
  };
});
