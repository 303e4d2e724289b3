import { numbered, table } from '../table';

interface Contest {
  name: string;
  day_desc: string;
  desc: string;
  /** What the score is, and the player's own with its place. */
  value_main: string;
  value_lab: string;
}

type Line = [name: string, desc: string, score: string];

const contests: Line[] = [
  ['等级竞赛', '比一比谁的主公等级最高', '等级'],
  ['闯关竞赛', '比一比谁闯过的关卡最多', '关卡'],
  ['武将竞赛', '比一比谁麾下的武将最多', '武将'],
  ['装备竞赛', '比一比谁的装备强化等级总和最高', '强化'],
  ['练兵竞赛', '比一比谁的武将等级总和最高', '等级'],
  ['星级竞赛', '比一比谁的武将星级总和最高', '星级'],
  ['战力竞赛', '比一比谁的队伍战力最高', '战力'],
];

/** What players compete in on each of the first seven days. */
export default table<Contest>(
  numbered(1, contests, ([name, desc, score], index) => ({
    ...{ name, desc, value_main: score, value_lab: `我的${score}：{0}` },
    day_desc: `第${'一二三四五六七'[index]}天`,
  })),
);
