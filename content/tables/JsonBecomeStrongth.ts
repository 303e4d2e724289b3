import { HIGHEST_BUILDING } from '../buildings';
import { numbered, table } from '../table';
import titles from './JsonPlayerTitle';

interface Area {
  name: string;
  /** How much a point of it counts in the bar. */
  score: number;
  /** The full value of each hero or piece, where the player's level doesn't set it. */
  spvalue: number;
}

const areas: [name: string, spvalue: number][] = [
  ['武将等级', 0],
  ['装备强化', 0],
  ['官府等级', HIGHEST_BUILDING],
  ['兵书等级', 10],
  ['武将转生', 10],
  ['武将升星', 12],
  ['武将重生', 5],
  ['装备精炼', 30],
  ['装备宝石', 40],
  ['装备附魔', 30],
  ['神物进阶', 100],
  ['神物精炼', 30],
  ['神物升星', 5],
  ['坐骑进阶', 60],
  ['坐骑觉醒', 30],
  ['坐骑升星', 5],
  ['宝物升级', 60],
  ['符石升级', 60],
  ['称号收集', Object.keys(titles).length],
];

/** What the strategy guide rates, by the number of the area. */
export default table<Area>(numbered(1, areas, ([name, spvalue]) => ({ name, score: 1, spvalue })));
