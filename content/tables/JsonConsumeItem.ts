import { amount, inGold, inSilver, list, mineCards } from '../items';
import { table } from '../table';

interface Price {
  /** "kind,id,count" */
  info: string;
}

/** Prices that belong to no shop. */
export default table<Price>({
  7001: { info: amount('item', 12074) }, // rolling a hero's character
  7002: { info: inGold(20) }, // rolling it without bad sides
  7003: { info: inGold(20) }, // a missed day of the check-in
  7008: { info: amount('item', mineCards.praise) }, // more praise for who holds a mine
  7009: { info: list(...mineCards.gain.map((id) => amount('item', id))) }, // a mine that brings more
  7010: { info: amount('item', mineCards.protection) }, // a protected mine
  7011: { info: inGold(100) }, // another name
  7012: { info: inGold(50) }, // more room in a bag
  7013: { info: inGold(100) }, // the first further attack on mines
  7014: { info: inGold(50) }, // the first further place in the shop
  7015: { info: inGold(800) }, // the highest step of the blessing
  7016: { info: inGold(50) }, // the first further try in the guild's dungeon
  7017: { info: inGold(50) }, // cheering the guild on there
  7018: { info: inGold(200) }, // founding a guild
  7019: { info: inGold(50) }, // calling for members
  7020: { info: inSilver(60_000) }, // a blessing
  7023: { info: inGold(20) }, // tries in the arenas, ranked matches and daily dungeons
  7024: { info: inGold(5) }, // an hour away, paid twice
  7025: { info: inGold(15) }, // an hour away, paid five times
  7026: { info: inGold(30) }, // new errands
  7027: { info: inGold(25) }, // stamina for errands
  7028: { info: inGold(20) }, // a card with more levies
  7101: { info: inGold(100) }, // taking a hero's rebirths back
  7102: { info: inGold(50) }, // drawing a vein
  7103: { info: inGold(50) }, // tries against the world boss
  7104: { info: inGold(2) }, // the first further point of stamina in the maze
  7105: { info: inGold(30) }, // sweeping 千里走单骑
  7106: { info: inGold(50) }, // scouting in 九州
  7107: { info: inGold(20) }, // other places to scout
});
