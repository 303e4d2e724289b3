import { amount, list, silver } from '../items';
import { eachQuality, rows, table, type Quality } from '../table';

type Step = Record<`cons_${Quality}`, string> & {
  /** How often the mount can be trained at this level. */
  trans_num: number;
};

/** What the step to the next level costs, by the mount's quality. */
export default table<Step>(
  rows(0, 100, (level) => ({
    trans_num: (level + 1) * 5,
    ...eachQuality('cons', (quality) =>
      list(
        amount('item', 19040, (level + 1) * quality),
        amount('resource', silver, (level + 1) * quality * 1000),
      ),
    ),
  })),
);
