import buffs from './tables/JsonSkillBuff';

/** What a hero can do in a fight. The local server reckons with it, and players read it. */
export interface Ability {
  name: string;
  icon: string;
  quality: number;
  /** Whom it reaches. */
  reach: keyof typeof reaches;
  /** How it looks: a row of JsonSkillCell. */
  cell: number;
  kind: 'physical' | 'magic' | 'healing';
  /** Percent of the hero's attack. */
  power: number;
  /** Rage that it takes; 0 for what a hero does every time. */
  rage: number;
  isSure?: true;
  /** Percent of the defence that it ignores. */
  pierces?: number;
  /** Hurts up to twice as much, the less life the enemy has left. */
  finishes?: true;
  strikesAgain?: true;
  /** Takes rage from those who are hit. */
  drains?: number;
  cleanses?: true;
  buff?: {
    id: number;
    on: 'targets' | 'self' | 'friends';
    rounds: number;
    /** In percent. */
    chance: number;
  };
}

const reaches = { enemy: '单个敌人', enemies: '全体敌人', friend: '生命最低的队友', friends: '全体队友' };

const FULL_RAGE = 4;

type Always = Pick<Ability, 'reach' | 'cell' | 'kind' | 'power'>;
type Extras = Partial<Omit<Ability, keyof Always>>;

const always = (name: string, icon: string, how: Always): Ability => ({
  name,
  icon,
  quality: 2,
  rage: 0,
  ...how,
});
const rage = (quality: number, name: string, icon: string, how: Always, extras: Extras = {}): Ability => ({
  name,
  icon,
  quality,
  rage: FULL_RAGE,
  ...how,
  ...extras,
});

// How skills look and whom they reach; the numbers are rows of JsonSkillCell.
const slash = (power: number): Always => ({ reach: 'enemy', cell: 2001, kind: 'physical', power });
const shot = (power: number): Always => ({ reach: 'enemy', cell: 2002, kind: 'physical', power });
const bolt = (power: number): Always => ({ reach: 'enemy', cell: 2002, kind: 'magic', power });
const blow = (power: number): Always => ({ reach: 'enemy', cell: 2003, kind: 'physical', power });
const sweep = (power: number): Always => ({ reach: 'enemies', cell: 2004, kind: 'physical', power });
const storm = (power: number): Always => ({ reach: 'enemies', cell: 2005, kind: 'magic', power });
const heal = (power: number): Always => ({ reach: 'friend', cell: 2006, kind: 'healing', power });
const healAll = (power: number): Always => ({ reach: 'friends', cell: 2007, kind: 'healing', power });

const buff = (
  id: number,
  rounds: number,
  on: 'targets' | 'self' | 'friends' = 'targets',
  chance = 100,
): Extras => ({ buff: { id, rounds, on, chance } });

/** By their rows in JsonSkill. */
export const abilities: Record<number, Ability> = {
  1001: always('斩击', 'sword-slice', slash(100)),
  1003: always('连射', 'bow-arrow', shot(100)),
  1005: always('谋攻', 'handheld-fan', bolt(100)),
  1007: always('疗伤', 'healing', heal(80)),
  1009: always('盾击', 'shield-bash', slash(90)),

  // Strikers
  1002: rage(4, '横扫千军', 'spinning-blades', sweep(80)),
  1026: rage(4, '破阵', 'broken-shield', blow(260), { pierces: 30 }),
  1028: rage(4, '连环斩', 'crossed-slashes', blow(220), { strikesAgain: true }),
  // Planners
  1006: rage(5, '火烧连营', 'fire-wave', storm(65), buff(3, 2)),
  1030: rage(4, '落雷', 'heavy-lightning', bolt(260), buff(5, 1, 'targets', 50)),
  1032: rage(4, '毒计', 'poison-bottle', storm(55), buff(4, 3)),
  1034: rage(4, '离间', 'conversation', bolt(200), buff(6, 1, 'targets', 60)),
  // Healers
  1008: rage(5, '妙手回春', 'health-potion', healAll(120)),
  1036: rage(4, '起死回生', 'health-increase', heal(300), { cleanses: true }),
  // Shields
  1010: rage(4, '固若金汤', 'checked-shield', blow(180), buff(2, 2, 'self')),
  1038: rage(4, '怒目而视', 'angry-eyes', blow(150), buff(7, 2, 'self')),

  // Great names
  1004: rage(5, '百步穿杨', 'broadhead-arrow', shot(280), { isSure: true }),
  1012: rage(6, '青龙偃月', 'halberd', sweep(85), { finishes: true }),
  1014: rage(6, '当阳怒吼', 'shouting', sweep(85), buff(5, 1, 'targets', 30)),
  1016: rage(6, '七进七出', 'spear-feather', blow(300), { strikesAgain: true }),
  1018: rage(7, '天下无双', 'sharp-halberd', sweep(110), { pierces: 50 }),
  1020: rage(7, '空城绝唱', 'harp', storm(95), { drains: 2 }),
  1022: rage(7, '挟令诸侯', 'crown', storm(90), buff(1, 2, 'friends')),
  1024: rage(6, '倾国倾城', 'lotus-flower', healAll(150), { cleanses: true }),
};

/** What players read of an ability. */
export function describe(ability: Ability): string {
  const { reach, kind, power, pierces, drains, buff: added } = ability;
  const whom = reaches[reach];
  const parts = [
    kind === 'healing'
      ? `为${whom}恢复${power}%攻击力的生命`
      : `对${whom}造成${power}%${kind === 'magic' ? '法术' : '物理'}伤害`,
    ability.isSure && '必定命中',
    pierces && `无视${pierces}%防御`,
    ability.finishes && '生命越低的敌人受到的伤害越高',
    ability.strikesAgain && '击败目标后再次出手',
    drains && `并降低其${drains}点怒气`,
    ability.cleanses && '并清除负面状态',
    added && describeBuff(added),
  ];
  return `${parts.filter(Boolean).join('，')}。`;
}

function describeBuff({ id, on, rounds, chance }: NonNullable<Ability['buff']>): string {
  const whom = { targets: '其', self: '自身', friends: '全体队友' }[on];
  return `${chance < 100 ? `有${chance}%的概率` : '并'}使${whom}${buffs[id]!.name}${rounds}回合`;
}
