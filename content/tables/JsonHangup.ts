import { FLOOR_BASE } from '#data/floors';
import { floorCount, FLOORS_A_PLACE, isAtTheGates, placeOf } from '../floors';
import { rows, table } from '../table';

interface Floor {
  name: string;
  floor_desc: string;
  /** The number of its background picture. */
  fire_scene: number;
  /** What is said before the fight: "1-…" by the player's hero, "2-…" by the enemy; empty for nothing. */
  pre_dialog_id: string;
}

const BACKGROUNDS = 7;

/** What the first enemy of each place calls out. */
const challenges = [
  '此路是我开，留下买路财！',
  '苍天已死，黄天当立！',
  '看我呼风唤雨！',
  '谁敢来汜水关送死？',
  '虎牢关前，岂容尔等放肆！',
  '洛阳早已是一片焦土！',
  '相国有令，来者杀无赦！',
  '交出徐州，饶你不死！',
  '这把火，正好为你送行！',
  '想过此营，先问过我！',
  '下邳城高，你能奈我何？',
  '酒尚温，且看你有几分本事。',
  '万军之中，谁敢近我？',
  '乌巢重地，擅闯者死！',
  '无我关文，休想过关！',
  '先生正在午睡，莫要喧哗！',
  '区区新野，弹指可破！',
  '桥头何人？报上名来！',
  '久闻大名，今日领教！',
  '东风何在？你输定了！',
  '西凉男儿在此，谁敢一战！',
  '逍遥津前，叫你有来无回！',
  '点起火把，今夜不死不休！',
  '益州险塞，岂是你说取就取？',
  '老夫刀下，不斩无名之辈！',
  '大水将至，还不快快投降！',
  '深入我境，看你如何退兵！',
  '蛮王在此，休想再擒我！',
  '城中抚琴者，可敢出来一战？',
  '星落秋风，你的路也到头了！',
];

export default table<Floor>(
  rows(FLOOR_BASE + 1, FLOOR_BASE + floorCount, (id) => {
    const floor = id - FLOOR_BASE;
    const [name, atTheGates, inItsHeart] = placeOf(floor);
    const place = Math.ceil(floor / FLOORS_A_PLACE);
    const isFirst = floor % FLOORS_A_PLACE === 1;
    return {
      name,
      floor_desc: isAtTheGates(floor) ? atTheGates : inItsHeart,
      fire_scene: (place % BACKGROUNDS) + 1,
      pre_dialog_id: isFirst ? `2-${challenges[place - 1]}` : '',
    };
  }),
);
