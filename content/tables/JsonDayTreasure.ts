import { advancePill, amount, inSouls, refiningStone } from '../items';
import { table } from '../table';

interface Floor {
  /** The dungeon, and its floor, counted from 1. The floors of a dungeon follow each other. */
  new_type: number;
  difficulty_lv: number;
  /** How many idle floors open it. */
  open_lv: number;
  name: string;
  next_desc: string;
  /** Tries a day. */
  fight_times: number;
  /** What each of them brings. */
  rewards: string;
}

export const FLOORS = 30;
export const TRIES = 3;

const dungeons = [
  { name: '将魂秘境', from: 10, rewards: (floor: number) => inSouls(1500 * floor) },
  { name: '丹炉洞天', from: 20, rewards: (floor: number) => amount('item', advancePill, 2 + floor) },
  { name: '精炼矿窟', from: 30, rewards: (floor: number) => amount('item', refiningStone, 5 * floor) },
];

const floorsOf = ({ name, from, rewards }: (typeof dungeons)[number], dungeon: number): Floor[] =>
  Array.from({ length: FLOORS }, (_, floor) => ({
    new_type: dungeon + 1,
    difficulty_lv: floor + 1,
    open_lv: from + floor * 8,
    name: `${name}·${floor + 1}层`,
    next_desc: floor + 1 < FLOORS ? `通过第${from + (floor + 1) * 8}关后开启下一层` : '已是最高层',
    fight_times: TRIES,
    rewards: rewards(floor + 1),
  }));

/** The floors of the daily dungeons. */
export default table<Floor>(
  Object.fromEntries(
    dungeons.flatMap((dungeon, index) =>
      floorsOf(dungeon, index).map((floor) => [(index + 1) * 100 + floor.difficulty_lv, floor]),
    ),
  ),
);
