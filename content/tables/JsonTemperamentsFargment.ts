/*
 * Makes one kind of page for each entry of `tactics`, numbered from 13501; its place in that list
 * also sets the quality.
 */
import { numbered, table } from '../table';
import { tactics } from '../tactics';

interface FormationFragment {
  name: string;
  fargment_dec: string;
  quality: number;
  fargment_pic: string;
}

/** Pages of books on battle formations. */
export default table<FormationFragment>(
  numbered(13501, tactics, (name, index) => ({
    name: `${name}残页`,
    fargment_dec: `集齐后可领悟${name}。`,
    quality: index + 1,
    fargment_pic: 'secret-book',
  })),
);
