import { inGold, inSilver, list } from '../items';
import { table } from '../table';

interface Guide {
  /** The level that unlocks it. */
  oepn_level: number;
  /** 0 for a plain guide; 1 when it is listed. */
  plot: number;
  isShow: number;
  mission_desc: string;
  /** How often it has to be done. */
  pro_num: number;
  plot_reward: string;
  /** The feature that it teaches, as players call it, and its picture. */
  modules_name: string;
  modules_icon: string;
  /** Its module, for lessons without steps. */
  place: string;
}

const guide = (
  oepn_level: number,
  mission_desc: string,
  modules_name: string,
  place: string,
  pro_num = 1,
): Guide => ({
  oepn_level,
  plot: 0,
  isShow: 1,
  mission_desc,
  pro_num,
  plot_reward: list(inGold(50), inSilver(5000)),
  modules_name,
  modules_icon: place,
  place,
});

/** What players are taught, under the id of the lesson's first step. A new level starts its first lesson by itself. */
export default table<Guide>({
  10301: guide(1, '通关第5关', '闯关', 'HangupThree', 5),
  10623: guide(2, '提升武将等级', '阵容', 'Formation'),
  13401: guide(3, '逛一逛商铺', '商铺', 'Shop'),
  10702: guide(4, '招募一名武将', '寻宝', 'Gashapon'),
  10602: guide(5, '为武将穿戴装备', '阵容', 'Formation'),
  14201: guide(6, '强化一件装备', '阵容', 'Formation'),
  10951: guide(7, '快速扫荡一次', '扫荡', 'HangupThree'),
  12702: guide(8, '查看每日任务', '任务', 'Mission'),
  10801: guide(11, '看看有哪些历练', '历练', 'Play'),
  13601: guide(10, '看看主城的兵营', '兵营', 'City'),
  10902: guide(3, '通关第10关', '闯关', 'HangupThree', 10),
});
