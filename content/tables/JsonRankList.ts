import { numbered, table } from '../table';

interface Ranking {
  name: string;
  /** 0 hides it. */
  isShow: number;
}

const names = ['等级', '战力', 'VIP', '关卡', '试炼塔', '排位', '积分', '官职'];
/** The same as the last one. */
const HIDDEN = '积分';

/** The rankings of the leaderboard. */
export default table<Ranking>(numbered(1, names, (name) => ({ name, isShow: Number(name !== HIDDEN) })));
