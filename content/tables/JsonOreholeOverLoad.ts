import { numbered, table } from '../table';

interface Weariness {
  /** Who has held a mine for more seconds than these … */
  hold_time: number;
  /** … has lost this part of their strength. */
  loss: number;
}

const HOUR = 3600;

/** The longer somebody holds a mine, the easier it is to take. */
export default table<Weariness>(
  numbered(1, [2, 4, 6, 8, 10, 12, 16, 20, 24], (hours, index) => ({
    hold_time: hours * HOUR,
    loss: (index + 1) * 0.05,
  })),
);
