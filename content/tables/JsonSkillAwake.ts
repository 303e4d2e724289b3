import { table } from '../table';

/** When the skill joins in, as "…,row of JsonSkillCell" joined by "|"; most have none of them. */
type Moment =
  | 'passive_skill_id'
  | 'dodge_skill_id'
  | 'beatback_skill_id'
  | 'before_rage_id'
  | 'after_ragge_id'
  | 'before_normal_id'
  | 'after_normal_id'
  | 'before_ed_normal_id'
  | 'after_ed_normal_id'
  | 'before_ed_rage_id'
  | 'after_ed_rage_id'
  | 'dead_kill_id'
  | 'be_round_id'
  | 'af_round_id'
  | 'be_fight_id'
  | 'kill_id'
  | 'before_cure_id'
  | 'after_cure_id'
  | 'before_ed_cure_id'
  | 'after_ed_cure_id'
  | 'beatbehind_skill_id';

interface AwakenedSkill extends Partial<Record<Moment, string>> {
  name: string;
  info: string;
  /** Rows of JsonSkillCell joined by ",". */
  skill_cell_group: string;
  /** 1 changes only numbers; from 2 on the skill is seen in battles. */
  classify_awake: number;
}

/** Skills that heroes gain by awakening. */
export default table<AwakenedSkill>({
  1: { name: '奋勇', info: '生命低于一半时，攻击提升20%。', skill_cell_group: '2001', classify_awake: 1 },
  2: { name: '坚守', info: '受到的伤害降低15%。', skill_cell_group: '2003', classify_awake: 1 },
  3: { name: '洞察', info: '战斗开始时获得2点怒气。', skill_cell_group: '2005', classify_awake: 1 },
  4: { name: '仁心', info: '治疗效果提升25%。', skill_cell_group: '2006', classify_awake: 1 },
});
