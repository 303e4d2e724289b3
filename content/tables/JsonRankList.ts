import { numbered, table } from '../table';

interface Ranking {
  name: string;
  /** 0 hides it. */
  isShow: number;
}

const names = ['等级', '战力', '贵族', '关卡', '试炼塔', '排位', '积分', '官阶'];
/** Nobody climbs the tower yet, and the last two are the same. */
const hidden = ['试炼塔', '积分'];

/** The rankings of the leaderboard. */
export default table<Ranking>(
  numbered(1, names, (name) => ({ name, isShow: Number(!hidden.includes(name)) })),
);
