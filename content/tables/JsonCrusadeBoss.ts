import { numbered, table } from '../table';

interface Boss {
  name: string;
  quality: number;
  /** What fighting it brings, in three parts: silver, gold and refining stones. */
  reward_desc: string;
  need_role_level: number;
  /** Its rows in JsonCrusadeBossReward. */
  rank_reward_type: number;
}

const bosses: readonly [name: string, level: number][] = [
  ['黄巾力士', 25],
  ['西凉铁骑', 35],
  ['飞熊军主', 45],
  ['江东水鬼', 55],
  ['南蛮象王', 65],
  ['乌桓狼主', 75],
  ['鬼面军师', 90],
  ['魔神吕布', 105],
];

/** The bosses that many players crusade against. Each has a higher level than the one before it. */
export default table<Boss>(
  numbered(1, bosses, ([name, need_role_level], index) => ({
    name,
    need_role_level,
    quality: Math.min(index + 1, 7),
    reward_desc: '大量银币,元宝,精炼石',
    rank_reward_type: Math.floor(index / 2) + 1,
  })),
);
