import { heroes } from '../heroes';
import { table } from '../table';

interface HeroFragment {
  frag_name: string;
  /** The quality in whose colour it is shown. */
  star: number;
  /** Pieces that make the hero. */
  need_num: number;
}

/** Pieces of heroes, under the hero's id. */
export default table<HeroFragment>(
  Object.fromEntries(
    heroes.map(({ id, name, quality }) => [
      id,
      { frag_name: `${name}碎片`, star: quality, need_num: quality * 10 },
    ]),
  ),
);
