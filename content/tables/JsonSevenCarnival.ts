import { amount, list } from '../items';
import { numbered, table } from '../table';

interface Day {
  day: number;
  /** The set of rows that a server plays. */
  minor_type: number;
  /** The achievements of the day's two reward sets. */
  id3: number;
  id4: number;
  /** What makes the day special. */
  id6: string;
}

/** Achievements of the carnival have numbers of their own, one for each day. */
export const CARNIVAL_GROUP = 200;

/** They are in the gifts for logging in. */
export const highlights = [
  amount('item', 12082, 5),
  amount('item', 12074, 30),
  amount('item', 12130, 2),
  amount('item', 12082, 10),
  amount('item', 12061, 50),
  amount('item', 12130, 3),
  list(amount('item', 12130, 5), amount('item', 12082, 10)),
];

/** The seven days of the carnival. */
export default table<Day>(
  numbered(1, highlights, (id6, index) => ({
    day: index + 1,
    minor_type: 1,
    id3: CARNIVAL_GROUP + index + 1,
    id4: 0,
    id6,
  })),
);
