import { pass } from '../clock';
import { route } from '../http';
import type { World } from '../state';

/** More would soon leave no number for a deadline. */
const LONGEST = 24 * 366;

/**
 * Lets hours and days pass, so that what ends or begins anew with them can be looked at:
 * `curl -d hours=24 localhost:8080/dev/pass`. Games that are open enter again and see it.
 */
route('post', '/dev/pass', ['hours'], ({ hours }, { world }) => {
  if (!(Number(hours) > 0 && Number(hours) <= LONGEST))
    return { result: 0, msg: `"hours" has to be a number up to ${LONGEST}.` };
  letPass(world, Number(hours));
  return { result: 1, msg: '' };
});

/** Games that are open enter again, and see what has changed. */
export function letPass(world: World, hours: number): void {
  pass(hours);
  for (const { session } of world.players.values()) session?.close();
}
