import { advancePill, amount, breakthroughPill, inGold, list } from '../items';
import { numbered, table } from '../table';

interface Boss {
  name: string;
  quality: number;
  /** Lines about all bosses, of which one is shown at a time; the first row tells them. */
  desc: string;
  /** For the last blow. */
  kill_rewards: string;
}

const lines = ['凶兽出没，百里无人烟', '其声如雷，闻者胆寒', '鳞甲如铁，寻常刀剑难伤', '斩此兽者，名动天下'];

const bosses: readonly [name: string, quality: number][] = [
  ['相柳', 5],
  ['烛龙', 7],
  ['穷奇', 6],
  ['夔牛', 5],
];

/** The bosses who come to the world, one after the other. Each has a picture in `sprites/MapBoss`. */
export default table<Boss>(
  numbered(1, bosses, ([name, quality]) => ({
    name,
    quality,
    desc: lines.join('|'),
    kill_rewards: list(inGold(300), amount('item', advancePill, 20), amount('item', breakthroughPill, 10)),
  })),
);
