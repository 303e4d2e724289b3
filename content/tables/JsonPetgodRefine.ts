import { amount, list, silver } from '../items';
import { eachQuality, rows, table, type Quality } from '../table';

type Step = Record<`cons_${Quality}`, string>;

/** What the step to the next refinement costs, by the mount's quality. */
export default table<Step>(
  rows(0, 30, (level) =>
    eachQuality('cons', (quality) =>
      list(
        amount('item', 19040, (level + 1) * quality * 2),
        amount('resource', silver, (level + 1) * quality * 5000),
      ),
    ),
  ),
);
