import { Building } from '#data/buildings';
import { table } from '../table';

interface Advice {
  module_name: string;
  /** The module to open, empty for a plain hint, and which part of it. */
  module: string;
  index: number;
  /** The row of JsonOpenConditions that has to be reached. */
  open_Id: number;
  level_limit: number;
  /** 1 when it may be offered after a lost battle, and when a level is missing. */
  battle_sigh: number;
  level_sigh: number;
  sort_id: number;
  icon: string;
}

const advice = (
  sort_id: number,
  module_name: string,
  module: string,
  open_Id: number,
  level_limit: number,
  icon: string,
  index = 0,
): Advice => ({
  module_name,
  module,
  index,
  open_Id,
  level_limit,
  battle_sigh: 1,
  level_sigh: 1,
  sort_id,
  icon,
});

/** What to do when a battle is lost or a level is missing. */
export default table<Advice>({
  1: advice(5, '领取挂机奖励', 'HangupThree', 33, 1, 'HangupThree'),
  2: advice(1, '提升武将等级', 'Formation', 33, 1, 'Formation'),
  3: advice(8, '挑战新的关卡', 'HangupThree', 33, 1, 'HangupThree'),
  4: advice(2, '强化装备', 'Formation', 34, 6, 'Formation', 10),
  5: advice(4, '招募更强的武将', 'Gashapon', 39, 4, 'Gashapon'),
  6: advice(6, '武将转生', 'Formation', 67, 6, 'Formation', 13),
  7: advice(7, '购买培养材料', 'Shop', 8, 3, 'Shop'),
  8: advice(3, '修习武艺', 'City', 101, 10, 'City', Building.barracks - 1),
});
