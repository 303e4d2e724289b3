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
  ['等级竞赛', '新人比拼主公等级', '等级'],
  ['闯关竞赛', '新人比拼闯过的关卡', '关卡'],
  ['武将竞赛', '新人比拼武将数量', '武将'],
  ['装备竞赛', '新人比拼装备强化等级总和', '强化'],
  ['练兵竞赛', '新人比拼武将等级总和', '等级'],
  ['星级竞赛', '新人比拼武将星级总和', '星级'],
  ['战力竞赛', '新人比拼队伍战力', '战力'],
];

/** What players compete in on each of the first seven days. */
export default table<Contest>(
  numbered(1, contests, ([name, desc, score], index) => ({
    name,
    desc,
    value_main: score,
    value_lab: `我的${score}：{0}`,
    day_desc: `第${'一二三四五六七'[index]}天`,
  })),
);
