import { advancePill, amount } from '../items';
import { levelsOf } from '../table';

interface Step {
  /** The advance level that it takes. */
  need_relive_level: number;
  /** Its cost; the second counts when the first is empty. */
  relife_cons: string;
  relife_up_cons: string;
}

/** A hero's rebirth, by hero type and step. */
export default levelsOf<Step>([1, 2], 0, 10, (_, step) => ({
  need_relive_level: 10 + step * 2,
  relife_cons: amount('item', advancePill, (step + 1) * 100),
  relife_up_cons: '',
}));
