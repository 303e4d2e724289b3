import { blessingStep, blessingThread } from '../kit/halos';
import { numbered } from '../picture';

/** The way on which halos are blessed: its steps, dark and lit, and what binds them. */
export default {
  step: blessingStep(),
  ...numbered('step_', [1, 2, 3, 4, 5], blessingStep),
  thread: blessingThread(false),
  thread_lit: blessingThread(true),
};
