import { table } from '../table';

interface Skill {
  name: string;
  info: string;
  quality: number;
  skill_icon: string;
  /** Rage that it takes; 0 for a normal attack. */
  comsume_rage: number;
  /** Rows of JsonSkillCell joined by ",". */
  skill_cell_group: string;
}

const normal = (name: string, cell: number, skill_icon: string, info: string): Skill => ({
  name,
  info,
  quality: 2,
  skill_icon,
  comsume_rage: 0,
  skill_cell_group: String(cell),
});

const rage = (name: string, quality: number, cell: number, skill_icon: string, info: string): Skill => ({
  name,
  info,
  quality,
  skill_icon,
  comsume_rage: 4,
  skill_cell_group: String(cell),
});

export default table<Skill>({
  1001: normal('斩击', 2001, 'sword-slice', '对单个敌人造成100%物理伤害。'),
  1003: normal('连射', 2002, 'bow-arrow', '对单个敌人造成100%物理伤害。'),
  1005: normal('谋攻', 2002, 'handheld-fan', '对单个敌人造成100%法术伤害。'),
  1007: normal('疗伤', 2006, 'healing', '为生命最低的队友恢复80%攻击力的生命。'),

  1002: rage('横扫千军', 4, 2004, 'spinning-blades', '对全体敌人造成120%物理伤害。'),
  1004: rage('百步穿杨', 5, 2002, 'broadhead-arrow', '对单个敌人造成280%物理伤害，必定命中。'),
  1006: rage('火烧连营', 5, 2005, 'fire-wave', '对全体敌人造成140%法术伤害，并附加灼烧。'),
  1008: rage('妙手回春', 5, 2007, 'health-potion', '为全体队友恢复150%攻击力的生命。'),
  1010: rage('固若金汤', 4, 2003, 'shield-bash', '对单个敌人造成180%物理伤害，并提升自身防御。'),
  1012: rage('青龙偃月', 6, 2004, 'halberd', '对全体敌人造成180%物理伤害，生命越低的敌人受到的伤害越高。'),
  1014: rage('当阳怒吼', 6, 2004, 'shouting', '对全体敌人造成160%物理伤害，并有概率使其眩晕。'),
  1016: rage('七进七出', 6, 2003, 'spear-feather', '对单个敌人造成360%物理伤害，击败目标后再次出手。'),
  1018: rage('天下无双', 7, 2004, 'sharp-halberd', '对全体敌人造成220%物理伤害，无视一半防御。'),
  1020: rage('空城绝唱', 7, 2005, 'harp', '对全体敌人造成200%法术伤害，并降低其怒气。'),
  1022: rage('挟令诸侯', 7, 2005, 'crown', '对全体敌人造成180%法术伤害，并提升全体队友攻击。'),
  1024: rage('倾国倾城', 6, 2007, 'lotus-flower', '为全体队友恢复180%攻击力的生命，并清除负面状态。'),
});
