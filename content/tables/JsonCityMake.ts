import { inSilver } from '../items';
import { levelsOf } from '../table';

interface Master {
  /** What a workshop's master is called at this level, in the colour of a quality. */
  name: string;
  quality: number;
  /** What one practice costs, and how many seconds it takes. */
  add_cons: string;
  cd: number;
  /** The experience that leads to the next level; 0 at the top. */
  exp: number;
}

/** By workshop: 1 the seal workshop, 2 the forge. */
const titles: Record<number, readonly string[]> = {
  1: ['刻印学徒', '刻印匠人', '官印师', '印篆名家', '天工印圣'],
  2: ['铁匠学徒', '铁匠', '锻造师', '铸兵名家', '天工神匠'],
};
const TOP = 5;

export default levelsOf<Master>([1, 2], 1, TOP, (workshop, level) => ({
  name: titles[workshop]![level - 1]!,
  quality: level + 1,
  add_cons: inSilver(15 * level ** 2),
  cd: 3 + level * 3,
  exp: level < TOP ? 500 * level ** 2 : 0,
}));
