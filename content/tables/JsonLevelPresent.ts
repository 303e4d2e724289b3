import { amount, inSilver, inSouls, list, recruitOrder } from '../items';
import { rows, table } from '../table';
import { HIGHEST_LEVEL } from './JsonHerosLevelup';

/** A recruit may come every so many levels. */
const RECRUITS_APART = 5;

/** What players get on reaching a level: a little of what they use up the same day. */
export default table<{ reward: string }>(
  rows(2, HIGHEST_LEVEL, (level) => ({
    reward: list(
      inSilver(1000 * level),
      inSouls(20 * level),
      ...(level % RECRUITS_APART === 0 ? [amount('item', recruitOrder)] : []),
    ),
  })),
);
