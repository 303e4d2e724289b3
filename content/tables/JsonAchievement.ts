import { inGold, inSilver, list } from '../items';
import { table } from '../table';
import { CARNIVAL_GROUP } from './JsonSevenCarnival';

interface Stage {
  /** The achievement, and the row of its first stage. */
  ac_id: number;
  ac_id_a: number;
  /** Its number among the stages. */
  ac_id_b: number;
  achievement_name: string;
  desc: string;
  reach_times: number;
  reach_ac_rewards: string;
}

type Line = [name: string, desc: string, stages: readonly number[]];

/** What the player can achieve, by the numbers that the server knows. */
const achievements: Readonly<Record<number, Line>> = {
  1: ['步步高升', '主公达到 {0} 级', [5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100]],
  2: ['攻城略地', '通过第 {0} 关', [3, 10, 20, 40, 60, 80, 100, 120, 150, 200, 250, 300]],
  3: ['群英荟萃', '拥有 {0} 名武将', [3, 6, 10, 15, 20, 30]],
  4: [
    '威震天下',
    '战力达到 {0}',
    [2000, 5000, 10_000, 20_000, 40_000, 70_000, 100_000, 150_000, 200_000, 300_000],
  ],
  5: ['VIP', 'VIP 达到 {0} 级', [1, 3, 5, 8, 12]],
  // Those of the carnival, one for each of its days: its end finds players about at the last stage (`npm run week`).
  [CARNIVAL_GROUP + 1]: ['步步高升', '主公达到 {0} 级', [5, 9, 13, 17]],
  [CARNIVAL_GROUP + 2]: ['攻城略地', '通过第 {0} 关', [30, 40, 50, 60]],
  [CARNIVAL_GROUP + 3]: ['群英荟萃', '拥有 {0} 名武将', [15, 22, 30, 38]],
  [CARNIVAL_GROUP + 4]: ['厉兵秣马', '装备强化等级总和达到 {0}', [200, 350, 500, 650]],
  [CARNIVAL_GROUP + 5]: ['训练有素', '武将等级总和达到 {0}', [150, 200, 250, 300]],
  [CARNIVAL_GROUP + 6]: ['攻城略地', '通过第 {0} 关', [60, 70, 80, 90]],
  [CARNIVAL_GROUP + 7]: ['威震天下', '战力达到 {0}', [30_000, 45_000, 60_000, 70_000]],
};

/** Stages of one achievement have consecutive ids. */
const PLACES = 100;

const stagesOf = ([key, [achievement_name, desc, stages]]: [string, Line]): [string, Stage][] => {
  const ac_id = Number(key);
  const ac_id_a = ac_id * PLACES + 1;
  return stages.map((reach_times, index) => [
    String(ac_id_a + index),
    {
      ac_id,
      ac_id_a,
      ac_id_b: index + 1,
      achievement_name,
      desc,
      reach_times,
      reach_ac_rewards: list(inGold(20 * (index + 1)), inSilver(10_000 * (index + 1))),
    },
  ]);
};

export default table<Stage>(Object.fromEntries(Object.entries(achievements).flatMap(stagesOf)));
