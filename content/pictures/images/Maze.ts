import { sign, stone, walker } from '../kit/maze';
import { numbered } from '../picture';

/** The ground of mazes, what lies on it, and who walks there. */
export default {
  ...numbered('mazeBlock_', [1, 2, 3, 4, 5], stone),
  ...numbered('sign_', [2, 3, 4, 5], sign),
  walker: walker(),
};
