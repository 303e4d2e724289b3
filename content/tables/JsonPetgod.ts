import { bondOf } from '../heroes';
import { raising } from '../growth';
import { numbered, table } from '../table';

interface Mount {
  name: string;
  desc: string;
  quality: number;
  head_icon: string;
  /** What it adds untrained: attributes "id,value" joined by "|". */
  attr: string;
  /** Which attributes it raises most: 1 attack, 2 defence, 3 speed. */
  type: number;
  /** Heroes who gain more from it, joined by ",". */
  union: string;
  /** What they gain: attributes "id,value" joined by "|". */
  union_attr: string;
}

const mounts: [name: string, desc: string, ...bond: string[]][] = [
  ['驽马', '脚力平平，胜在温顺。'],
  ['黄骠马', '耐力出众，适合长途行军。'],
  ['大宛马', '来自西域的良驹，日行五百里。'],
  ['绝影', '快如闪电，影子都追不上它。', '曹操'],
  ['爪黄飞电', '通体雪白，四爪金黄，气宇不凡。', '曹操', '许褚'],
  ['的卢', '马作的卢飞快，一跃三丈过檀溪。', '刘备'],
  ['赤兔', '人中吕布，马中赤兔。', '关羽', '吕布'],
];

export default table<Mount>(
  numbered(70001, mounts, ([name, desc, ...bond], index) => ({
    name,
    desc,
    quality: index + 1,
    attr: raising((index + 1) ** 2 * 12),
    head_icon: 'horse-head',
    type: (index % 3) + 1,
    union: bondOf(...bond),
    union_attr: `1,${(index + 1) * 500}|6,${(index + 1) * 20}`,
  })),
);
