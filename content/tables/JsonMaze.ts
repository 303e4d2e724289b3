import { inSilver } from '../items';
import { mazes } from '../mazes';
import { numbered, table } from '../table';

interface Maze {
  name: string;
  /** What each of its stores holds. */
  supplies: string;
}

/** Mazes are walked one after the other. */
export default table<Maze>(
  numbered(1, mazes, ({ name, number }) => ({ name, supplies: inSilver(400 + 150 * number) })),
);
