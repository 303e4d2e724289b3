import { now, pass } from '../core/clock';
import { route } from '../core/http';
import type { World } from '../core/state';

/** In hours. */
const YEAR = 24 * 366;
/** Messages tell times in 32 bits. */
const LAST = 2 ** 31 - 1;

/**
 * Lets hours and days pass, so that what ends or begins anew with them can be looked at:
 * `curl -d hours=24 localhost:8080/dev/pass`. Games that are open enter again and see it.
 */
route('post', '/dev/pass', ['hours'], ({ hours }, { world }) => {
  if (!(Number(hours) > 0 && Number(hours) <= YEAR))
    return { result: 0, msg: `"hours" has to be a number up to ${YEAR}.` };
  return letPass(world, Number(hours));
});

/** Games that are open enter again, and see what has changed. */
export function letPass(world: World, hours: number): { result: number; msg: string } {
  // There is no way back, and whatever is under way needs a time at which it ends.
  if (now() + (hours + YEAR) * 3600 > LAST)
    return { result: 0, msg: 'No more time can pass: the numbers of messages end in 2038.' };
  pass(hours);
  for (const { session } of world.players.values()) session?.close();
  return { result: 1, msg: '' };
}
