import { rows, table } from '../table';

interface Step {
  /** Pieces of the same artifact that the next star takes. */
  cons_num: number;
}

export default table<Step>(rows(0, 5, (star) => ({ cons_num: star + 1 })));
