import { table } from '../table';

interface Way {
  /** What the player reads. */
  module_name: string;
  /** The module to open, and which part of it. */
  module_ID: string;
  index: number;
}

const way = (module_name: string, module_ID: string, index = 0): Way => ({ module_name, module_ID, index });

/** Places where things can be had, and where a task can be done. */
export default table<Way>({
  1: way('闯关挂机', 'HangupThree'),
  2: way('商铺购买', 'Shop'),
  3: way('招募武将', 'Gashapon'),
  4: way('献祭武将', 'Synthesis'),
  5: way('竞技场', 'Arena'),
  6: way('军团商店', 'Union'),
  7: way('每日任务', 'Mission'),
  8: way('征收银币', 'SilverTreasurePopup'),
  9: way('充值获得', 'RechargePopup'),
  10: way('精彩活动', 'PuList'),
  11: way('主城经营', 'City'),
  12: way('布阵', 'Formation'),
  13: way('武将好感', 'Formation', 3),
  14: way('武将性格', 'Formation', 5),
  15: way('武将成长', 'Formation', 8),
  17: way('商铺材料', 'Shop', 1),
  18: way('武将兑换', 'HeroBreak', 2),
  19: way('阵法商铺', 'Shop', 5),
  20: way('领悟战法', 'Temperament'),
  21: way('书院书市', 'City', 3),
  22: way('官印坊', 'City', 5),
  23: way('世界地图', 'MapPopup'),
});
