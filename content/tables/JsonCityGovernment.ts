import { HIGHEST_BUILDING, type Upgrade, upgradeFrom } from '../buildings';
import { rows } from '../table';
import { HIGHEST_LEVEL } from './JsonHerosLevelup';

/** The player's levels from which on the hall can rise further. */
const playerLevels = [1, 5, 9, 13, 18, 24, 31, 39, 48, HIGHEST_LEVEL + 1];

export default rows<Omit<Upgrade, 'need_main_level'> & { need_role_level: number }>(
  1,
  HIGHEST_BUILDING,
  (level) => {
    const { cons, cd } = upgradeFrom(level, 2);
    return { cons, cd, need_role_level: playerLevels[level - 1]! };
  },
);
