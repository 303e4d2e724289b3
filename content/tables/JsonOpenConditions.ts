/*
 * Builds the table that tells when each feature opens, by player level, floors passed or days
 * since the server opened. Small builders stack on one another: the plain row comes first, and the
 * others spread it and override a few fields, so a change to the base row reaches every entry. Row
 * numbers are written out by hand and have gaps, because JsonPlay looks rows up by number and
 * takes the name, module and opening terms from them. Renumbering or removing a row that it uses
 * breaks its cards while the tables are being built.
 */
import { table } from '../table';

/**
 * The builders below fill in every field, with 0 or an empty string where a term or text does not
 * apply, so readers can test a field without checking whether it exists.
 */
interface Condition {
  name: string;
  /** The module that it opens, and which part of it; 0 for the module itself. */
  module_name: string;
  /**
   * Several rows may share a module and differ only here: Formation has 0 for the line-up itself,
   * 1 for strengthening gear and 7 for raising stars.
   */
  index: number;
  /** The player's level, or 0 and then the floors passed, and the days since the server opened. */
  open_point: number;
  /**
   * JsonPlay reads this only when open_point is 0, so a row with both would show just the level on
   * its card.
   */
  open_floor: number;
  /**
   * Counts on top of the level or floor and does not replace it; 0 means that no day is asked for.
   */
  open_day: number;
  /** What a tap on the closed feature says. */
  point_out: string;
  /** 1 when reaching it is announced, with this text. */
  display: number;
  /**
   * Also filled for listed features whose display is 0, so a text here does not by itself mean an
   * announcement.
   */
  point_out_desc: string;
  /** Set for features that the level-up notice lists. */
  icon: string;
}

/**
 * The base of all rows: it opens by level alone and stays quiet, with no announcement, text or
 * icon. The hint is put together from name and level, so at(12, '分解', 'BreakdownPopup') says
 * "分解将在12级开启".
 */
const at = (level: number, name: string, module_name: string, index = 0): Condition => ({
  name,
  module_name,
  index,
  open_point: level,
  open_floor: 0,
  open_day: 0,
  point_out: `${name}将在${level}级开启`,
  display: 0,
  point_out_desc: '',
  icon: '',
});

/** A feature of which the notice of the new level says what it is for. */
const listed = (level: number, name: string, module_name: string, desc: string, index = 0): Condition => ({
  ...at(level, name, module_name, index),
  point_out_desc: desc,
  icon: module_name,
});

/** One that is announced by itself, too. */
const announced = (...feature: Parameters<typeof listed>): Condition => ({
  ...listed(...feature),
  display: 1,
});

/** For who has passed so many floors. */
const afterFloor = (floor: number, name: string, module_name: string): Condition => ({
  ...at(0, name, module_name),
  open_floor: floor,
  point_out: `${name}将在通过第${floor}关后开启`,
});

/**
 * Wraps a finished row and changes nothing but the day, so the hint in point_out still names the
 * level alone. Row 112 keeps level 30 and gains day 3, which JsonPlay turns into "30级开放|开服第3天开放".
 */
const fromDay = (open_day: number, condition: Condition): Condition => ({ ...condition, open_day });

/** When features open. */
export default table<Condition>({
  2: at(5, '等级礼包', 'PuList', 1059),
  3: at(1, '在线奖励', 'OnlineRewardsPopup'),
  4: at(20, '成长计划', 'PuList', 1004),
  8: listed(3, '商铺', 'Shop', '用银币和元宝换取招募令、装备与材料！'),
  11: listed(5, '每日签到', 'CheckIn', '每天签到，天天有礼！'),
  12: announced(12, '合成', 'Synthesis', '五合一，多余的武将与装备换来更好的！'),
  13: at(12, '分解', 'BreakdownPopup'),
  14: at(10, '特权礼包', 'PuList', 1056),
  16: at(4, '免费寻宝', 'Gashapon'),
  21: at(5, '精彩活动', 'PuList'),
  22: at(2, '福利活动', 'PuList', 1),
  23: at(15, '特权月卡', 'PuList', 1016),
  24: at(1, '充值', 'RechargePopup'),
  25: listed(8, '七日狂欢', 'SevenDayCarnival', '七天七重目标，达成即领大奖！'),
  26: listed(8, '七日竞赛', 'SevenDayCompetition', '每天比一项，名列前茅赢元宝！'),
  30: at(1, '行囊', 'Bag'),
  31: at(1, '主城', 'City'),
  32: announced(10, '历练', 'Play', '日常副本天天有，将魂与精炼石等你来取！'),
  33: at(1, '阵容', 'Formation'),
  34: announced(6, '装备强化', 'Formation', '强化装备，战力立竿见影！', 1),
  39: listed(4, '寻宝', 'Gashapon', '招募武将与装备，壮大您的队伍！'),
  40: announced(18, '武将升星', 'Formation', '集齐同名武将便可升星，实力大增！', 7),
  45: announced(32, '战法', 'Temperament', '为全军选定战法，攻守更有章法！'),
  48: listed(4, '每日任务', 'Mission', '完成每日任务，领取元宝和银币！'),
  51: at(3, '战斗福利', 'PuList', 1063),
  52: announced(30, '黄金矿场', 'Mine', '占领矿场，不在线也有元宝和银币入账！'),
  53: announced(35, '迷宫', 'Maze', '探索迷宫，击败镇守其中的名将！'),
  66: announced(7, '习武', 'Fitness', '闯关得星便可习武，全体武将都会变强！'),
  67: announced(6, '武将转生', 'Formation', '转生之后，武将脱胎换骨！', 4),
  69: at(20, '货铺', 'Campaign', 1),
  70: at(9, '幸运转盘', 'PuList', 1019),
  71: listed(31, '集市', 'TradeCardPopup', '与各路玩家买卖物品，赚取元宝！'),
  72: at(9, '超级首充', 'SuperFirstRechargePopup'),
  73: announced(16, '军团', 'Union', '加入军团，与战友并肩作战！'),
  74: listed(8, '通行证', 'Pass', '等级每升五级，领取一份奖励！'),
  75: at(2, '豪礼', 'Courtesy'),
  76: listed(10, '随身传讯', 'Contact', '聊天、邮件、好友，随处一点即达！'),
  77: at(8, '直充礼包', 'StraightPackagePopup'),
  81: announced(22, '战场', 'Battlefield', '群雄逐鹿，战场已为你打开！'),
  84: announced(20, '神秘商人', 'MysteriousShop', '行踪不定的商人，带来难得一见的货物！'),
  85: announced(24, '宝物', 'Formation', '等级礼包送来首件宝物，快为武将佩戴！', 2),
  86: announced(28, '符石', 'Formation', '等级礼包送来首枚符石，快为武将镶嵌！', 3),
  88: announced(40, '坐骑', 'Formation', '等级礼包送来首匹坐骑，良驹正配英雄！', 9),
  93: announced(8, '武将好感', 'Formation', '赠送武将喜爱的食物，增进好感与属性！', 10),
  94: announced(12, '武将成长', 'Formation', '服用成长丹，提升武将的资质！', 11),
  95: announced(20, '武将性格', 'Formation', '为武将洗出好性格，带来额外加成！', 12),
  96: announced(47, '武将重生', 'Formation', '浴火重生，成就神将！', 6),
  97: announced(36, '神物', 'Formation', '等级礼包送来首件神物，快为武将佩戴！', 8),
  98: announced(50, '武将突破', 'HeroBreak', '突破品质极限，成就绝世神将！'),
  101: announced(10, '兵营', 'City', '在兵营修习武艺，全队属性提升！', 1),
  102: announced(13, '校场', 'City', '在校场操练阵法，布阵迎敌！', 2),
  103: announced(17, '官印坊', 'City', '在官印坊雕琢官印，换取声望！', 3),
  104: announced(19, '铁匠铺', 'City', '在铁匠铺打造神兵利甲！', 4),
  105: announced(26, '光环', 'Halo', '猎命得光环，为武将增添威势！'),
  106: listed(6, '银币宝库', 'SilverTreasurePopup', '每隔几小时，免费领取一笔银币！'),
  107: announced(8, '征收', 'Explore', '外出征收，换回大量银币！'),
  110: at(26, '世界地图', 'MapPopup'),
  111: announced(25, '讨伐魔王', 'Boss', '与众人合力讨伐魔王，按伤害领奖！'),
  112: fromDay(3, announced(30, '世界首领', 'MapBoss', '世界首领每小时降临，人人皆可一战！')),
  113: afterFloor(10, '日常副本', 'DailyTreasure'),
  114: announced(42, '矿脉', 'NewMine', '开采矿脉，收获银币与精炼石！'),
  115: announced(28, '千里走单骑', 'PassGame', '连闯五波强敌，赢取破境丹！'),
  116: announced(33, '灵坛', 'Granary', '修筑灵坛，收获银币与将魂！'),
  117: announced(22, '远征', 'Expedition', '派闲置的武将远征，带回招募令！'),
  121: announced(22, '试炼塔', 'TrialTower', '逐层挑战试炼塔，占领高层每日领奖！'),
  122: announced(23, '竞技场', 'Arena', '与各路豪杰一较高下，争夺排名！'),
  123: fromDay(7, announced(45, '跨服竞技', 'CrossServiceArena', '与各服高手争锋，凭名次赢取破境丹！')),
  124: announced(26, '九州', 'MapPopup', '侦察九州，奇袭城池夺取物资！'),
  125: announced(35, '排位赛', 'RankMatch', '与实力相近的对手排位，冲击更高段位！'),
  126: announced(34, '巅峰冠军赛', 'ChampionGame', '各服强者争冠，竞猜胜负赢取竞猜币！'),
});
