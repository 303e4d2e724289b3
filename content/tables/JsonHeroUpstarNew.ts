import { gearStats } from '#data/gearStats';
import { amount, heroDouble } from '../items';
import { raising } from '../growth';
import { eachQuality, rows, table, type Quality } from '../table';

type Star = Record<`attr_${Quality}` | `attr_extra_${Quality}`, string> &
  Record<`cons_${Quality}`, string> &
  Record<`card_cost_${Quality}`, string> & {
    /** What the player's own hero takes; other heroes take that of their quality and copies of themselves. */
    role_cons: string;
    cons_hero_num: number;
    /** The wide way to the next star: copies, any heroes, heroes of the same side, and an item. */
    next_star: number;
    own_star: number;
    own_num: number;
    cost3: number;
    cost4: number;
    res: string;
    /** What stands at the highest star in place of a next one. */
    qualifName: string;
  };

const HIGHEST = 12;
/** Every third star brings something more, which stays. */
const EXTRA = 3;
/** From this quality on, copies are so rare that something else may stand for them. */
const RARE = 5;

const copiesFor = (star: number): number => 1 + Math.floor(star / 4);

/** What heroes have with their stars, and what the next one costs. */
export default table<Star>(
  rows(0, HIGHEST, (star) => ({
    ...eachQuality('attr', (quality) => raising(star ** 2 * quality * 3)),
    ...eachQuality('attr_extra', (quality) =>
      star > 0 && star % EXTRA === 0 ? `${gearStats.attack},${star * quality * 10}` : '',
    ),
    role_cons: amount('item', 12072, (star + 1) * 10),
    cons_hero_num: copiesFor(star),
    ...eachQuality('cons', (quality) => amount('item', star < 6 ? 12072 : 12073, (star + 1) * quality)),
    ...eachQuality('card_cost', (quality) =>
      quality >= RARE ? amount('item', heroDouble, copiesFor(star)) : '',
    ),
    next_star: star < HIGHEST ? star + 1 : 0,
    own_star: 0,
    own_num: star < HIGHEST / 2 ? 0 : 1,
    cost3: 2 + Math.floor(star / 4),
    cost4: 1 + Math.floor(star / 6),
    res: amount('item', 12073, (star + 1) * 5),
    qualifName: '已达最高星级',
  })),
);
