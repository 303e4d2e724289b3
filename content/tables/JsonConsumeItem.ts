import { amount, gold } from '../items';
import { table } from '../table';

interface Price {
  /** "kind,id,count" */
  info: string;
}

/** Prices that belong to no shop. */
export default table<Price>({
  7001: { info: amount('item', 12074) },
  7002: { info: amount('resource', gold, 20) },
  7011: { info: amount('resource', gold, 100) },
  7012: { info: amount('resource', gold, 50) },
  7014: { info: amount('resource', gold, 50) },
  7016: { info: amount('resource', gold, 50) },
  7017: { info: amount('resource', gold, 50) },
  7024: { info: amount('resource', gold, 5) },
  7025: { info: amount('resource', gold, 15) },
  7101: { info: amount('resource', gold, 100) },
  7102: { info: amount('resource', gold, 50) },
  7103: { info: amount('resource', gold, 50) },
  7106: { info: amount('resource', gold, 50) },
  7107: { info: amount('resource', gold, 20) },
});
