import { hoursUntil } from '../championship/clock';
import { route } from '../core/http';
import { letPass } from './pass';

/**
 * Lets time pass until a phase of the championship begins, so that each can be looked at:
 * `curl -d stage=2 -d phase=2 localhost:8080/dev/championship`. The stages are 0 the rest between seasons, 1 the preliminary,
 * 2 the promotion and 3 the championship, the last two on two days each: `day` is 4 to 7 there.
 */
route('post', '/dev/championship', ['stage', 'phase', 'day'], ({ stage, phase, day }, { world }) => {
  const hours = hoursUntil(Number(stage), Number(phase), day ? Number(day) : undefined);
  if (hours === undefined) return { result: 0, msg: 'There is no such phase.' };
  return letPass(world, hours);
});
