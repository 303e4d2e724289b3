import { Fusible } from '#data/fusion';
import { inSilver } from '../items';
import { numbered, table } from '../table';

interface Fusion {
  /** What is fused, as requests name it, and its quality. */
  type: number;
  before_num: number;
  cost: string;
}

const steps = Object.values(Fusible).flatMap((type) =>
  [1, 2, 3, 4, 5].map((quality) => [type, quality] as const),
);

/** What it costs to make one better thing of five. */
export default table<Fusion>(
  numbered(1, steps, ([type, before_num]) => ({
    type,
    before_num,
    cost: inSilver(1000 * before_num ** 2),
  })),
);
