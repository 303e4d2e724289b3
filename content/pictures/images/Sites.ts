import { altar, mine, vein } from '../kit/sites';
import { numbered } from '../picture';

/** What players build, hold and raid, from the smallest to the largest. */
export default {
  ...numbered('altar_', [1, 2, 3, 4], altar),
  ...numbered('vein_', [1, 2, 3, 4], vein),
  /** By the quality of what is mined. */
  ...numbered('mine_', [2, 3, 4, 5, 6, 7], mine),
};
