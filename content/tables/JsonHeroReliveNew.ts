import { gearStats } from '#data/gearStats';
import { amount, breakthroughPill } from '../items';
import { eachQuality, levelsOf, type Quality } from '../table';

type Step = Record<`cons_${Quality}`, number> &
  Record<`attr_wake_${Quality}`, string> & {
    id: string;
    /** Pills that the player's own hero takes; other heroes take those of their quality and other heroes. */
    role_cons: number;
    cons_hero_num: number;
    /** What heroes of quality 7 take as well, "kind,id,count"; empty for nothing. */
    cons_item_7: string;
    /** A talent that awakes with this level, and the attribute that it brings; empty for none. */
    wake_name: string;
  };

const HIGHEST = 40;
const MOST_HEROES = 3;
const LEVELS_A_TALENT = 5;
/** From here on red heroes take more than others. */
const RED_FROM = 20;

const talents: [name: string, attribute: number][] = [
  ['勇冠三军', gearStats.attack],
  ['铜墙铁壁', gearStats.pdef],
  ['处变不惊', gearStats.mdef],
  ['老当益壮', gearStats.hp],
  ['万夫莫敌', gearStats.attack],
  ['名垂青史', gearStats.hp],
  ['坚不可摧', gearStats.pdef],
  ['威震天下', gearStats.attack],
];

/** Advancing a hero, by hero type and level. */
export default levelsOf<Step>([1, 2], 0, HIGHEST, (type, level) => {
  const [wake_name, attribute = 0] = (level % LEVELS_A_TALENT === 0 &&
    talents[level / LEVELS_A_TALENT - 1]) || [''];
  const size = level * (attribute === gearStats.hp ? 20 : 2);
  return {
    id: `${type}_${level}`,
    role_cons: (level + 1) * 5 + Math.max(level - RED_FROM, 0) * 30,
    cons_hero_num: Math.min(Math.floor(level / 5), MOST_HEROES),
    cons_item_7: level >= RED_FROM ? amount('item', breakthroughPill, level - RED_FROM + 5) : '',
    wake_name,
    ...eachQuality('attr_wake', (quality) => (wake_name ? `${attribute},${size * quality}` : '')),
    ...eachQuality('cons', (quality) => (level + 1) * quality * 2),
  };
});
