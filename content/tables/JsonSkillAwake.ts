import { table } from '../table';

interface AwakenedSkill {
  name: string;
  info: string;
  /** Rows of JsonSkillCell joined by ",". */
  skill_cell_group: string;
}

/** Skills that heroes gain by awakening. */
export default table<AwakenedSkill>({
  1: { name: '奋勇', info: '生命低于一半时，攻击提升20%。', skill_cell_group: '2001' },
  2: { name: '坚守', info: '受到的伤害降低15%。', skill_cell_group: '2003' },
  3: { name: '洞察', info: '战斗开始时获得2点怒气。', skill_cell_group: '2005' },
  4: { name: '仁心', info: '治疗效果提升25%。', skill_cell_group: '2006' },
});
