import { roles } from '#content/heroes';
import { type Ability, abilities } from '#content/skills';
import heroRows from '#content/tables/JsonHero';
import { plainRates, type Rates } from '../belongings/heroes';
import type { Contender, LineUp } from './lineUps';

export const FULL_RAGE = 4;
const FIRST_RAGE = 2;

const SHIELD = roles.indexOf('盾') + 1;

/** The rows of JsonSkillAwake that treasures awaken: what each does stands there. */
const Awakened = { courage: 1, steadfastness: 2, insight: 3, kindness: 4 } as const;

/** Whom each race harms more, by the numbers of the races. */
const restrained: Partial<Record<number, number>> = { 1: 2, 2: 3, 3: 1, 4: 5, 5: 4 };
const RESTRAINT = 1.2;

/** The rows of JsonSkillBuff that the local server knows. */
export const Buff = { attack: 1, defence: 2, burn: 3, poison: 4, stun: 5, confusion: 6, taunt: 7 } as const;

interface ActiveBuff {
  id: number;
  /** How many more turns of its hero it lasts. */
  rounds: number;
  /** Life that it costs in each turn. */
  harm: number;
}

/** Life with which a hero enters the fight. */
export const lifeOf = ({ hp, stats }: Contender): number => hp ?? stats.hp;

/** One hero in the middle of a fight. */
export class Warrior {
  readonly side: 1 | 2;
  readonly serverId: number;
  readonly characterId: number;
  readonly contender: Contender;
  readonly normal: Ability;
  readonly special: Ability | undefined;
  hp: number;
  rage: number;
  buffs: ActiveBuff[] = [];

  constructor(contender: Contender, side: 1 | 2, { serverId = 1, characterId }: LineUp) {
    const row = heroRows[contender.id];
    this.side = side;
    this.serverId = serverId;
    this.characterId = characterId;
    this.contender = contender;
    this.normal = abilities[Number(row?.normalskill_id)] ?? abilities[1001]!;
    this.special = abilities[Number(row?.rageskill_id)];
    this.hp = lifeOf(contender);
    this.rage = FIRST_RAGE + (this.#knows('insight') ? 2 : 0);
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }
  /** Shields block, and strike back when they are hit. */
  get isShield(): boolean {
    return heroRows[this.contender.id]?.hero_position === SHIELD;
  }
  get isInFront(): boolean {
    return this.contender.place <= 3;
  }

  has(buff: number): boolean {
    return this.buffs.some(({ id }) => id === buff);
  }

  attack(kind: Ability['kind']): number {
    const { pattack, mattack } = this.contender.stats;
    const attack = kind === 'physical' ? pattack : kind === 'magic' ? mattack : Math.max(pattack, mattack);
    const isBrave = this.#knows('courage') && this.hp < this.contender.stats.hp / 2;
    const isKind = this.#knows('kindness') && kind === 'healing';
    return attack * (this.has(Buff.attack) ? 1.3 : 1) * (isBrave ? 1.2 : 1) * (isKind ? 1.25 : 1);
  }
  defence(kind: Ability['kind']): number {
    const { pdef, mdef } = this.contender.stats;
    return (kind === 'physical' ? pdef : mdef) * (this.has(Buff.defence) ? 1.5 : 1);
  }

  /** How often it dodges or strikes hard against somebody, from 0 to 1. */
  chanceToDodge({ contender }: Warrior): number {
    return share(this.#rates.dodgeRate + plainRates.hitRate - ratesIn(contender).hitRate);
  }
  chanceToCrit({ contender }: Warrior): number {
    return share(this.#rates.critRate - ratesIn(contender).resistcritRate);
  }

  /** By how much more or less it harms somebody than their attack and defence say. */
  harmTo(on: Warrior): number {
    const hasTheBetter = restrained[raceOf(this)] === raceOf(on);
    const more = 1 + share(this.#rates.blockRate);
    const spared = (1 - share(on.#rates.resistblockRate)) * (on.#knows('steadfastness') ? 0.85 : 1);
    return more * spared * (hasTheBetter ? RESTRAINT : 1);
  }

  get #rates(): Rates {
    return ratesIn(this.contender);
  }
  #knows(skill: keyof typeof Awakened): boolean {
    return this.contender.skills?.includes(Awakened[skill]) ?? false;
  }

  /** One of its skills by the row in JsonSkill, if it can pay for it. */
  abilityOf(skill: number): Ability | undefined {
    const known = [this.normal, this.special].find((ability) => ability && ability === abilities[skill]);
    return known && known.rage <= this.rage ? known : undefined;
  }
}

const ratesIn = ({ rates = plainRates }: Contender): Rates => rates;
const raceOf = ({ contender }: Warrior): number => heroRows[contender.id]?.race_new ?? 0;
/** Hundredths of a percent as a number from 0 to 1. */
const share = (rate: number): number => Math.min(Math.max(rate / 10_000, 0), 1);
