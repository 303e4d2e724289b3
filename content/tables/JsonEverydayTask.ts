import { inGold, inSilver, list } from '../items';
import { numbered, table } from '../table';
import { way } from './JsonAccessIcon';

interface Task {
  mission_info: string;
  /** How often it has to be done. */
  mission_limit: number;
  level_limit: number;
  /** 1 when the home screen may show it. */
  isHangUp: number;
  /** Points towards the day's chests, and the reward. */
  main_reward: number;
  minor_reward: string;
  minor_reward_test: string;
  /** Where the home screen leads, and which part of it. */
  module_name: string;
  module_type: number;
  /** The row of JsonAccessIcon that leads there. */
  access_id: number;
}

type Line = [
  mission_info: string,
  times: number,
  level: number,
  module: string,
  access: number,
  index?: number,
];

const tasks: Line[] = [
  ['挑战关卡', 5, 1, 'HangupThree', way.floors],
  ['快速扫荡', 1, 3, 'Hangup', way.sweep, 2],
  ['提升武将等级', 3, 3, 'Formation', way.lineUp],
  ['强化装备', 3, 4, 'Formation', way.strengthening, 10],
  ['招募武将', 1, 4, 'Gashapon', way.recruiting],
  ['兑换银币', 1, 6, 'SilverTreasurePopup', way.silver],
  ['参加竞技场', 3, 23, 'Arena', way.arena],
  ['在商铺购买物品', 1, 3, 'Shop', way.shop],
  ['参与军团建设', 1, 16, 'Union', way.guild],
  ['赠送武将食物', 1, 8, 'Formation', way.favour, 3],
  ['为武将洗髓', 1, 20, 'Formation', way.character, 5],
  ['培养武将成长', 1, 12, 'Formation', way.growth, 8],
  ['外出征收', 3, 8, 'Explore', way.levy],
];

const REWARD = list(inGold(10), inSilver(20_000));

export default table<Task>(
  numbered(
    1,
    tasks,
    ([mission_info, mission_limit, level_limit, module_name, access_id, module_type = 0]) => ({
      mission_info,
      mission_limit,
      level_limit,
      isHangUp: 1,
      main_reward: 10,
      minor_reward: REWARD,
      minor_reward_test: REWARD,
      module_name,
      module_type,
      access_id,
    }),
  ),
);
