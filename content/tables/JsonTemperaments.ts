import { gearStats } from '#data/gearStats';
import { numbered, rows, table } from '../table';
import { tactics } from '../tactics';
import fragments from './JsonTemperamentsFargment';

interface Tactic {
  name: string;
  quality: number;
  /** The level of the player that the tactic takes, and the level up to which it lets all tactics rise. */
  open_lv: number;
  /** The tactic that has to be exhausted before; 0 for none. */
  open_limit: number;
  /** Pages of its book, and how many of them teach it. */
  fragment_id: number;
  fragment_nums: number;
  /** What it brings from which level on, "level:attribute,value" joined by "|". */
  formation_att: string;
}

const STEP = 10;
const attributes = Object.values(gearStats);

/** Each level raises another attribute. */
function gain(quality: number, level: number): string {
  const attribute = attributes[level % attributes.length]!;
  const size = 15 + quality * 3 + Math.floor(level / 5);
  return `${level}:${attribute},${attribute === gearStats.hp ? size * 10 : size}`;
}

/** Battle formations, from a plain row on; the ids are numbered like their pages. */
export default table<Tactic>(
  numbered(1, Object.values(fragments), ({ id, quality }, index) => ({
    name: tactics[index]!,
    quality,
    open_lv: quality * STEP,
    open_limit: index,
    fragment_id: id,
    fragment_nums: quality * STEP,
    formation_att: Object.values(rows(1, quality * STEP, (level) => gain(quality, level))).join('|'),
  })),
);
