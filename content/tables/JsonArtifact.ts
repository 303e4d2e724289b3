import { bondOf } from '../heroes';
import { raising } from '../growth';
import { numbered, table } from '../table';

interface Artifact {
  name: string;
  desc: string;
  quality: number;
  head_icon: string;
  /** What it adds untrained: attributes "id,value" joined by "|". */
  attr: string;
  /** Heroes who gain more from it, joined by ",". */
  union: string;
  /** What they gain: attributes "id,value" joined by "|". */
  union_attr: string;
}

const artifacts: [name: string, icon: string, desc: string, ...bond: string[]][] = [
  ['陶埙', 'ocarina', '声音低沉悠远，令人平静。'],
  ['青铜爵', 'chalice-drops', '盛满美酒，壮士出征前一饮而尽。'],
  ['司南', 'compass', '指引方向，行军不迷。'],
  ['焦尾琴', 'harp', '琴音一响，千军肃然。', '周瑜', '小乔'],
  ['羽扇', 'handheld-fan', '轻摇羽扇，谈笑间强敌灰飞烟灭。', '诸葛亮', '黄月英'],
  ['九州鼎', 'cauldron', '得鼎者得天下。', '曹操', '刘备', '孙权'],
  ['河图洛书', 'treasure-map', '藏尽天地变化之理。', '司马懿'],
];

export default table<Artifact>(
  numbered(60001, artifacts, ([name, head_icon, desc, ...bond], index) => ({
    name,
    head_icon,
    desc,
    quality: index + 1,
    attr: raising((index + 1) ** 2 * 12),
    union: bondOf(...bond),
    union_attr: `1,${(index + 1) * 500}|2,${(index + 1) * 50}`,
  })),
);
