import { HIGHEST_BUILDING, type Upgrade, upgradeFrom } from '../buildings';
import { amount, provisions } from '../items';
import { levelsOf } from '../table';

export interface House extends Upgrade {
  /** What the people bring every minute. */
  reward: string;
  /** The player's level from which on somebody lives there. */
  need_role_level: number;
}

/** When each of the houses is built. */
const openFrom = [1, 6, 14, 22];

/** By house and level. */
export default levelsOf<House>([1, 2, 3, 4], 1, HIGHEST_BUILDING, (house, level) => ({
  ...upgradeFrom(level),
  reward: amount('resource', provisions, 10 * house + 15 * level),
  need_role_level: openFrom[house - 1]!,
}));
