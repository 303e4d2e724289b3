import { numbered, table } from '../table';

interface Stone {
  name: string;
  desc: string;
  quality: number;
  head_icon: string;
  /** Slot on the hero, 1 to 6. */
  minor_type: number;
  /** Place among stones of one slot and quality. */
  order: number;
  /** Attributes "id,value" joined by "|"; the fifth is the stone's effect. */
  attr: string;
  /** What each level adds, in the same form. */
  add_attr: string;
}

const words = ['粗糙的', '普通的', '精致的', '闪耀的', '璀璨的', '无瑕的', '神圣的'];

/** One stone in seven qualities; `attribute` is what it raises. */
const slot = (minor_type: number, name: string, head_icon: string, attribute: number) =>
  numbered<string, Stone>(50001 + minor_type * 100, words, (word, index) => ({
    name: `${word}${name}`,
    desc: `镶嵌在武将的第${minor_type}个符石槽中。`,
    quality: index + 1,
    head_icon,
    minor_type,
    order: index + 1,
    attr: [1, 2, 6, 7, attribute].map((id) => `${id},${(index + 1) * 20}`).join('|'),
    add_attr: [1, 2, 6, 7, attribute].map((id) => `${id},${(index + 1) * 4}`).join('|'),
  }));

export default table<Stone>({
  ...slot(1, '赤焰石', 'fire-gem', 9),
  ...slot(2, '碧水石', 'emerald', 10),
  ...slot(3, '青木石', 'crystal-growth', 5),
  ...slot(4, '玄金石', 'floating-crystal', 13),
  ...slot(5, '厚土石', 'stone-sphere', 14),
  ...slot(6, '疾风石', 'crystal-shine', 8),
});
