import { route } from '../core/http';
import { takeTime } from '../modules/globalPurchases';

const LONGEST = 24 * 60 * 60;

/** Payments take so many seconds, as real ones do: `curl -d seconds=60 localhost:8080/dev/payments`. */
route('post', '/dev/payments', ['seconds'], ({ seconds }, { world }) => {
  if (!(Number(seconds) >= 0 && Number(seconds) <= LONGEST))
    return { result: 0, msg: `"seconds" has to be a number up to ${LONGEST}.` };
  takeTime(world, Number(seconds));
  return { result: 1, msg: '' };
});
