import { FLOOR_BASE } from '#data/floors';
import { floorCount } from '../floors';
import {
  advancePill,
  amount,
  experience,
  inGold,
  inSilver,
  inSouls,
  list,
  recruitOrder,
  refiningStone,
} from '../items';
import { rows, table } from '../table';

interface FloorIncome {
  /** For passing it the first time, in each of the three difficulties. */
  floor_drop_fix_1: string;
  floor_drop_fix_2: string;
  floor_drop_fix_3: string;
  /** Idle income of an hour: silver, experience and hero souls; and what may be found. */
  drop_fix_hour: string;
  rand_drop: string;
  /** Story before and after the fight, and its background; empty for none. */
  desc_front: string;
  desc_after: string;
  desc_background: string;
}

const firstTime = (floor: number, difficulty: number): string =>
  list(
    inSilver((500 + floor * 100) * difficulty),
    amount('resource', experience, (100 + floor * 20) * difficulty),
    inSouls((50 + floor * 10) * difficulty),
    floor % 10 === 0 ? inGold(50 * difficulty) : amount('item', advancePill, difficulty),
  );

const GUIDE = 10268;
const COMPANION = 10013;
/** What is said before and after the fight against the lord of a place. */
const stories: Partial<Record<number, [challenge: string, answer: string, after: string]>> = {
  10: [
    '前面就是涿郡的中军大帐，守将亲自压阵。',
    '擒贼先擒王，末将愿打头阵！',
    '涿郡太平了。黄巾大营就在前方，主公保重。',
  ],
  20: [
    '大营里杀声震天，渠帅们要与您决一死战。',
    '弟兄们，随主公冲进去！',
    '大营已破！残部退往广宗，我们追。',
  ],
  30: [
    '广宗城中还有最后一支黄巾军。',
    '打完这一仗，百姓就能回家种田了。',
    '黄巾之乱就此平定。可洛阳传来消息：董卓进京了。',
  ],
  40: [
    '汜水关前战鼓如雷，诸侯都在看着您。',
    '酒先温着，末将去去就回！',
    '酒尚温热，关门已开。主公威名传遍联军！',
  ],
  50: ['虎牢关是洛阳的门户，守军皆是百战精锐。', '再硬的关，也挡不住咱们！', '虎牢关拿下了！洛阳就在眼前。'],
};
function storyOf(floor: number) {
  const [challenge, answer, after] = stories[floor] ?? [];
  return {
    desc_front: challenge ? `1#${GUIDE}#${challenge}|2#${COMPANION}#${answer}` : '',
    desc_after: after ? `1#${GUIDE}#${after}` : '',
    desc_background: after ? 'backgroundAnim1' : '',
  };
}

export default table<FloorIncome>(
  rows(FLOOR_BASE + 1, FLOOR_BASE + floorCount, (id) => {
    const floor = id - FLOOR_BASE;
    const quality = Math.min(7, 2 + Math.floor(floor / 40));
    return {
      floor_drop_fix_1: firstTime(floor, 1),
      floor_drop_fix_2: firstTime(floor, 2),
      floor_drop_fix_3: firstTime(floor, 3),
      drop_fix_hour: list(
        inSilver(3600 + floor * 270),
        amount('resource', experience, 1200 + floor * 60),
        inSouls(300 + floor * 18),
      ),
      rand_drop: list(
        amount('equipment', 30100 + quality),
        amount('equipment', 30200 + quality),
        amount('item', refiningStone),
        amount('item', recruitOrder),
      ),
      ...storyOf(floor),
    };
  }),
);
