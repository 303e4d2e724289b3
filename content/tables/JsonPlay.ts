import { Slot } from '#data/Slot';
import { numbered, table } from '../table';
import conditions from './JsonOpenConditions';

interface Card {
  /** 1 stands in the hub of the challenges, 2 in the hall of the contests. */
  play_type: number;
  /** Its place on the path, counted from 1: odd ones stand on the left. */
  order: number;
  name: string;
  /** What it opens, and the open condition of the same module. */
  module_name: string;
  open_id: number;
  /** What it brings. */
  drop_desc: string;
  /** The counter that it shows, or 0, and the words before the count; without words it tells a state. */
  red_num: number;
  tips: string;
  /** What keeps it closed: the level or floor, then, where there is one, the day. */
  time_desc: string;
}

const card = (open_id: number, drop_desc: string, red_num = 0, tips = '') => {
  const { name, module_name, open_point, open_floor, open_day } = conditions[open_id]!;
  const goal = open_point ? `${open_point}级开放` : `通过${open_floor}关开放`;
  const time_desc = open_day ? `${goal}|开服第${open_day}天开放` : goal;
  return { name, module_name, open_id, drop_desc, red_num, tips, time_desc };
};

const path = (play_type: number, cards: readonly ReturnType<typeof card>[]): Card[] =>
  cards.map((row, index) => ({ play_type, order: index + 1, ...row }));

/** Those that open first come first, so that players see what is next. */
const cards = [
  ...path(1, [
    card(113, '产出：将魂、转生丹、精炼石', Slot.dailyDungeon, '剩余次数：'),
    card(117, '产出：招募令、将魂', Slot.expedition, '远征体力：'),
    card(111, '产出：银币、元宝、精炼石', Slot.crusadeBoss, '剩余次数：'),
    card(115, '产出：元宝、破境丹', Slot.challenges[1], '剩余次数：'),
    card(112, '产出：元宝、转生丹、银币', Slot.challenges[0]),
    card(116, '产出：银币、将魂、转生丹', Slot.granary, '可建造：'),
    card(53, '产出：银币、武将碎片'),
    card(114, '产出：银币、精炼石、成长丹', Slot.veinMining, '可开采：'),
  ]),
  ...path(2, [
    card(121, '产出：将魂、精炼石', Slot.trialTower, '剩余次数：'),
    card(122, '产出：声望、元宝', Slot.arena, '剩余次数：'),
    card(124, '产出：银币、将魂、元宝', Slot.kyushu, '侦察次数：'),
    card(52, '产出：元宝、银币', Slot.ownMine),
    card(125, '产出：段位奖励', Slot.rankedMatchesLeft, '剩余次数：'),
    card(123, '产出：声望、元宝', Slot.crossServerArena, '剩余次数：'),
  ]),
];

/** The ways to fight for more, as cards along a path. */
export default table<Card>(numbered(1, cards, (row) => row));
