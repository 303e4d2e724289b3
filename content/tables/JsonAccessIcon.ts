import { Building } from '#data/buildings';
import { table } from '../table';

interface Way {
  /** What the player reads. */
  module_name: string;
  /** The module to open, and which part of it. */
  module_ID: string;
  index: number;
  /** The row of JsonOpenConditions that this part waits for; 0 where it opens with the module. */
  open_id: number;
}

const lead = (module_name: string, module_ID: string, index = 0, open_id = 0): Way => ({
  module_name,
  module_ID,
  index,
  open_id,
});

/** The rows below by what they lead to. */
export const way = {
  floors: 1,
  shop: 2,
  recruiting: 3,
  heroSacrifice: 4,
  arena: 5,
  guild: 6,
  dailyTasks: 7,
  silver: 8,
  recharge: 9,
  lineUp: 12,
  favour: 13,
  character: 14,
  growth: 15,
  heroExchange: 18,
  tactics: 20,
  bookMarket: 21,
  sealWorkshop: 22,
  map: 23,
  merchant: 24,
  equipmentDraws: 25,
  equipmentBreakdown: 26,
  treasureBreakdown: 27,
  stoneBreakdown: 28,
  artifactBreakdown: 29,
  houses: 30,
  barracks: 31,
  sweep: 32,
  strengthening: 33,
  levy: 34,
  maze: 35,
  friends: 36,
} as const;

/** Places where things can be had, and where a task can be done. The shop finds by itself the page that sells a thing. */
export default table<Way>({
  [way.floors]: lead('闯关挂机', 'HangupThree'),
  [way.shop]: lead('商铺购买', 'Shop'),
  [way.recruiting]: lead('招募武将', 'Gashapon'),
  [way.heroSacrifice]: lead('献祭武将', 'BreakdownPopup'),
  [way.arena]: lead('竞技场', 'Arena'),
  [way.guild]: lead('军团', 'Union', 1),
  [way.dailyTasks]: lead('每日任务', 'Mission'),
  [way.silver]: lead('银币宝库', 'SilverTreasurePopup'),
  [way.recharge]: lead('充值获得', 'RechargePopup'),
  [way.lineUp]: lead('布阵', 'Formation'),
  [way.favour]: lead('武将好感', 'Formation', 3),
  [way.character]: lead('武将性格', 'Formation', 5),
  [way.growth]: lead('武将成长', 'Formation', 8),
  [way.heroExchange]: lead('武将兑换', 'HeroBreak', 2),
  [way.tactics]: lead('领悟战法', 'Temperament'),
  [way.bookMarket]: lead('书院书市', 'City', Building.college - 1),
  [way.sealWorkshop]: lead('官印坊', 'City', Building.sealWorkshop - 1, 103),
  [way.map]: lead('世界地图', 'MapPopup'),
  [way.merchant]: lead('神秘商人', 'Campaign', 1, 84),
  [way.equipmentDraws]: lead('装备寻宝', 'Gashapon', 1),
  [way.equipmentBreakdown]: lead('分解装备', 'BreakdownPopup', 1),
  [way.treasureBreakdown]: lead('分解宝物', 'BreakdownPopup', 2),
  [way.stoneBreakdown]: lead('分解符石', 'BreakdownPopup', 3),
  [way.artifactBreakdown]: lead('分解神物', 'BreakdownPopup', 4),
  [way.houses]: lead('主城民居', 'City', Building.houses - 1),
  [way.barracks]: lead('主城兵营', 'City', Building.barracks - 1, 101),
  [way.sweep]: lead('快速扫荡', 'Hangup', 2),
  [way.strengthening]: lead('强化装备', 'Formation', 10),
  [way.levy]: lead('外出征收', 'Explore'),
  [way.maze]: lead('迷宫', 'Maze'),
  [way.friends]: lead('好友互赠', 'Friend'),
});
