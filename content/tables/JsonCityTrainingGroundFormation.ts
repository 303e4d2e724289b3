import { gearStats } from '#data/gearStats';
import { numbered, table } from '../table';

interface Formation {
  name: string;
  quality: number;
  /** How many floors have to be won before it can be learnt. */
  open: number;
  /** The scroll that its levels take. */
  itemid: number;
  /** What each level gives the team, "attribute,value|…", and what it gives only while the team fights in it. */
  add_attr: string;
  up_attr: string;
}

const FIRST = 19201;
const FIRST_SCROLL = 19211;
/** A point of attack or defence is worth ten of life. */
const LIFE = 10;

const { attack, pdef, mdef, hp } = gearStats;

/** Each with the floors it takes and what it is best at. */
const formations = [
  ['玄武阵', 5, [pdef, mdef]],
  ['凤凰阵', 15, [mdef, hp]],
  ['白虎阵', 30, [attack, pdef]],
  ['青龙阵', 45, [attack, hp]],
  ['麒麟阵', 60, [pdef, hp]],
  ['风扬阵', 80, [attack, mdef]],
  ['地载阵', 110, [hp, pdef]],
  ['天覆阵', 170, [attack, hp]],
] as const;

const raised = (attributes: readonly number[], size: number): string =>
  attributes.map((id) => `${id},${id === hp ? size * LIFE : size}`).join('|');

/** What the formation ground teaches. */
export default table<Formation>(
  numbered(FIRST, formations, ([name, open, best], index) => {
    const quality = 3 + Math.floor(index / 2);
    const size = Math.round(quality ** 2 / 3);
    return {
      name,
      quality,
      open,
      itemid: FIRST_SCROLL + index,
      add_attr: raised([attack, pdef, mdef, hp], size),
      up_attr: raised(best, size * 5),
    };
  }),
);
