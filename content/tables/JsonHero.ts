import { heroes, kingdoms, roles, type Hero } from '../heroes';
import { amount } from '../items';
import { table } from '../table';

interface HeroRow {
  name: string;
  info: string;
  /** Names the hero's pictures. */
  model_id: number;
  /** How large the hero's figure is beside the others. */
  model_scale_A: number;
  hero_quality: number;
  hero_star: number;
  /** Heroes of one type rise along one road: 1 ordinary heroes, 2 the player's own. */
  hero_type: number;
  /** Numbers of the role and of the kingdom. */
  hero_position: number;
  race_new: number;
  /** The sum of the base values, of which the hundreds tell the quality. */
  base_sum: number;
  /**
   * Life, both attacks, both defences and speed, then the rates of hits, dodged and critical strikes, and of critical ones
   * held off, in hundredths of a percent; joined by ",".
   */
  base_value_all: string;
  /** 1 and 2 mark heroes who have become gods. */
  if_god: number;
  /** Rows of JsonSkill joined by ",". */
  normalskill_id: string;
  rageskill_id: string;
  /** The row of JsonHerosLimitup that raises the hero to the next stage and quality; 0 when nothing does. */
  limit_id: number;
  /** Three stages have ids one after the other; the next one, or 0, the advance that it takes, and what it costs. */
  evolve_stage: number;
  evolve_next: number;
  evolve_level: number;
  evolve_item: string;
  /** Equal for all forms of one figure. */
  union_realid: number;
  /** Heroes of one group are won over by the same gifts. */
  intimacy: number;
}

const STAGES = [1, 2, 3];
/** Heroes from here on are those that a player can begin as. */
const FIRST_IDENTITY = 10401;
/** What a stage takes; the last two let great heroes shine. */
const evolveLevels = [10, 32, 100];

/** A role has one skill of every day, and rage skills that its heroes take in turns. */
const skills: Record<Hero['role'], { normal: number; rage: number[] }> = {
  盾: { normal: 1009, rage: [1010, 1038] },
  疗: { normal: 1007, rage: [1008, 1036] },
  谋: { normal: 1005, rage: [1006, 1030, 1032, 1034] },
  武: { normal: 1001, rage: [1002, 1026, 1028] },
};

/** Great names fight in a way of their own. */
const ownRageSkill: Record<string, number> = {
  黄忠: 1004,
  关羽: 1012,
  张飞: 1014,
  赵云: 1016,
  吕布: 1018,
  诸葛亮: 1020,
  曹操: 1022,
  貂蝉: 1024,
};

/** How the sum of the base values is shared out over the six of them. */
const shares: Record<Hero['role'], number[]> = {
  盾: [0.3, 0.2, 0.05, 0.2, 0.15, 0.1],
  疗: [0.25, 0.05, 0.25, 0.15, 0.15, 0.15],
  谋: [0.15, 0.05, 0.35, 0.1, 0.15, 0.2],
  武: [0.2, 0.35, 0.05, 0.15, 0.1, 0.15],
};

/** The same for all; heroes differ in what they are trained to. */
const rates = [10_000, 300, 1000, 0];

const GOLDEN = 6;

function rowOf(hero: Hero, stage: number): HeroRow {
  const { normal, rage } = skills[hero.role];
  const ownRage = ownRageSkill[hero.name] ?? rage[Math.floor(hero.id / 3) % rage.length]!;
  const isGolden = hero.quality === GOLDEN && hero.id < FIRST_IDENTITY;
  // Past their first stage, golden heroes are red.
  const isRed = isGolden && stage > 1;
  const quality = hero.quality + Number(isRed);
  const sum = quality * 100 - 60 + stage * 15;
  return {
    name: hero.name,
    info: hero.info,
    model_id: hero.id + Number(isRed),
    model_scale_A: 1,
    hero_quality: quality,
    hero_star: hero.quality - 1,
    hero_type: hero.id >= FIRST_IDENTITY ? 2 : 1,
    hero_position: roles.indexOf(hero.role) + 1,
    race_new: kingdoms.indexOf(hero.kingdom) + 1,
    base_sum: sum,
    base_value_all: [...shares[hero.role].map((share) => Math.round(share * sum)), ...rates].join(','),
    if_god: 0,
    normalskill_id: String(normal),
    rageskill_id: String(ownRage),
    limit_id: Number(isGolden && stage === 1),
    evolve_stage: stage,
    evolve_next: stage < STAGES.length ? hero.id + stage : 0,
    evolve_level: evolveLevels[stage - 1]!,
    evolve_item: stage < STAGES.length ? amount('item', 12073, stage * hero.quality * 10) : '',
    union_realid: hero.id,
    intimacy: 1,
  };
}

export default table<HeroRow>(
  Object.fromEntries(
    heroes.flatMap((hero) => STAGES.map((stage) => [hero.id + stage - 1, rowOf(hero, stage)])),
  ),
);
