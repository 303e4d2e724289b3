import { altar, vein } from '../kit/sites';
import { numbered } from '../picture';

/** What players build and raid, from the smallest to the largest. */
export default {
  ...numbered('altar_', [1, 2, 3, 4], altar),
  ...numbered('vein_', [1, 2, 3, 4], vein),
};
