import { advancePill, amount, breakthroughPill, inSilver } from '../items';
import { table } from '../table';

interface Breakthrough {
  cost_1: string;
  cost_2: string;
  cost_3: string;
  cost_4: string;
  cost_5: string;
  /** How many others of the same hero are used up. */
  cost_6: number;
}

/** What raises a hero to the next quality; handed in one by one. */
export default table<Breakthrough>({
  1: {
    cost_1: amount('item', breakthroughPill, 100),
    cost_2: amount('item', advancePill, 80),
    cost_3: amount('item', 12073, 50),
    cost_4: amount('item', 12094, 50),
    cost_5: inSilver(500_000),
    cost_6: 2,
  },
});
