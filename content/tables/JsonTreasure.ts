import { raising } from '../growth';
import { numbered, table } from '../table';

interface Treasure {
  name: string;
  desc: string;
  type_desc: string;
  quality: number;
  head_icon: string;
  /** Slot on the hero, 1 to 4. */
  minor_type: number;
  /** Place among treasures of one slot and quality. */
  order: number;
  /** The skills that it awakens, "stage,row of JsonSkillAwake" joined by "|". */
  buff: string;
  /** Attributes "id,value" joined by "|", and what each level adds to them. */
  attr: string;
  add_attr: string;
}

/** Rows of JsonSkillAwake by slot. */
const skills = [3, 1, 4, 2];
const FIRST_WITH_SKILL = 5;

/** Only the best treasures awaken something, from their second stage on. */
const awakened = (quality: number, slot: number): string =>
  quality < FIRST_WITH_SKILL ? '' : [2, 3, 4, 5, 6].map((stage) => `${stage},${skills[slot - 1]}`).join('|');

const slot = (
  first: number,
  minor_type: number,
  type_desc: string,
  head_icon: string,
  desc: string,
  names: string[],
) =>
  numbered<string, Treasure>(first, names, (name, index) => ({
    name,
    desc,
    type_desc,
    head_icon,
    minor_type,
    quality: index + 1,
    order: index + 1,
    buff: awakened(index + 1, minor_type),
    attr: raising((index + 1) ** 2 * 4),
    add_attr: raising((index + 1) ** 2),
  }));

export default table<Treasure>({
  ...slot(40101, 1, '兵书', 'spell-book', '熟读兵书，运筹帷幄。', [
    '竹简',
    '《尉缭子》',
    '《六韬》',
    '《三略》',
    '《孟德新书》',
    '《孙子兵法》',
    '《遁甲天书》',
  ]),
  ...slot(40201, 2, '印信', 'stamper', '手握印信，号令三军。', [
    '木印',
    '县令铜印',
    '太守银印',
    '刺史金印',
    '将军虎符',
    '丞相印绶',
    '传国玉玺',
  ]),
  ...slot(40301, 3, '玉佩', 'gem-pendant', '君子佩玉，凝神静气。', [
    '石佩',
    '青玉佩',
    '碧玉环',
    '紫玉璧',
    '双鱼玉佩',
    '龙凤玉佩',
    '和氏璧',
  ]),
  ...slot(40401, 4, '战鼓', 'drum', '鼓声如雷，士气大振。', [
    '腰鼓',
    '军鼓',
    '牛皮战鼓',
    '虎皮战鼓',
    '惊雷鼓',
    '震天鼓',
    '夔牛鼓',
  ]),
});
