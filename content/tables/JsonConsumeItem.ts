import { amount, inGold, inSilver, list, mineCards } from '../items';
import { table } from '../table';

interface Price {
  /** "kind,id,count" */
  info: string;
}

/** Prices that belong to no shop. */
export default table<Price>({
  7001: { info: amount('item', 12074) },
  7002: { info: inGold(20) },
  7003: { info: inGold(20) },
  7008: { info: amount('item', mineCards.praise) },
  7009: { info: list(...mineCards.gain.map((id) => amount('item', id))) },
  7010: { info: amount('item', mineCards.protection) },
  7011: { info: inGold(100) },
  7012: { info: inGold(50) },
  7013: { info: inGold(100) },
  7014: { info: inGold(50) },
  7015: { info: inGold(800) },
  7016: { info: inGold(50) },
  7017: { info: inGold(50) },
  7018: { info: inGold(200) },
  7019: { info: inGold(50) },
  7020: { info: inSilver(60_000) },
  7023: { info: inGold(20) },
  7024: { info: inGold(5) },
  7025: { info: inGold(15) },
  7026: { info: inGold(30) },
  7027: { info: inGold(25) },
  7028: { info: inGold(20) },
  7101: { info: inGold(100) },
  7102: { info: inGold(50) },
  7103: { info: inGold(50) },
  7104: { info: inGold(2) },
  7105: { info: inGold(30) },
  7106: { info: inGold(50) },
  7107: { info: inGold(20) },
});
