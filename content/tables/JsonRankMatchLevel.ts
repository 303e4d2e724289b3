import { amount, growthPill, inGold, inSilver, list, recruitOrder } from '../items';
import { type Quality, rows, table } from '../table';

interface Level {
  name: string;
  quality: Quality;
  /** Its picture, counted from 1. */
  emblem: number;
  /** The stars that it has, and those that it takes to rise; none at the top. */
  star: number;
  star_max: number;
  /** The next level that brings something when it is first reached, and what this one brings. */
  first_dis: number;
  first_rewards: string;
  /** What it brings at the end of a season. */
  rewards: string;
}

const ranks: readonly [name: string, quality: Quality][] = [
  ['乡勇', 1],
  ['伍长', 2],
  ['什长', 2],
  ['都尉', 3],
  ['校尉', 3],
  ['中郎将', 4],
  ['大将军', 5],
  ['诸侯', 6],
  ['霸主', 7],
];
const STARS = 3;
const steps = ['一阶', '二阶', '三阶'];
const HIGHEST = ranks.length * steps.length * STARS + 1;

/** The levels of ranked matches. Each rank has three steps of three stars; the last level stands above them all. */
export default table<Level>(
  rows(1, HIGHEST, (level) => {
    const step = Math.floor((level - 1) / STARS);
    const emblem = Math.floor(step / steps.length) + 1;
    const [rank, quality] = ranks[emblem - 1] ?? ['天下无双', 7];
    const isTop = level === HIGHEST;
    const isFirst = level % STARS === 1;
    return {
      name: isTop ? rank : `${rank}${steps[step % steps.length]}`,
      quality,
      emblem,
      star: isTop ? 0 : ((level - 1) % STARS) + 1,
      star_max: isTop ? 0 : STARS,
      first_dis: isTop ? 0 : (step + 1) * STARS + 1,
      first_rewards:
        isFirst && level > 1 ? list(inGold(20 + step * 5), amount('item', recruitOrder, emblem)) : '',
      rewards: list(
        inGold(50 + step * 15),
        inSilver(20_000 * (step + 1)),
        amount('item', growthPill, 1 + step),
      ),
    };
  }),
);
