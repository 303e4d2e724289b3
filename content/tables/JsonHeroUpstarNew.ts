import { amount } from '../items';
import { eachQuality, rows, table, type Quality } from '../table';

type Star = Record<`cons_${Quality}`, string> &
  Record<`card_cost_${Quality}`, string> & {
    /** What the player's own hero takes; other heroes take that of their quality and copies of themselves. */
    role_cons: string;
    cons_hero_num: number;
  };

const HIGHEST = 12;

/** What the step to the next star costs, by the stars that a hero has. */
export default table<Star>(
  rows(0, HIGHEST, (star) => ({
    role_cons: amount('item', 12072, (star + 1) * 10),
    cons_hero_num: 1 + Math.floor(star / 4),
    ...eachQuality('cons', (quality) => amount('item', star < 6 ? 12072 : 12073, (star + 1) * quality)),
    ...eachQuality('card_cost', () => ''),
  })),
);
