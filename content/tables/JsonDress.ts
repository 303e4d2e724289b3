/*
 * Gives each look a row under its own key, with `character_` and that key as picture.
 */
import { looks } from '../looks';
import { table } from '../table';

interface Dress {
  /** Picture of the head. */
  head_icon: string;
}

export default table<Dress>(
  Object.fromEntries(looks.map((look) => [look, { head_icon: `character_${look}` }])),
);
